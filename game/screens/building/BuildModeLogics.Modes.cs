using Hollowmere.Engine;

namespace Hollowmere;

// What each frame of building does, how it begins and how it ends.
public sealed partial class BuildModeLogics
{
    private static BuildModeGUI window => GUIElements.me.build_mode_gui;

    public void Update()
    {
        if (window is { is_shown: true, is_shown_and_top: false }) return;       // he is asked whether he really quits
        ReadPointer();
        switch (_mode)
        {
            case Mode.Placing: UpdateWhilePlacing(); break;
            case Mode.Removing: UpdateWhileRemoving(); break;
            case Mode.Moving: UpdateWhileMoving(); break;
            case Mode.ScriptBuilding: UpdateWhileScriptBuilding(); break;
        }
    }

    public void EnterBuildMode() => _mode = Mode.None;

    /// <summary>What the catalogue's entries do.</summary>
    public void Choose(ObjectCraftDefinition craft)
    {
        if (craft.id == CraftDefinition.REMOVE) MainGame.me.EnterBuildMode(removing_mode: true);
        else if (craft.id == MOVE_STRUCTURE) MainGame.me.EnterStructureMoveMode();
        else CraftBuilding(craft);
    }

    public void CraftBuilding(ObjectCraftDefinition craft)
    {
        Log.Info($"CraftBuilding craft_id = {craft.id}, type = {craft.build_type}");
        if (craft.build_type == ObjectCraftDefinition.BuildType.Put) StartPlacing(craft);
        else if (craft.wait_script_callback) StartScriptBuilding(craft);
        else
        {
            StartAtDesk(craft);
            MainGame.me.ExitBuildMode();
            SetCurrentBuildZone("", "");
        }
    }

    private void ShowWindow()
    {
        if (!window.is_shown) window.Open();
        ShowWorth();
    }

    /// <summary>What each thing in the zone is worth as all stands and floats now.</summary>
    private void ShowWorth()
    {
        _cur_build_zone.Alive()?.RecalculateNow();
        _cur_build_zone.Alive()?.RedrawQualities(show: true, separate_k: true);
    }

    /// <summary>A totem that only floated has changed nothing, and the numbers are again those of who walks by.</summary>
    private void HideWorth()
    {
        _cur_build_zone.Alive()?.RecalculateNow();
        _cur_build_zone.Alive()?.RedrawQualities(show: false);
        MainGame.me.player_component?.RedrawQualities(false);
    }

    private void Leave()
    {
        _mode = Mode.None;
        _lamp.Alive()?.Node.SetActive(false);
        FloatingWorldGameObject.StopCurrentFloating();
        BuildGrid.me.RedrawTotemRadius(null);
        HideWorth();
        MainGame.me.ExitBuildMode();
        if (window.is_shown) window.Hide(false);
    }

    private void CancelCurrentMode()
    {
        Leave();
        if (last_build_desk.Alive() is { } desk) MainGame.me.OpenBuildObjectGUI(desk);
        else SetCurrentBuildZone("", "");
    }
}
