namespace BrakmorTolvin.Game;

/// <summary>
/// One of the ten places for a room on the page. It shows a room of the environment that the player is in, and tells all that hangs
/// off it (people, props, trouble) what happens to the room.
/// </summary>
public sealed class Room : Component
{
    /// <summary>Another room is shown here.</summary>
    public event Action<Room>? OnControllerSet;

    /// <summary>Gives the room's present level.</summary>
    public event Action<GeneratorLevel>? RefreshRarity;

    /// <summary>Says whether the room was just opened, and whether it is owned.</summary>
    public event Action<bool, bool>? OnPurchaseStateChanged;

    /// <summary>The player sees the room's new level only now, at the height of its animation. Gives the old and the new one.</summary>
    public event Action<GeneratorLevel, GeneratorLevel>? OnRarityChangedAnimEvent;

    public event Action? OnDataResetEvent;

    /// <summary>The room has left the window.</summary>
    public event Action<Room>? RoomDisabled;

    public Sector Sector { get; set; } = null!;

    /// <summary>From 0 to 9.</summary>
    public int RoomIndex { get; set; }

    /// <summary>Holds what is seen of the room.</summary>
    public SceneObject Locator { get; set; } = null!;

    public RoomUI RoomUI { get; set; } = null!;

    /// <summary>Moves the panel.</summary>
    public Animator AnimationUI { get; set; } = null!;

    /// <summary>Holds what lies over the room, such as the traces of an incident.</summary>
    public SceneObject? EnvironmentOverlay { get; set; }

    public CurrencyGenerator? Controller { get; private set; }

    /// <summary>Called for every change of the environment.</summary>
    public void OnSectorIndexChanged()
    {
        Unbind();
        SetController();
    }

    public void OnPurchaseButtonClicked() => Controller?.Purchase();

    public void OnPurchaseMoreButtonClicked() => Controller?.PurchaseMore();

    /// <summary>A press on the room itself: whoever lives there greets, and a closed room shows where it is opened.</summary>
    public void OnPressed()
    {
        Locator.Get<RoomModel>()?.Answer();
        if (Controller is { IsPurchased: false })
        {
            RoomUI.PointAtPrice();
        }
    }

    public void RefreshRarities()
    {
        if (Controller is { } room)
        {
            RefreshRarity?.Invoke(room.CurrentLevel);
        }
    }

    public void SetRarityAnimationState()
    {
        if (Controller is not { } room)
        {
            return;
        }

        string idle = room.CurrentLevel.Rarity switch
        {
            Rarity.Platinum => RoomPanelClips.PlatinumIdle,
            Rarity.Gold => RoomPanelClips.GoldIdle,
            _ => RoomPanelClips.NoIdle,
        };
        foreach (string trigger in RoomPanelClips.Idles)
        {
            AnimationUI.ResetTrigger(trigger);
        }

        AnimationUI.SetTrigger(idle);
    }

    /// <summary>Lets people and machines stand still, or go on.</summary>
    public void SetAnimationEnabled(bool enabled) => Locator.Get<RoomModel>()?.SetMoving(enabled);

    public void FireOnRarityChangedAnimEvent(GeneratorLevel previous, GeneratorLevel current) =>
        OnRarityChangedAnimEvent?.Invoke(previous, current);

    protected override void OnStarted()
    {
        if (Get<RoomCullIfOffscreen>() is { } culling)
        {
            culling.OnActiveStateChanged += OnVisibilityChanged;
        }
    }

    protected override void OnEnabled() => Refresh();

    private void SetController()
    {
        Controller = CurrencyGeneratorManager.Instance.GetGenerator(Sector.SectorIndex, RoomIndex);
        Controller.OnDataChanged += OnDataChanged;
        Controller.OnDataReset += OnDataReset;
        Controller.OnLevelUp += OnLevelUp;
        Controller.OnRarityUpgraded += OnRarityUpgraded;
        Controller.OnPurchased += OnPurchased;
        Controller.OnPurchaseableStateChanged += OnPurchaseableStateChanged;
        Controller.CyclePaid += RoomUI.OnCyclePaid;
        RoomUI.ForgetEffects();
        RoomUI.RefreshData();
        RoomUI.RefreshExperience();
        Refresh();
        SetRarityAnimationState();
        OnControllerSet?.Invoke(this);
    }

    private void Unbind()
    {
        if (Controller is not { } room)
        {
            return;
        }

        room.OnDataChanged -= OnDataChanged;
        room.OnDataReset -= OnDataReset;
        room.OnLevelUp -= OnLevelUp;
        room.OnRarityUpgraded -= OnRarityUpgraded;
        room.OnPurchased -= OnPurchased;
        room.OnPurchaseableStateChanged -= OnPurchaseableStateChanged;
        room.CyclePaid -= RoomUI.OnCyclePaid;
    }

    private void OnDataChanged(CurrencyGenerator room) => RoomUI.RefreshData();

    private void OnDataReset(CurrencyGenerator room)
    {
        RoomUI.ForgetEffects();
        OnDataResetEvent?.Invoke();
        RoomUI.RefreshPurchaseableState();
        Refresh();
    }

    private void OnPurchaseableStateChanged(CurrencyGenerator room) => RoomUI.RefreshPurchaseableState();

    private void OnLevelUp(CurrencyGenerator room, int oldLevel, int newLevel)
    {
        RefreshRarities();
        AnimationUI.SetTrigger(RoomPanelClips.UpgradePip);
        RoomUI.UpdateEXP(room);
        RoomUI.UpdateStars();
    }

    /// <summary>Unlike after a purchase, there is no effect to wait for.</summary>
    private void OnRarityUpgraded(GeneratorLevel previous, GeneratorLevel current)
    {
        SetRarityAnimationState();
        FireOnRarityChangedAnimEvent(previous, current);
    }

    private void OnPurchased(CurrencyGenerator room, PurchaseInfo purchase)
    {
        ApplyPurchaseState(room, purchase.IsUnlocked);
        RoomUI.ShowPurchaseEffects(purchase);
    }

    private void Refresh()
    {
        if (Controller is { } room)
        {
            ApplyPurchaseState(room, false);
        }
    }

    private void ApplyPurchaseState(CurrencyGenerator room, bool isUnlocked)
    {
        RoomUI.SetViewState(room.IsPurchased, room.IsActive);
        OnPurchaseStateChanged?.Invoke(isUnlocked, room.IsPurchased);
        if (room.IsPurchased)
        {
            RefreshRarities();
        }
    }

    private void OnVisibilityChanged(bool visible)
    {
        if (visible)
        {
            Refresh();
            SetRarityAnimationState();
        }
        else
        {
            RoomDisabled?.Invoke(this);
        }
    }
}
