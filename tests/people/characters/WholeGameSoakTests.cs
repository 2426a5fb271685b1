using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>
/// The child again, now let loose in the whole parish: it walks about, talks, opens every window and presses whatever it
/// likes there. Nothing may fail, the keeper must always come free again, and what nobody uses up must all still be there.
/// </summary>
public sealed class WholeGameSoakTests : KeeperFixture
{
    /// <summary>No craft here takes or makes them, and nobody has any of his own.</summary>
    private static readonly string[] tokens = ["sword_1", "cap"];

    /// <summary>Where there is something to press: yard, Oswin, village, garden, church, cottage, quarry.</summary>
    private static readonly string[] haunts = ["working_table", "mf_box_stuff", "mf_wood_builddesk", "npc_priest", "npc_smith", "npc_innkeeper", "npc_carter", "bed", "mf_timber_1", "grave_ground", "rock_face"];

    private static readonly Key[] ways = [Key.W, Key.A, Key.S, Key.D];
    private static readonly Key[] deeds = [Key.E, Key.E, Key.E, Key.F, Key.F, Key.Space, Key.LeftShift, Key.I, Key.M, Key.T, Key.N, Key.Tab, Key.Alpha1, Key.Alpha3, Key.Escape];
    private static readonly Key[] presses = [Key.Return, Key.Return, Key.UpArrow, Key.DownArrow, Key.LeftArrow, Key.RightArrow, Key.Q, Key.E, Key.X, Key.C, Key.MouseLeft, Key.MouseLeft, Key.MouseRight, Key.Tab, Key.Escape];

    /// <summary>HOLLOWMERE_SOAK lengthens it for a long night.</summary>
    private static readonly int minutes = Asked.For("HOLLOWMERE_SOAK", 4);

    private readonly Random _random = new(Asked.For("HOLLOWMERE_SEED", 5));
    private readonly HashSet<string> _seen = [];
    private readonly Queue<string> _last_lines = new();

    [Fact]
    public void Random_play_in_the_whole_parish_breaks_nothing()
    {
        FlowScriptEngine.SetEnabled(true);
        Log.Written += Remember;
        foreach (var tool in (string[])["axe_3", "pickaxe_3", "shovel_3"]) Wear(tool);
        foreach (var token in tokens) Keeper.AddToInventory(token, 1);
        foreach (var thing in (string[])["stick", "flint", "wooden_plank", "nails", "bread"]) Keeper.AddToInventory(thing, 8);
        var there = tokens.ToDictionary(id => id, CountEverywhere);
        var (memory, until) = (0L, Time.Now + minutes * 60);
        for (var round = 0; Time.Now < until; round++)
        {
            Visit(haunts[round % haunts.Length]);
            for (var i = 0; i < 12; i++) Act();
            Keeper.energy = 100;
            ComeFree();
            foreach (var id in tokens) Assert.True(there[id] == CountEverywhere(id), $"round {round}: {there[id]} of {id} became {CountEverywhere(id)}\n{string.Join('\n', _last_lines)}");
            Assert.True(Errors.Count == 0, $"round {round}, {haunts[round % haunts.Length]}: {string.Join('\n', Errors)}");
            if (round == haunts.Length) memory = GC.GetTotalMemory(true);
        }
        Assert.True(_seen.Count >= 6, "Only these windows opened: " + string.Join(", ", _seen));
        var grown = GC.GetTotalMemory(true) - memory;
        Assert.True(memory == 0 || grown < 12_000_000 + minutes * 100_000, $"{grown} bytes more than after the first visits");
    }

    private static void Visit(string id)
    {
        if (WorldMap.objs.Find(wgo => wgo.obj_id == id && !wgo.is_removed) is not { } thing) return;
        Keeper.Node.Position = AStarTools.NearestFree(thing.pos - new Vector2(0, 60), true) ?? thing.pos - new Vector2(0, 60);
        CameraTools.MoveToPos(Keeper.Node.Position);
        // Nobody may walk through what has not woken yet.
        Headless.Until(() => thing == null || thing.Node.Active, 10);
        Headless.Frames(20);
    }

    private void Act()
    {
        if (BaseGUI.active_gui is { } window) _seen.Add(window.window_type_name);
        if (MultiAnswerGUI.HasVisibleChoices) _seen.Add("replies");
        // Leaving the game is no play, and what he throws away on purpose is not lost.
        if (GUIElements.me.ingame_menu.is_shown || BaseGUI.active_gui is DialogGUI) Tap(Key.Escape);
        else if (BaseGUI.all_guis_closed && !MultiAnswerGUI.HasVisibleChoices && _random.Next(8) > 0) Move();
        else Press();
    }

    private void Move()
    {
        var (way, deed) = (ways[_random.Next(ways.Length)], deeds[_random.Next(deeds.Length)]);
        if (_random.Next(2) > 0) Hold(way, _random.Next(1, 5) / 10f);
        Hold(deed, deed == Key.F ? 1.5f : 0.1f);
        Remember($"{way}, {deed}: at {Keeper.grid_pos}", default, null);
    }

    private void Press()
    {
        Input.MovePointer(new(_random.Next(Screen.Width), _random.Next(Screen.Height)));
        Tap(presses[_random.Next(presses.Length)]);
        Headless.Frames(_random.Next(1, 15));
    }

    /// <summary>Whatever was begun, some presses lead out of it, and then he can walk.</summary>
    private void ComeFree()
    {
        if (BaseGUI.active_gui is DialogGUI) Tap(Key.Escape);
        for (var i = 0; i < 80; i++)
        {
            if (BaseGUI.all_guis_closed && !MultiAnswerGUI.HasVisibleChoices && Walks()) return;
            Tap(BaseGUI.all_guis_closed || _random.Next(4) == 0 && !GUIElements.me.ingame_menu.is_shown ? Key.Return : Key.Escape);
            if (MultiAnswerGUI.HasVisibleChoices && _random.Next(2) > 0) Tap(Key.DownArrow);        // the first reply may cost too much
            Headless.Seconds(0.5f);
        }
        Assert.Fail($"stuck at {Keeper.grid_pos}, {Keeper.components.character.anim_state}, control {Keeper.components.character.control_enabled}, window {BaseGUI.active_gui?.window_type_name}, replies {MultiAnswerGUI.HasVisibleChoices}\n{string.Join('\n', _last_lines)}");
    }

    /// <summary>What led to a fault is told with it.</summary>
    private void Remember(string text, LogLevel level, string? stack)
    {
        if (text.StartsWith("GoTo ", StringComparison.Ordinal)) return;
        if (_last_lines.Count == 100) _last_lines.Dequeue();
        _last_lines.Enqueue(text);
    }

    public override void Dispose()
    {
        Log.Written -= Remember;
        base.Dispose();
    }

    private static bool Walks()
    {
        foreach (var way in ways)
        {
            var from = Keeper.pos;
            Hold(way, 0.3f);
            if (Vector2.Distance(from, Keeper.pos) > SnorvConsts.GRID_SIZE / 3) return true;
        }
        return false;
    }
}
