using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>
/// Shows on the horizon what the last steps of the master plan have brought. It stays when the world ends, and makes room for what
/// comes later. A new sight springs up as soon as the player looks.
/// </summary>
public sealed class SightsView : Component
{
    private const float Seconds = 4.5f;
    private const float LargeSize = 1.8f;
    private const float NameWidth = 380;
    private const float Volume = .2f;

    /// <summary>Between the trophies, and right of them.</summary>
    private static readonly float[] s_places = [415, 305, 526];

    /// <summary>A new sight is large enough to be admired at first, and has its name at its foot.</summary>
    private static readonly Clip s_arrival = new Clip("arrival", Seconds)
        .Scale("Figure", [(0, 0), (Seconds, 1, Ease.Hold)])
        .Scale("News/Figure",
            [(0, 0), (.3f, 0), (.8f, LargeSize, Ease.OutBack), (Seconds - .5f, LargeSize), (Seconds, 1, Ease.Smooth)])
        .Alpha("News/Party", [(0, 0), (.5f, 0), (.8f, 1), (Seconds - .5f, 1), (Seconds, 0)]);

    private readonly SceneObject?[] m_sights = new SceneObject?[s_places.Length];
    private readonly Icon?[] m_shown = new Icon?[s_places.Length];

    protected override void OnEnabled()
    {
        UpgradesManager.Instance.Upgrades.Changed += OnChanged;
        TolvinGameController.Instance.ProfileLoaded += OnProfileLoaded;
        Refresh();
    }

    protected override void OnDisabled()
    {
        if (UpgradesManager.Exists)
        {
            UpgradesManager.Instance.Upgrades.Changed -= OnChanged;
        }

        if (TolvinGameController.Exists)
        {
            TolvinGameController.Instance.ProfileLoaded -= OnProfileLoaded;
        }
    }

    /// <summary>In a colony that the player has taken back nothing is new.</summary>
    private void OnProfileLoaded() => Refresh();

    private void OnChanged()
    {
        if (TolvinGameController.Instance.GoodToGo)
        {
            ShowNews().Forget();
        }
        else
        {
            Refresh();
        }
    }

    /// <summary>Whoever buys an upgrade has a window before the horizon.</summary>
    private async Task ShowNews()
    {
        await Wait.Until(static () => !PopupManager.Exists || !PopupManager.Instance.IsAnyOpen);
        if (IsActiveAndEnabled && Refresh() is { } news)
        {
            Celebrate(news);
        }
    }

    /// <returns>The latest step of the plan, if its sight wasn't here before.</returns>
    private QVListItem? Refresh()
    {
        UpgradesManager upgrades = UpgradesManager.Instance;
        Span<Icon?> latest = stackalloc Icon?[s_places.Length];
        int count = 0;
        QVListItem? last = null;
        for (int index = 0; index < upgrades.Upgrades.Count; index++)
        {
            QVListItem upgrade = upgrades.Upgrades[index];
            if ((upgrade.IsPurchased || index < upgrades.MaxUpgradesPrevious) && Sights.Find(upgrade.Image) is { } sight)
            {
                latest[count++ % latest.Length] = sight;
                last = upgrade;
            }
        }

        int newest = Math.Max(count - 1, 0) % latest.Length;
        bool isNews = m_shown[newest] != latest[newest];
        for (int place = 0; place < latest.Length; place++)
        {
            Show(place, latest[place]);
        }

        return isNews ? last : null;
    }

    private void Show(int place, Icon? sight)
    {
        if (m_shown[place] == sight)
        {
            return;
        }

        m_shown[place] = sight;
        m_sights[place]?.Destroy();
        m_sights[place] = null;
        if (sight is { } icon)
        {
            SceneObject item = m_sights[place] = Object.AddRect("Sight", s_places[place], 0, 0, 0);
            FigureView.Create(item, Sights.Of(icon));
        }
    }

    private void Celebrate(QVListItem news)
    {
        Icon icon = Sights.Find(news.Image)!.Value;
        SceneObject sight = m_sights[Array.IndexOf(m_shown, icon)]!;
        SceneObject item = sight.AddRect("News", 0, 0, 0, 0);
        FigureView.Create(item, Sights.Of(icon).BakedFor("newSight", LargeSize));
        SceneObject party = item.AddRect("Party", 0, 0, 0, 0);
        party.Add<FadeGroup>();
        FigureView.Create(party, Effects.Sparkles(new Box(-75, -105, 75, 0), 14));
        party.Label(-NameWidth / 2, 0, NameWidth, 36, news.ObjectId + "_Name",
            new TextStyle(28, Theme.GoldOnDark) { Rim = Theme.DeepPlum }.Centred);
        item.Add<DestroyAfterTimer>(static timer => timer.LifeSpan = Seconds);
        sight.Add<ClipPlayer>(static player => (player.Main, player.PlaysOnEnable) = (s_arrival, true));
        TolvinSound.celebration.Play(Volume);
    }
}
