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
    public static void SetClickCallback(Action<int> on_click)
    {
    }

    public static void Redraw()
    {
    }
}

/// <summary>Seam: explains something once.</summary>
public static partial class TutorialGUI
{
    public static void Open(string id)
    {
    }
}
