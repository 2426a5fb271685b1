using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: what the player sees of the running game's state.</summary>
public partial class HUD : Behaviour, IGUIElement
{
    public Label? zone_name;
    public Label? zone_descr;

    /// <summary>Where the player is, and what the place is worth.</summary>
    public void UpdateZoneInfo(string name, string? description)
    {
        if (zone_name != null) zone_name!.Text = name;
        if (zone_descr == null) return;
        zone_descr!.Node.SetActive(!string.IsNullOrEmpty(description));
        zone_descr.Text = description ?? "";
    }

    public void Init() => Node.SetActive(false);

    public void Open() => Node.SetActive(MainGame.game_started && GUIElements.me.hud_enabled);

    public void Hide() => Node.SetActive(false);

    public void Redraw()
    {
    }

    // Seam: the player's character reads this key, once it reads any.
    protected override void OnUpdate()
    {
        if (!BaseGUI.all_guis_closed || LoadingGUI.is_shown || !SnorvInput.GetKeyDown(GameKey.IngameMenu)) return;
        SnorvInput.ClearAllKeysDown();
        GUIElements.me.ingame_menu.Open();
    }
}

/// <summary>Seam: a page to choose in a tutorial window.</summary>
public partial class TutorialItemGUI : Behaviour, IMenuEntry
{
    public GamepadNavigationItem gamepad_item { get; private set; } = null!;

    public void Init(BaseTutorialGUI menu) => gamepad_item = Node.GetOrAdd<GamepadNavigationItem>();

    public void Show()
    {
    }

    public void OnOut(bool animate)
    {
    }
}

/// <summary>Seam: points at the tracked quest's goal.</summary>
public static partial class TutorialArrowGUI
{
    public static void AttachToWGO(WorldGameObject? wgo, string? quest_id)
    {
    }
}

/// <summary>Seam: the four things at hand.</summary>
public static partial class ToolbarGUI
{
    public static void Redraw()
    {
    }
}
