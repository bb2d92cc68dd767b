using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>
/// Shows on the horizon what the last steps of the master plan have brought. It stays when the world ends, and makes room for what
/// comes later.
/// </summary>
public sealed class SightsView : Component
{
    /// <summary>Between the trophies, and right of them.</summary>
    private static readonly float[] s_places = [415, 305, 526];

    private readonly SceneObject?[] m_sights = new SceneObject?[s_places.Length];
    private readonly Icon?[] m_shown = new Icon?[s_places.Length];

    protected override void OnEnabled()
    {
        UpgradesManager.Instance.Upgrades.Changed += Refresh;
        Refresh();
    }

    protected override void OnDisabled()
    {
        if (UpgradesManager.Exists)
        {
            UpgradesManager.Instance.Upgrades.Changed -= Refresh;
        }
    }

    private void Refresh()
    {
        UpgradesManager upgrades = UpgradesManager.Instance;
        Span<Icon?> latest = stackalloc Icon?[s_places.Length];
        int count = 0;
        for (int index = 0; index < upgrades.Upgrades.Count; index++)
        {
            QVListItem upgrade = upgrades.Upgrades[index];
            if ((upgrade.IsPurchased || index < upgrades.MaxUpgradesPrevious) && Sights.Find(upgrade.Image) is { } sight)
            {
                latest[count++ % latest.Length] = sight;
            }
        }

        for (int place = 0; place < latest.Length; place++)
        {
            Show(place, latest[place]);
        }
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
}
