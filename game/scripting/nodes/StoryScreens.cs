using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>Opens the screen of pictures, with the game dark behind it, or closes it.</summary>
public sealed class FlowFlow_IllustrationsGUI_Vendor : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var do_open = In<bool>("do open");
        Do(() =>
        {
            var screen = GUIElements.me.illustrations_gui;
            if (screen.is_open == do_open) Log.Error(do_open ? "Can not open IllustrationsGUI: window is already open" : "Can not close IllustrationsGUI: window is already closed");
            else if (do_open) screen.Open(with_dark_back: true);
            else screen.Hide();
        });
    }
}

/// <summary>Another picture, and the line below it. "hold time" says how long one reads it.</summary>
public sealed class Flow_ShowIllustration : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (picture, text) = (In<string>("illustration name").Naming(Target.Illustration), In<string>("text").Naming(Target.Text));
        var hold_time = 0f;
        Out("hold time", () => hold_time);
        Do(() =>
        {
            GUIElements.me.illustrations_gui.ShowIllustration(picture);
            GUIElements.me.illustrations_gui.SetText(text, out hold_time);
        });
    }
}

/// <summary>The list of everybody whom the player knows.</summary>
public sealed class Flow_ShowNPCsList : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var next = Exit("out");
        Enter(() =>
        {
            GUIElements.me.game_gui?.OpenAtTab(GameGUI.TabType.NPCs);
            next.Fire();
        });
    }
}

/// <summary>The clock's doors.</summary>
public sealed class Flow_OpenTimeMachineGUI : MyFlowNode
{
    protected override void RegisterPorts() => Do(static () =>
    {
        if (MainGame.me.player_char is { control_enabled: false }) GS.SetPlayerEnable(true, false);
        GUIElements.me.time_machine_gui!.Open();
    });
}
