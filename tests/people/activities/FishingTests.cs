/*
 * Plays the fishing window through simulated keys and checks what each try leaves in pocket, save
 * and world. Begin sets the scene and opens the window; Cast, Strike and Fight then have to follow
 * in that order, since each one waits for or needs the state the one before it led to. The spot is
 * kept in a shared field so that a test can open the window on the same water again. The tests of
 * odds skip the fight and ask the window itself for weights and random fish.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Fishing as a hand does it: with one key, a little late.</summary>
public sealed class FishingTests : KeeperFixture
{
    /// <summary>How far a hand is behind the eye, in frames.</summary>
    private const int Late = 15;

    private static FishingGUI Window => GUIElements.me.fishing;

    [Theory]
    [InlineData("pond_mill", "fishing_rod_1", "bait_worm")]
    [InlineData("old_pier", "fishing_rod_2", "bait_bread")]
    public void A_slow_hand_lands_its_fish_and_the_bait_is_gone(string water, string rod, string bait)
    {
        var landed = 0;
        Begin(water, rod, bait);
        // The window closes by itself after a fight, so each round waits for that and opens it
        // again on the same spot.
        for (var attempt = 0; attempt < 3; attempt++)
        {
            Cast(water == "old_pier" ? 1 : 0.2f);
            Strike();
            var seconds = Fight();
            // A fight that never ends is cut off by Fight at 60 seconds and so fails here.
            Assert.InRange(seconds, 3, 45);
            if (Window.is_success_fishing) landed++;
            Assert.True(Headless.Until(static () => !Window.is_shown, 6));
            Headless.Seconds(0.5f);
            Window.Open(_spot);
        }
        Assert.True(landed >= 2, $"{landed} of 3 landed");
        // Adds up how many of each known fish he carries, so a landed fish has to be both in the
        // save's list and in his pocket.
        Assert.Equal(landed, MainGame.me.save.known_fishes_clear.Sum(Count));
        // A throw costs one bait whether or not the fish is landed.
        Assert.Equal(10 - 3, Count(bait));
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(Key.X, Key.A, Key.D)]
    [InlineData(Key.PadX, Key.PadLB, Key.PadRB)]
    public void The_keys_beside_the_bait_change_it_until_he_throws(Key device, Key previous, Key next)
    {
        Keeper.data.inventory.Add(new("bag_small", 1) { inventory = [new("bait_bread", 1)] });         // what lies in a bag is at hand, too
        Begin("mere_shore", "fishing_rod_1", "bait_worm");
        // Begin taps a key of the keyboard, so the row's own device has to be touched after it.
        Tap(device);
        var baits = new List<string>();
        // From the worm, one back is bread, then forward to worm and to no bait, and back to worm.
        // The tap after the throw must change nothing, hence the second worm at the end.
        foreach (var key in (Key[])[previous, next, next, previous])
        {
            Tap(key);
            baits.Add(Window.bait_cell_gui.id_empty ? "none" : Window.bait_cell_gui.item_id);
        }
        Cast(0.5f);
        Tap(next);
        Assert.Equal("bait_bread bait_worm none bait_worm bait_worm", string.Join(' ', [.. baits, Window.bait_cell_gui.item_id]));
    }

    [Fact]
    public void What_the_bar_says_is_what_bites()
    {
        Begin("mere_shore", "fishing_rod_1", "bait_bread");
        // One step on and one back returns to bread, so the weights read below have been through
        // two changes of bait.
        Window.OnNextBait();
        Window.OnPrevBait();
        Cast(0.5f);
        var water = Window.fishes_with_weights[1];
        var total = water.Sum(static entry => entry.weight);
        var shares = water.ToDictionary(static entry => entry.fish.id, entry => entry.weight / total);
        var drawn = Enumerable.Range(0, 10_000).Select(static _ => Window.GetRandomFish(out var _)!.id).CountBy(static id => id).ToDictionary();
        Assert.Equal(3, shares.Count);
        // With 10,000 draws the standard error of a share is at most 0.005, so 0.03 leaves ample
        // room for chance. A fish that was never drawn counts as 0.
        foreach (var (fish, share) in shares) Assert.InRange(drawn.GetValueOrDefault(fish) / 10_000f, share - 0.03f, share + 0.03f);
    }

    [Fact]
    public void A_carp_comes_for_bread_and_sooner()
    {
        Begin("mere_shore", "fishing_rod_3", "bait_bread");
        Cast(0.5f);
        var (carps, roaches, seconds) = Ask();
        // Calls the handler itself, because the key no longer changes the bait once he has thrown.
        Window.OnPrevBait();
        var (carps_for_nothing, roaches_for_nothing, long_seconds) = Ask();
        Assert.Equal((3, 2), (carps / carps_for_nothing, roaches / roaches_for_nothing));
        Assert.InRange(seconds, 1, long_seconds * 0.8f);

        // Reads the weights for the bait now chosen, and evens out the random waiting time over
        // 200 draws.
        static (float Carps, float Roaches, float Seconds) Ask()
        {
            var seconds = Enumerable.Range(0, 200).Average(static _ =>
            {
                Window.GetRandomFish(out var waits);
                return waits;
            });
            return (Weight("carp"), Weight("roach"), seconds);
        }

        static float Weight(string fish) => Window.fishes_with_weights[1].Find(entry => entry.fish.id == fish)!.weight;
    }

    [Fact]
    public void Who_hurries_away_keeps_the_fish_and_a_full_pocket_lays_it_down()
    {
        Begin("pond_mill", "fishing_rod_3", "bait_worm");
        // Leaves no free slot. The throw takes one worm of ten, so the rest still hold theirs and
        // the fish finds no room.
        Keeper.data.inventory_size = Keeper.data.inventory.Count;
        Cast(0.2f);
        Strike();
        Fight();
        Assert.True(Window.is_success_fishing);
        // Leaves at once instead of waiting for the window to close, so the catch has to be handed
        // out on this way too.
        Tap(Key.Escape);
        Assert.False(Window.is_shown);
        Assert.True(MainGame.me.player_char!.control_enabled);
        Assert.Single(Drops);
    }

    [Fact]
    public void A_fish_that_gets_away_is_spoken_of()
    {
        Begin("pond_mill", "fishing_rod_1", "bait_worm");
        Cast(0.2f);
        Strike();
        // No key is held after the strike, so the fish is lost without a fight.
        Assert.True(Headless.Until(static () => !Window.is_shown, 10));
        Assert.False(Window.is_success_fishing);
        Assert.True(Headless.Until(static () => SpeechBubbleGUI.all.Values.Any(static bubble => bubble.label.Text == NQL.L("fish_lost")), 5));
    }

    [Fact]
    public void Without_rod_or_strength_the_keeper_is_free_again()
    {
        _spot = Place("pond_mill", 1, 0);
        Window.Open(_spot);
        Assert.False(Window.is_shown);
        Begin("pond_mill", "fishing_rod_1", "bait_worm");
        // Has to come after Begin, which sets the energy to 100.
        Keeper.energy = 1;
        Cast(0.2f);
        Assert.False(Window.is_shown);
        Assert.True(MainGame.me.player_char!.control_enabled);
        // A refused throw takes neither strength nor bait.
        Assert.Equal((1f, 10), (Keeper.energy, Count("bait_worm")));
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_lesson_waits_until_he_has_a_rod()
    {
        FlowScriptEngine.SetEnabled(true);
        _spot = Place("pond_mill", 1, 0);
        Headless.Seconds(0.5f);
        Tap(Key.E);
        Assert.True(Headless.Until(static () => SpeechBubbleGUI.all.Values.Any(static bubble => bubble.label.Text == NQL.L("no_fishing_rod")), 8));
        Assert.False(GUIElements.me.tutorial.is_shown);
        // Clears away the refusal before the second try.
        SpeechBubbleGUI.Silence(Keeper.unique_id);
        Wear("fishing_rod_1");
        Headless.Seconds(1);
        Tap(Key.E);
        Assert.True(Headless.Until(static () => GUIElements.me.tutorial.is_shown, 3));
    }

    private WorldGameObject _spot = null!;

    private void Begin(string water, string rod, string bait)
    {
        Tap(Key.X);
        _spot = Place(water, 1, 0);
        Wear(rod);
        Keeper.energy = 100;
        Keeper.AddToInventory(bait, 10);
        // The remembered water and bait let the window open with this bait, even when others are
        // at hand.
        MainGame.me.save.last_bait_reservoirs = [water];
        MainGame.me.save.last_bait_baits = [bait];
        Window.Open(_spot);
        Assert.True(Window.is_shown);
    }

    /// <summary>The float runs over the whole water in two seconds.</summary>
    private static void Cast(float share)
    {
        Headless.Seconds(0.2f);
        // A full share holds the key for 1.96 seconds, just short of the far end; a share of 0.2
        // holds it for 0.392.
        Hold(Key.E, 2 * share * 0.98f);
    }

    private static void Strike()
    {
        // The bite comes after a random wait. The strike follows 15 frames behind it, a quarter of
        // a second, and must still count.
        Assert.True(Headless.Until(static () => Window.state == FishingGUI.FishingState.WaitingForPulling, 20));
        Headless.Frames(Late);
        Tap(Key.E);
        Assert.Equal(FishingGUI.FishingState.Pulling, Window.state);
    }

    /// <summary>Holds the key while the fish was above the zone's middle, and says how long it took.</summary>
    private static float Fight()
    {
        // Filled with 15 times "no", so that what is seen in one frame moves the key 15 frames
        // later, and the key stays up until then.
        var seen = new Queue<bool>(Enumerable.Repeat(false, Late));
        var frames = 0;
        for (; Window.state == FishingGUI.FishingState.Pulling && frames < 60 * 60; frames++)
        {
            // The zone's position is its lower edge, so half its height is added to get the
            // middle.
            seen.Enqueue(Window.fish_tf.LocalPosition.Y > Window.fishing_rod.Node.LocalPosition.Y + (Window.fishing_rod.Height / 2f));
            if (seen.Dequeue()) Input.Hold(Key.E);
            else Input.Release(Key.E);
            Headless.Frames(1);
        }
        // The fight may end with the key down, which would otherwise carry over into the next
        // throw.
        Input.Release(Key.E);
        return frames / 60f;
    }
}
