using Hollowmere.Engine;

namespace Hollowmere;

// A story shows what will be built; the player only turns, accepts or declines it.
public sealed partial class BuildModeLogics
{
    // Stories bind these by their names.
    public static event Action? on_cancel_while_script_building;
    public static event Action? on_apply_while_script_building;
    public static event Action? on_rotate_left_while_script_building;
    public static event Action? on_rotate_right_while_script_building;

    public void EnterScriptBuilding() => _mode = Mode.ScriptBuilding;

    private void StartScriptBuilding(ObjectCraftDefinition craft)
    {
        MainGame.me.save.quests.CheckKeyQuests("build_" + craft.out_obj);
        _cd = craft;
        MainGame.me.EnterScriptBuilding();
        ShowWindow();
        StartAtDesk(craft);
    }

    /// <summary>The desk itself does the work and takes what it needs.</summary>
    private static void StartAtDesk(ObjectCraftDefinition craft)
    {
        if (last_build_desk.Alive()?.components.craft is not { } desk) return;
        desk.crafts = [craft];
        desk.CraftAsPlayer(craft);
    }

    private void UpdateWhileScriptBuilding()
    {
        if (WasCancelPressed())
        {
            SnorvInput.ClearKeyDown(GameKey.Back);
            // The desk gives back what it has not used up, so there is nothing to add here.
            if (last_build_desk.Alive()?.components.craft is { is_crafting: true } desk) desk.Cancel();
            on_cancel_while_script_building?.Invoke();
            CancelCurrentMode();
            return;
        }
        if (WasConfirmPressed())
        {
            Leave();
            SetCurrentBuildZone("", "");
            on_apply_while_script_building?.Invoke();
            return;
        }
        if (_cd!.has_variations)
        {
            if (phone?.ConsumeRotate() == true) on_rotate_right_while_script_building?.Invoke();
            Offer(GameKey.RotateLeft, on_rotate_left_while_script_building);
            Offer(GameKey.RotateRight, on_rotate_right_while_script_building);
        }
        window.RedrawScriptMode(_cd.has_variations);
    }

    private static void Offer(GameKey key, Action? turn)
    {
        if (!SnorvInput.GetKeyDown(key)) return;
        turn?.Invoke();
        SnorvInput.ClearKeyDown(key);
    }
}
