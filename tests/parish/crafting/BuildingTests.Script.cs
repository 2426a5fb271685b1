/*
 * Runs one plan whose building is left to a flow script, and checks which signals reach that
 * script while the player turns the piece and then accepts or declines. The story writes into two
 * keeper parameters, gate_turn and gate_answer, which the test reads back after the key presses,
 * together with the nails that are left. The same course is run for a desk that works alone and
 * for one that doesn't.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

// A plan that a story builds.
public sealed partial class BuildingTests
{
    /// <summary>
    /// The two turns add different amounts so that one sum tells them apart: right, right, left
    /// gives 1 + 1 + 10 = 12.
    /// </summary>
    private const string GATE_STORY = """
        on on_rotate_right_while_script_building: [do: "$gate_turn += 1"]
        on on_rotate_left_while_script_building: [do: "$gate_turn += 10"]
        on on_apply_while_script_building: [do: "$gate_answer = 1", end]
        on on_cancel_while_script_building: [do: "$gate_answer = 2", end]
        """;

    /// <summary>A desk that works alone is done before he has answered.</summary>
    [Theory]
    [InlineData(Key.PadA, true, 1, 0)]
    [InlineData(Key.PadB, true, 2, 4)]
    [InlineData(Key.PadB, false, 2, 4)]
    public void A_story_hears_how_he_turns_and_answers_and_who_declines_has_paid_nothing(Key answer, bool is_auto, int heard, int nails_left)
    {
        var gate = new ObjectCraftDefinition
        {
            id = "s:gate",
            out_obj = "mf_timber_1",
            build_type = ObjectCraftDefinition.BuildType.None,
            needs = [new Item("nails", 4)],
            wait_script_callback = true,
            has_variations = true,
            one_time_craft = true,
            is_auto = is_auto,
            craft_time = SmartExpression.ParseExpression("1")!,
        };
        FlowScriptEngine.SetEnabled(true);
        var file = Path.GetTempFileName();
        File.WriteAllText(file, GATE_STORY);
        CustomFlowScript.Create(MainGame.me.world_root, FlowGraph.Read(file), true, null, "gate");
        File.Delete(file);
        Keeper.AddToInventory("nails", 4);
        Tap(Key.PadX);
        var desk = OpenDesk("dizezoviv_builddesk");
        Catalogue.items[0].Show(Catalogue, gate, can_craft: true);
        Tap(Key.PadA);
        Headless.Seconds(3);
        // After three seconds the automatic desk has ended its craft of time 1, yet the mode still
        // waits for the answer.
        Assert.Equal((BuildModeLogics.Mode.ScriptBuilding, !is_auto), (Building.mode, desk.components.craft.is_crafting));

        foreach (var key in (Key[])[Key.PadRB, Key.PadRB, Key.PadLB, answer]) Tap(key);
        Assert.Equal((12, heard), (Keeper.GetParamInt("gate_turn"), Keeper.GetParamInt("gate_answer")));
        Assert.Equal((nails_left, false), (Count("nails"), desk.components.craft.is_crafting));
        // No nails left means that the price was paid; a declined plan must stay out of the
        // one-time list.
        Assert.Equal(nails_left == 0, MainGame.me.save.completed_one_time_crafts.Contains(gate.id));
        Assert.Empty(Errors);
    }
}
