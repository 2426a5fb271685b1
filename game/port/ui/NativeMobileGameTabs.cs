/*
 * Replaces the desktop tabs of the game window with a column of picture tabs on the frame's right
 * edge. TryCreate first checks that each sprite and page it needs is there, and only then changes
 * the window: it hides the old tabs, dresses the frame, places the cross and appends one
 * GameTabItemGUI per entry of Tabs to the caller's list. MobilePages is added last and sizes the
 * pages.
 */
using Hollowmere;
using Hollowmere.Engine;
using TabType = Hollowmere.GameGUI.TabType;
using UiNode = Hollowmere.Engine.Node;

namespace Kestrune.Port;

/// <summary>The tabs of a phone's game window: on a board at its right, where the thumb is. <see cref="MobilePages"/> has the rest of it.</summary>
public static class NativeMobileGameTabs
{
    /// <summary>
    /// The same names are checked in TryCreate before AddPicture loads them, so a picture added
    /// here must also go into the list there.
    /// </summary>
    private const string Board = "NavBar_bg_mobile", Rail = "NavBar_Breaker", Chosen = "NavBar_btn_active_mobile", Resting = "NavBar_btn_inactive_mobile";

    /// <summary>From the board's middle up.</summary>
    private static readonly (TabType Type, string Icon, int Y)[] Tabs =
        [(TabType.NPCs, "Quests", 77), (TabType.Inventory, "Character", 25), (TabType.Techs, "Talents", -29), (TabType.Map, "Map", -83)];

    /// <summary>Changes nothing when a picture or a page is missing: the desktop's tabs serve as well.</summary>
    public static bool TryCreate(GameGUI menu, IReadOnlyDictionary<TabType, BaseGameGUI> content, List<GameTabItemGUI> tabs)
    {
        // Fourteen names: six for frame, cross, board and tabs, and two states for each of the
        // four icons.
        string[] needed = [NativeDialogLayout.Frame, NativeDialogLayout.Cross, Board, Rail, Chosen, Resting, .. Tabs.SelectMany(static tab => new[] { IconName(tab.Icon, "Active"), IconName(tab.Icon, "Inactive") })];
        // This stands before the first change, so a false result leaves window and list as they
        // were.
        if (needed.Any(static name => NativeDialogLayout.Load(name) is null) || Tabs.Any(tab => !content.ContainsKey(tab.Type))) return false;

        foreach (string name in (string[])["tabs", "prev key", "next key"]) menu.Node.Find(name)?.SetActive(false);
        var frame = menu.Node.Find("frame")!;
        NativeDialogLayout.ApplyFrame(frame.Get<Picture>());
        AddPicture(frame, "board", Board, 2).Right = new(1, 0);
        AddPicture(frame, "rail", Rail, 3).Right = new(1, -34);
        var close = frame.Find(Fingertip.Cross)!.Get<Picture>()!;
        // ApplyClose may set offsets of its own (11 and 0), so this window's depth and place are
        // set after it; the other way round they could be lost.
        NativeDialogLayout.ApplyClose(close);
        (close.Depth, close.Top, close.Right) = (4, new(1, -12), new(1, -4));
        foreach (var (type, icon, y) in Tabs) tabs.Add(AddTab(frame, type, icon, y, content[type]));
        menu.Node.Add<MobilePages>().Pages = content;
        return true;
    }

    public static string IconName(string icon, string state) => $"NavBar_Icon_{icon}_{state}_mobile";

    private static GameTabItemGUI AddTab(UiNode frame, TabType type, string icon, int y, BaseGameGUI page)
    {
        var node = UiNode.Create(type.ToString(), frame);
        node.LocalPosition = new(0, y);
        var area = node.Add<Widget>();
        // The width is the 44 that MobilePages leaves free at a page's right. With a height of 52,
        // the tabs at 77 and 25 just touch at 51, and the others lie 54 apart.
        area.Resize(44, 52);
        area.Right = new(1, 0);
        AddPicture(node, "back", Resting, 4);
        AddPicture(node, "icon", IconName(icon, "Inactive"), 5);
        // Chosen look, at depths 6 and 7, so that while it is active it covers the resting
        // pictures at 4 and 5 instead of replacing them.
        var selected = UiNode.Create("selected", node);
        AddPicture(selected, "back", Chosen, 6);
        AddPicture(selected, "icon", IconName(icon, "Active"), 7);
        var tab = node.Add<GameTabItemGUI>();
        node.Add<Button>().Clicked = [new(tab.OnPressed)];
        tab.go_active = selected;
        tab.Init(type, page);
        return tab;
    }

    private static Picture AddPicture(UiNode parent, string name, string sprite, int depth)
    {
        var picture = UiNode.Create(name, parent).Add<Picture>();
        (picture.Sprite, picture.Depth) = (NativeDialogLayout.Load(sprite), depth);
        picture.FitSprite();
        return picture;
    }
}
