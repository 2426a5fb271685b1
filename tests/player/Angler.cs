/*
 * Catches one fish of a wanted kind by playing the fishing window through its keys. Fish makes up
 * to eight casts, stopping once the fish is in his pockets, and Land plays out each bite and
 * fight. Failure to open the window or to catch the fish ends in Cannot.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Fishes where it bites close to the shore, until he has what he came for.</summary>
internal static class Angler
{
    private const int MOST_CASTS = 8;
    private const float SHORT_THROW = 0.4f, REACTION = 0.2f, LONGEST_WAIT = 20, LONGEST_FIGHT = 60;

    private static FishingGUI Window => GUIElements.me.fishing;

    public static void Fish(string water, string fish)
    {
        if (Senses.Has(fish) > 0) return;
        Supplies.Have("fishing_rod_1");
        for (var cast = 0; cast < MOST_CASTS && Senses.Has(fish) == 0; cast++)
        {
            Hands.Use(Senses.FindOne(water));
            // Four rounds of up to five seconds each. Return is tapped only when some other window
            // is on top, to turn its page.
            for (var pages = 0; pages < 4 && !Window.is_shown; pages++)
            {
                if (BaseGUI.active_gui is not null and not FishingGUI) Fingers.Tap(Key.Return);
                Headless.Until(static () => Window.is_shown, 5);
            }
            if (!Window.is_shown) throw new Cannot($"there is no fishing at {water}");
            Headless.Seconds(0.3f);
            Fingers.Hold(Key.E, SHORT_THROW);
            Land();
        }
        if (Senses.Has(fish) == 0) throw new Cannot($"{fish} doesn't bite at {water}");
    }

    /// <summary>Strikes when it has bitten, and keeps the zone under the fish.</summary>
    private static void Land()
    {
        // Without a bite in 20 seconds the cast is given up quietly, and still counts towards the
        // eight.
        if (!Headless.Until(static () => Window.state == FishingGUI.FishingState.WaitingForPulling, LONGEST_WAIT)) return;
        Headless.Seconds(REACTION);
        Fingers.Tap(Key.E);
        for (var frame = 0; Window.state == FishingGUI.FishingState.Pulling && frame < LONGEST_FIGHT * 60; frame++)
        {
            // With the rod at 10 and a height of 40, E is held while the fish is above 30 and let
            // go otherwise.
            if (Window.fish_tf.LocalPosition.Y > Window.fishing_rod.Node.LocalPosition.Y + (Window.fishing_rod.Height / 2f)) Input.Hold(Key.E);
            else Input.Release(Key.E);
            Headless.Frames(1);
        }
        // The fight can end while E is still down, and a held key would carry over into what
        // follows.
        Input.Release(Key.E);
        if (!Headless.Until(static () => !Window.is_shown, 6)) Fingers.Tap(Key.Escape);
        Headless.Seconds(0.5f);
    }
}
