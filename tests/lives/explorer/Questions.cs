using Hollowmere.Engine;

namespace Hollowmere.Tests.Exploration;

/// <summary>What holds for everything and everybody, whatever has happened.</summary>
internal static class Questions
{
    private const float A_LINE = 8, LONGEST_ANSWER = 6, LONGEST_SCENE = 120;
    private const int PRESSES_FOR_A_WINDOW = 5;

    private static readonly HashSet<string> full_pages = [];

    /// <summary>Whoever is offered a key and presses it sees that something comes of it. Where he can't get at the thing, another side may do.</summary>
    public static void MustHelp(Key key)
    {
        var it = Thing.It;
        if (!Senses.IsFree || !IsOffered(it, key)) throw new Cannot("nothing is offered");
        if (!Helps(key) && !Thing.Sides.Any(side => Thing.StandAt(it, side) && IsOffered(it, key) && Helps(key))) throw new Fault("hint", $"{key} is offered at {it.obj_id}, and does nothing");
        Headless.Seconds(0.3f);
    }

    private static bool Helps(Key key)
    {
        Headless.Until(static () => SpeechBubbleGUI.all.Count == 0, A_LINE);          // or he would say the same once more
        if (!Senses.IsFree || !IsOffered(Thing.It, key)) return true;          // something came between
        var before = Sight();
        Input.Hold(key);
        var helps = Headless.Until(() => Sight() != before, LONGEST_ANSWER);
        Input.Release(key);
        Headless.Frames(3);
        return helps;
    }

    public static bool IsOffered(WorldGameObject it, Key key) =>
        Senses.Body.components.interaction.nearest == it && it.bubble.DoesContainWidgetDataWithID(key == Key.E ? BubbleWidgetData.WidgetID.Interaction : BubbleWidgetData.WidgetID.Work);

    /// <summary>All that a press may change.</summary>
    private static string Sight()
    {
        var it = Thing.It;
        return string.Join('|', BaseGUI.active_gui?.window_type_name, MultiAnswerGUI.HasVisibleChoices, string.Concat(SpeechBubbleGUI.all.Values.Select(static said => said.label.Text)), Conversation.is_going_on, Borrowed.is_control_taken,
            Senses.Carried, MainGame.game_started, it.obj_id, it.is_removed, it.progress, it.hp, it.components.craft.is_crafting, it.data.inventory.Sum(static item => item.value),
            Senses.Keeper.data.inventory.Sum(static item => item.value), DropsList.me.drops.Count);
    }

    /// <summary>Every window closes, every talk ends, and then the keys are his again and the clock runs.</summary>
    public static void MustComeFree()
    {
        Input.Clear();
        var (window, presses, asked) = ((BaseGUI?)null, 0, 0);
        for (var waited = 0f; waited < LONGEST_SCENE; waited += 0.3f)
        {
            if (IsHisOwn)
            {
                Headless.Frames(10);
                if (IsHisOwn && !IsBelow) return;
                if (IsHisOwn) GS.RunFlowScript(States.WAY_OUT);
            }
            presses = BaseGUI.active_gui is { } top && top == window ? presses + 1 : 0;
            window = BaseGUI.active_gui;
            if (window is DialogGUI && presses == 0 && ++asked % 2 == 0) Fingers.Tap(Key.Return);           // "no" has led nowhere
            else if (window is not null) Fingers.Tap(presses % (2 * PRESSES_FOR_A_WINDOW) < PRESSES_FOR_A_WINDOW ? Key.Escape : Key.Return);
            else if (MainGame.me.build_mode_logics.IsBuilding()) Fingers.Tap(Key.Escape);
            else if (MultiAnswerGUI.HasVisibleChoices)
            {
                Headless.Seconds(1);                    // whoever presses in haste hasn't read them
                if (MultiAnswerGUI.offered is [.., var last]) Fingers.Choose(last.Get<GamepadNavigationItem>()!);
            }
            else if (SpeechBubbleGUI.all.Count > 0) Fingers.Tap(Key.Return);
            Headless.Seconds(0.2f);
        }
        throw new Fault("control", $"he never comes free: window {window?.window_type_name}, talk {Conversation.is_going_on}, scene {Borrowed.is_control_taken}, control {Senses.Body.control_enabled}, paused {MainGame.paused}, building {MainGame.me.build_mode_logics.IsBuilding()}");
    }

    /// <summary>On a floor under the churchyard, where none of his things are.</summary>
    public static bool IsBelow => MainGame.me.dungeon_root is { dungeon_is_loaded_now: true };

    /// <summary>Whoever dies is free only for a moment.</summary>
    public static bool IsHisOwn => Senses.IsFree && Senses.Keeper is { is_dead: false, hp: > 0 };

    /// <summary>The pages that a key opens still have something to choose, and close again.</summary>
    public static void MustOpenPages()
    {
        foreach (var key in (Key[])[Key.Escape, Key.I, Key.M, Key.T])
        {
            if ((Open(key) ?? Open(key)) is not { } page) throw new Fault("pages", $"{key} opens nothing");         // a lesson may come between
            if (Controls.Names.Any()) full_pages.Add(page.window_type_name);
            else if (full_pages.Contains(page.window_type_name)) throw new Fault("pages", $"{page.window_type_name} is empty");
            MustComeFree();
        }
        var before = MainGame.game_time;
        Headless.Seconds(0.5f);
        if (MainGame.game_time <= before) throw new Fault("clock", "the clock stands still");

        static BaseGUI? Open(Key key)
        {
            Headless.Until(static () => SpeechBubbleGUI.all.Count == 0, A_LINE);          // or the key hurries whoever speaks
            Fingers.Tap(key);
            Headless.Seconds(0.5f);
            return BaseGUI.active_gui;
        }
    }
}
