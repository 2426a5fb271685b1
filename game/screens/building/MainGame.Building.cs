using Hollowmere.Engine;

namespace Hollowmere;

// The build desks and the modes in which the player places, moves and removes structures.
public partial class MainGame
{
    [Names(Target.Object)] private const string FIRST_DESK = "mf_wood_builddesk";
    private const string BUILDING_NOT_EXPLAINED = "tut_build_wndw_not_shown";

    /// <summary>The very first desk explains building before it lets anybody build.</summary>
    public void UseBuildDesk(WorldGameObject desk)
    {
        if (desk.obj_id == FIRST_DESK && player.GetParamInt(BUILDING_NOT_EXPLAINED) == 1)
        {
            player.SetParam(BUILDING_NOT_EXPLAINED, 0);
            GUIElements.me.tutorial.Open("tut_build", () => UseBuildDesk(desk));
            desk.custom_interaction_events.Remove("first_use");
            return;
        }
        OpenBuildObjectGUI(desk);
        desk.RedrawBubble();
    }

    public void EnterBuildMode(bool removing_mode)
    {
        EnterBuilding("EnterBuildMode");
        player_char!.control_enabled = false;
        if (removing_mode) build_mode_logics.EnterRemoveMode();
        else build_mode_logics.EnterBuildMode();
    }

    public void EnterStructureMoveMode()
    {
        game_mode = GameMode.Building;
        player_char!.control_enabled = false;
        build_mode_logics.EnterMoveMode();
    }

    /// <summary>A script waits for something to be built; the player stays free.</summary>
    public void EnterScriptBuilding()
    {
        EnterBuilding("EnterWaitingScriptCallbackMode");
        build_mode_logics.EnterScriptBuilding();
    }

    public void ExitBuildMode()
    {
        game_mode = GameMode.Normal;
        Log.Info("ExitBuildMode");
        player_char!.control_enabled = true;
        GUIElements.me.quest_list.Redraw();         // what an errand asked for may stand there now
    }

    /// <summary>A new game begins with nothing half built.</summary>
    public void ForgetBuilding() => (game_mode, build_mode_logics) = (GameMode.Normal, new());

    /// <summary>Opens the list of what can be built from a desk.</summary>
    public void OpenBuildObjectGUI(WorldGameObject build_desk)
    {
        if (player.GetParam("in_tutorial") == 1 && player.GetParam("tut_shown_tut_1") == 0)
        {
            player.Say("cant_do_it_now");
            return;
        }
        var desk = build_desk.obj_def!;
        BuildModeLogics.last_build_desk = build_desk;
        var crafts = new CraftsInventory();
        foreach (var plan in FindPlans(desk.id)) crafts.AddCraft(plan.id);
        build_mode_logics.SetCurrentBuildZone(desk.zone_id, "");
        GUIElements.me.builds.Open(crafts, build_desk);
        SetPausedMode(true);
    }

    /// <summary>What can be built from a desk by now.</summary>
    public List<ObjectCraftDefinition> FindPlans(string desk_id) => GameBalance.me.craft_obj_data.FindAll(craft => craft.builder_ids.Contains(desk_id) && save.IsCraftVisible(craft));

    private void EnterBuilding(string log)
    {
        game_mode = GameMode.Building;
        Log.Info(log);
    }
}
