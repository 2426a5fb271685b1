using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Listens, turns pages and answers, until he can go his own way again.</summary>
internal static class Attention
{
    private const float LONGEST_SCENE = 180;
    private const int PRESSES_FOR_A_WINDOW = 4, MOST_PAGES = 16;

    /// <summary>Of the replies that he is offered he takes the first that he wants, and else the last one, which is to leave. True when he could say what he wanted.</summary>
    public static bool GetFree(params ReadOnlySpan<string> wishes)
    {
        var said = new HashSet<string>();
        var heard = false;
        var (window, presses, pages) = ((BaseGUI?)null, 0, 0);
        for (var waited = 0f; waited < LONGEST_SCENE; waited += 0.3f)
        {
            if (Senses.IsFree)
            {
                Headless.Frames(6);
                if (Senses.IsFree) return heard;
            }
            if (BaseGUI.active_gui is { } top)
            {
                if (top is VendorGUI or SleepGUI or DungeonWindowGUI || top is ChestGUI && wishes.Contains(Chest.LARDER)) return true;         // he came for it
                presses = ReferenceEquals(top, window) ? presses + 1 : 0;
                window = top;
                Fingers.Tap(presses < PRESSES_FOR_A_WINDOW && ++pages < MOST_PAGES ? Key.Return : Key.Escape);
            }
            else if (MultiAnswerGUI.HasVisibleChoices) heard |= Answer(wishes, said);
            else if (SpeechBubbleGUI.all.Count > 0) Fingers.Tap(Key.Return);
            Headless.Seconds(0.25f);
        }
        throw new Cannot($"he never comes free: window {BaseGUI.active_gui?.window_type_name}, talk {Conversation.is_going_on}, scene {Borrowed.is_control_taken}, control {Senses.Body.control_enabled}");
    }

    /// <summary>Also what he opened on purpose.</summary>
    public static void PutAside()
    {
        for (var i = 0; i < 6 && BaseGUI.active_gui is VendorGUI or DungeonWindowGUI or DialogGUI; i++) Fingers.Tap(BaseGUI.active_gui is DialogGUI ? Key.Return : Key.Escape);
        GetFree();
    }

    private static bool Answer(ReadOnlySpan<string> wishes, HashSet<string> said)
    {
        Headless.Seconds(0.8f);                         // they come one by one
        var offered = MultiAnswerGUI.offered;
        if (offered.Count == 0) return false;
        var chosen = offered[^1];
        foreach (var wish in wishes)
        {
            if (said.Contains(wish) || offered.FirstOrDefault(option => option.id == wish) is not { can_be_picked: true } option) continue;
            chosen = option;
            break;
        }
        said.Add(chosen.id);
        Fingers.Choose(chosen.Get<GamepadNavigationItem>()!);
        Headless.Seconds(0.3f);
        return wishes.Contains(chosen.id);
    }
}
