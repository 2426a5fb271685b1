using Hollowmere.Engine;

namespace Hollowmere;

// A story shows what will be built; the player only turns, accepts or declines it. The plan's end script is that story.
public sealed partial class BuildModeLogics
{
    // Every running graph hears these: "on on_apply_while_script_building:".
    private const string CANCEL = "on_cancel_while_script_building";
    private const string APPLY = "on_apply_while_script_building";
    private const string ROTATE_LEFT = "on_rotate_left_while_script_building";
    private const string ROTATE_RIGHT = "on_rotate_right_while_script_building";

    /// <summary>The very things that were taken. The desk may be done long before the player has made up his mind.</summary>
    private readonly List<Item> _paid = [];

    public void EnterScriptBuilding() => _mode = Mode.ScriptBuilding;

    private void StartScriptBuilding(ObjectCraftDefinition craft)
    {
        MainGame.me.save.quests.CheckKeyQuests("build_" + craft.out_obj);
        _cd = craft;
        MainGame.me.EnterScriptBuilding();
        ShowWindow();
        _paid.Clear();
        if (multi_inventory.RemoveItems(craft.needs, out_really_removed_items: _paid) && StartAtDesk(craft, needs: [])) return;
        PayBack();
        CancelCurrentMode();
    }

    /// <summary>The desk itself does the work and takes what it needs. A busy one refuses.</summary>
    private static bool StartAtDesk(ObjectCraftDefinition craft, List<Item>? needs = null)
    {
        if (last_build_desk.Alive()?.components.craft is not { } desk) return false;
        desk.crafts = [craft];
        return desk.CraftAsPlayer(craft, override_needs: needs);
    }

    private void UpdateWhileScriptBuilding()
    {
        if (WasCancelPressed())
        {
            SnorvInput.ClearKeyDown(GameKey.Back);
            Decline();
            return;
        }
        if (WasConfirmPressed())
        {
            Leave();
            SetCurrentBuildZone("", "");
            TellStories(APPLY);
            return;
        }
        if (_cd!.has_variations)
        {
            if (phone?.ConsumeRotate() == true) TellStories(ROTATE_RIGHT);
            Offer(GameKey.RotateLeft, ROTATE_LEFT);
            Offer(GameKey.RotateRight, ROTATE_RIGHT);
        }
        window.RedrawScriptMode(_cd.has_variations);
    }

    private void Decline()
    {
        if (last_build_desk.Alive()?.components.craft is { is_crafting: true } desk) desk.Cancel();
        MainGame.me.save.completed_one_time_crafts.Remove(_cd!.id);
        PayBack();
        TellStories(CANCEL);
        CancelCurrentMode();
    }

    private void PayBack()
    {
        var player = MainGame.me.player;
        foreach (var item in _paid) if (item.definition is { is_big: true } || !player.AddToInventory(item)) player.DropItem(item);
        _paid.Clear();
    }

    private static void Offer(GameKey key, string turn)
    {
        if (!SnorvInput.GetKeyDown(key)) return;
        TellStories(turn);
        SnorvInput.ClearKeyDown(key);
    }

    private static void TellStories(string event_id)
    {
        foreach (var graph in Scenes.FindAll<GraphOwner>()) graph.SendEvent(event_id);
    }
}
