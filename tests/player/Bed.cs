/*
 * Uses the bed, answers whatever comes up before the sleep window, and waits until that window
 * closes. Whether he slept is judged by the game clock: if it has hardly moved, Cannot is thrown.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Goes home and sleeps until the morning.</summary>
internal static class Bed
{
    private const float LONGEST_NIGHT = 500;

    public static void Sleep()
    {
        var evening = MainGame.game_time;
        Hands.Use(Senses.FindOne("bed"));
        Headless.Until(static () => GUIElements.me.sleep_gui.is_shown || MultiAnswerGUI.HasVisibleChoices || !BaseGUI.all_guis_closed, 5);
        if (!GUIElements.me.sleep_gui.is_shown) Attention.GetFree("sleep_lie_awake");
        Headless.Until(static () => GUIElements.me.sleep_gui.is_shown, 2);
        Headless.Until(static () => !GUIElements.me.sleep_gui.is_shown || !MainGame.game_started, LONGEST_NIGHT);
        // TheEnd isn't a Cannot, so handlers that put off a failed deed don't swallow it.
        if (!MainGame.game_started) throw new TheEnd();
        Attention.GetFree();
        Headless.Seconds(2);
        Attention.GetFree();
        if (MainGame.game_time - evening < 0.1f) throw new Cannot("the bed has to wait");
    }
}
