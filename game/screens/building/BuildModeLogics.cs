using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Building at a desk: the player places, takes down or moves things in the desk's zone, or a story lets him choose
/// something (BuildModeLogics.Placing.cs, .Removing.cs, .Moving.cs, .Script.cs). All of it begins in the desk's
/// catalogue and comes back to it. .Zone.cs knows where and from which stores, .Input.cs what he presses.
/// </summary>
public sealed partial class BuildModeLogics
{
    public enum Mode
    {
        None = 0,
        Placing = 1,
        Removing = 2,
        PickUping = 3,
        ScriptBuilding = 4,
        Moving = 5,
    }

    /// <summary>The catalogue's entry that builds nothing; <see cref="CraftDefinition.REMOVE"/> is the other.</summary>
    public const string MOVE_STRUCTURE = "_move_structure_";

    /// <summary>The desk whose catalogue was opened last.</summary>
    public static WorldGameObject? last_build_desk;

    private Mode _mode;

    /// <summary>What is being built.</summary>
    private ObjectCraftDefinition? _cd;

    public Mode mode => _mode;

    public static WorldGameObject? floating_object => FloatingWorldGameObject.cur_floating.Alive()?.wobj;

    private static BuildModeGUI window => GUIElements.me.build_mode_gui;

    public bool IsNowActive() => _mode != Mode.None;

    public void Update()
    {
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
    }

    private void Leave()
    {
        _mode = Mode.None;
        _lamp.Alive()?.Node.SetActive(false);
        FloatingWorldGameObject.StopCurrentFloating();
        BuildGrid.me.RedrawTotemRadius(default, 0);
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
