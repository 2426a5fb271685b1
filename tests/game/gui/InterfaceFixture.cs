using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The game's real interface from its content, without a screen, a world or a running game.</summary>
public abstract class InterfaceFixture : GuiFixture
{
    protected readonly GUIElements Gui;

    protected InterfaceFixture()
    {
        GameSettings.me.language = "en";
        NQL.LoadLanguageResource("en");
        ResolutionConfig.InitResolutions();
        Root.DestroyNow();
        var node = Resources.Load<Node>("windows/all")!.Copy();
        Gui = node.Get<GUIElements>()!;
        Headless.Frames(1);
        Gui.Init();
        Headless.Frames(2);
    }

    protected static string Top => BaseGUI.active_gui?.window_type_name ?? "";

    /// <summary>Clicks the middle of a widget, whatever lies there.</summary>
    protected static void Click(Node node)
    {
        var root = node.GetAbove<InterfaceRoot>()!;
        var widget = node.Get<Widget>()!;
        Input.MovePointer(root.ToScreen(node.ToWorld(widget.Area.Center)));
        Headless.Frames(1);
        Tap(Key.MouseLeft);
        Headless.Frames(2);
    }

    protected static Node Entry(BaseGUI window, string name) => window.Node.GetAllBelow<MenuItemGUI>().Find(i => i.locale_token == name)!.Node;

    /// <summary>Goes down to an entry with the direction key of a device and chooses it.</summary>
    protected static void Choose(string name, Key down, Key select)
    {
        var window = BaseGUI.active_gui!;
        var wanted = Entry(window, name);
        for (var i = 0; i < 20 && window.gamepad_controller!.focused_item?.Node != wanted; i++) Tap(down);
        Assert.Equal(wanted, window.gamepad_controller!.focused_item?.Node);
        Tap(select);
        Headless.Frames(2);
    }
}
