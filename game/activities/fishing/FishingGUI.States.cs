/*
 * Runs a fishing attempt as a state machine: Begin sets up the state just entered, Continue does
 * its work in a frame. The way leads from bait and distance through the wait for a bite and the
 * strike to the fight and the taking out. A zone without fish leads back to the bait, a missed
 * bite back to waiting. The wait picks _fish_def, _fish and _fish_preset, which the later states
 * rely on. can_take_out tells the wait that the throw is over.
 */
using Fishing;
using Hollowmere.Engine;

namespace Hollowmere;

// What each step of an attempt begins with, and what it does in each frame.
public sealed partial class FishingGUI
{
    private const float THROWING_DISTANCE_BAR_FILLING_TIME = 2;
    private const float THROWING_ENERGY_COST_MODIFICATOR = 2;
    private const string FISH_CATCH_TIME_MLTPLR = "buff_fish_catch_time_mltplr";
    private const float NO_BUFF = 0.01f;

    /// <summary>How long a missed fish is spoken of.</summary>
    private const float REGRET = 2;

    /// <summary>Longer than any animation: then it isn't coming.</summary>
    private const float PATIENCE_WITH_ANIMATIONS = 2.5f;

    /// <summary>
    /// The marker's place on the bar, from 0 to 1.
    /// </summary>
    private float _throwing_distance;
    /// <summary>
    /// The zone thrown to, from 1 to 3; lists and arrays by zone are indexed with one less.
    /// </summary>
    private int _throwing_distance_int = 1;
    private bool _throwing_dist_bar_increasing;
    private float _waiting_for_bite_delay;
    private float _waiting_for_pulling_time;
    private float _waiting_for_animation;
    private float _regrets_for;
    private float _unspent_time;

    private FishDefinition _fish_def = null!;
    private Item _fish = null!;
    private FishPreset? _fish_preset;
    private FishingRodLogic? _fishing_rod_logic;
    private FishLogic _fish_logic = null!;
    private float _screen_k;
    private bool _got_away;

    /// <summary>The throw is done: from now on it can bite, and he can strike.</summary>
    public static void DrawCanHookFishHint() => player.DrawFishingPullBubble("pull_fish");

    private void Begin(FishingState state)
    {
        // Cleared before the switch, so that a state which wants a hint can set its own.
        ShowCastingHint("");
        switch (state)
        {
            case FishingState.BaitChoosing: BeginBaitChoosing(); break;
            case FishingState.DistanceChoosing: BeginDistanceChoosing(); break;
            case FishingState.WaitingForBite: BeginWaitingForBite(); break;
            case FishingState.WaitingForPulling: BeginWaitingForPulling(); break;
            case FishingState.Pulling: BeginPulling(); break;
            case FishingState.TakingOut: BeginTakingOut(); break;
        }
    }

    private void Continue()
    {
        switch (_state)
        {
            case FishingState.BaitChoosing: ChooseBait(); break;
            case FishingState.DistanceChoosing: ChooseDistance(); break;
            case FishingState.WaitingForBite: WaitForBite(); break;
            case FishingState.WaitingForPulling: WaitForPulling(); break;
            case FishingState.Pulling: UpdatePulling(); break;
            case FishingState.TakingOut: TakeOut(); break;
        }
    }

    private void BeginBaitChoosing()
    {
        SnorvInput.WaitForRelease(GameKey.NextTab);      // on the keyboard, the key that brought him here
        UpdateFishesWithWeights(false);
        distance_choosing_bar.Init();
        ShowCastingHint("fish_casting_hint");
        player.DrawFishingPullBubble("");
    }

    /// <summary>On the keyboard the next tab has the key of the throw; there the bait is chosen as one walks.</summary>
    private void ChooseBait()
    {
        // Tested before NextTab: where both share a key, the press has to throw and not turn the
        // bait.
        if (SnorvInput.GetKeyDown(GameKey.Interaction)) ChangeState(FishingState.DistanceChoosing);
        else if (SnorvInput.GetKeyDown(GameKey.NextTab)) OnNextBait();
        else if (SnorvInput.GetKeyDown(GameKey.PrevTab)) OnPrevBait();
    }

    /// <summary>
    /// can_take_out is cleared here and not on entering the wait. After a missed bite the line is
    /// already out, so the new wait needs no second throw.
    /// </summary>
    private void BeginDistanceChoosing()
    {
        (_throwing_distance, _throwing_dist_bar_increasing, can_take_out) = (0, true, false);
        _player_animator.SetTrigger(START_THROWING_TRIGGER);
        distance_choosing_bar.SetMarkerActive(true);
        distance_choosing_bar.SetMarkerPos(0);
        ShowCastingHint("fish_casting_hint_2");
        player.DrawFishingPullBubble("");
    }

    private void ChooseDistance()
    {
        if (SnorvInput.GetKey(GameKey.Interaction))
        {
            // A full crossing of the bar takes two seconds, whatever the frame rate.
            MoveMarker(Time.Delta / THROWING_DISTANCE_BAR_FILLING_TIME);
            return;
        }
        // Cuts the bar into thirds: 0.2 gives 0, 0.5 gives 1 and 0.9 gives 2. A marker still at 0
        // would give -1, hence the clamp.
        var zone = Math.Clamp((int)MathF.Ceiling(3 * _throwing_distance) - 1, 0, 2);
        if (!reservoir_data!.dist_avaliables[zone] || fishes_with_weights[zone].Count == 0)
        {
            Log.Info($"#fishing# Can not throw to dist {zone + 1}");
            ChangeState(FishingState.BaitChoosing);
            return;
        }
        Log.Info($"#fishing# Choosed throwing distance: {zone + 1}");
        _throwing_distance_int = zone + 1;
        _player_animator.SetFloat(FISHING_DIST, _throwing_distance_int);
        ChangeState(FishingState.WaitingForBite);
    }

    /// <summary>To and fro, until he lets go.</summary>
    private void MoveMarker(float way)
    {
        _throwing_distance += _throwing_dist_bar_increasing ? way : -way;
        if (_throwing_distance is > 1 or < 0)
        {
            // Past 1 it turns back, below 0 it turns forward; the clamp then puts it on the end
            // that it overshot.
            _throwing_dist_bar_increasing = _throwing_distance < 0;
            _throwing_distance = Math.Clamp(_throwing_distance, 0, 1);
        }
        distance_choosing_bar.SetMarkerPos(_throwing_distance);
    }

    private void BeginWaitingForBite()
    {
        // The same key strikes during the wait, so a press left over from before must end first.
        SnorvInput.WaitForRelease(GameKey.MiniGameAction);
        // Entered again after each missed bite, so every new wait costs energy and draws another
        // fish.
        if (!PayForThrow())
        {
            GiveUp();
            return;
        }
        if (GetRandomFish(out _waiting_for_bite_delay) is not { } fish)
        {
            Log.Info("#fishing# Nothing to bite here.");
            GiveUp();
            player.Say("fishing_something_wrong");
            return;
        }
        player.DrawFishingPullBubble("");
        _fish_def = fish;
        _waiting_for_animation = _regrets_for = 0;
        // After a missed bite the line is still there and only comes to rest again.
        if (_line == null) _line = FishingLine.Throw(player, _fishing_spot_wgo, is_to_right, _throwing_distance_int);
        _line.Alive()?.Rest();
    }

    private bool PayForThrow()
    {
        // A cost is a negative number in the rod's data: -3 takes 6 energy. Zero, a gain or a
        // missing definition lets him throw for free.
        var energy = _equipped_fishing_rod.definition?.params_on_use.Get("energy") ?? 0;
        return energy >= 0 || player.Get<PlayerComponent>()!.TrySpendEnergy(THROWING_ENERGY_COST_MODIFICATOR * -energy);
    }

    private void GiveUp()
    {
        // Set before the window is left; WaitForPulling looks at the state to learn whether the
        // new wait has begun.
        _state = FishingState.None;
        OnPressedBack();
    }

    private void WaitForBite()
    {
        // If the animation hasn't reported the end of the throw after 2.5 seconds, it is taken as
        // over. Until then neither the strike nor the bite delay counts.
        if (!can_take_out && (_waiting_for_animation += Time.Delta) > PATIENCE_WITH_ANIMATIONS) OnThrown();
        if (!can_take_out) return;
        // Once the time for regret runs out, the hint about the missed fish gives way to the usual
        // one.
        if (_regrets_for > 0 && (_regrets_for -= Time.Delta) <= 0)
        {
            ShowCastingHint("");
            DrawCanHookFishHint();
        }
        if (SnorvInput.GetKeyDown(GameKey.MiniGameAction))
        {
            // Striking before the bite ends the attempt without a fish, and the bait is still used
            // up in BeginTakingOut.
            is_success_fishing = false;
            ChangeState(FishingState.TakingOut);
            return;
        }
        _waiting_for_bite_delay -= Time.Delta;
        if (_waiting_for_bite_delay > 0) return;
        _fish = new Item(_fish_def.item_id, 1);
        _fish_preset = Resources.Load<FishPreset>(PRESETS + _fish_def.fish_preset);
        if (_fish_preset is not null) ChangeState(FishingState.WaitingForPulling);
    }

    /// <summary>Told by the end of the throw.</summary>
    public void OnThrown()
    {
        // The animation and the timeout can both call this; only the first call during the wait
        // has an effect.
        if (_state != FishingState.WaitingForBite || can_take_out) return;
        can_take_out = true;
        DrawCanHookFishHint();
    }

    private void BeginWaitingForPulling()
    {
        SnorvInput.WaitForRelease(GameKey.MiniGameAction);
        var buff = player.GetParam(FISH_CATCH_TIME_MLTPLR);
        // The buff is a factor: 1.5 turns two seconds into three. A value within 0.01 of zero
        // counts as no buff and leaves the time as it is.
        _waiting_for_pulling_time = _fish_preset!.catch_time * (Math.Abs(buff) > NO_BUFF ? buff : 1);
        _line.Alive()?.Bite();
        player.DrawFishingPullBubble("pull_fish_now");
    }

    private void WaitForPulling()
    {
        // Looked at before the clock, so a strike in the very frame in which time runs out still
        // hooks the fish.
        if (SnorvInput.GetKeyDown(GameKey.MiniGameAction))
        {
            ChangeState(FishingState.Pulling);
            return;
        }
        _waiting_for_pulling_time -= Time.Delta;
        if (_waiting_for_pulling_time >= 0) return;
        ChangeState(FishingState.WaitingForBite);
        // The new wait may have given up at once, for want of energy or of a biting fish; then
        // there is nothing to announce.
        if (_state != FishingState.WaitingForBite) return;
        // Has to follow ChangeState, because entering the wait clears both the hint and
        // _regrets_for.
        ShowCastingHint("fish_missed");
        _regrets_for = REGRET;
    }

    private void BeginPulling()
    {
        SnorvInput.WaitForRelease(GameKey.MiniGameAction);
        _fish_logic = new(_fish_preset!);
        // One whole step in advance, so that the call to UpdatePulling below puts rod and fish in
        // place before they are first seen.
        _unspent_time = FishLogic.STEP;
        if (Resources.Load<FishingRodPreset>(PRESETS + _equipped_fishing_rod.id) is { } rod)
        {
            _fishing_rod_logic = new(rod);
            // Pixels for one unit of the fight's own scale; Lift uses it for both markers.
            _screen_k = process_back.Height / FishLogic.SCALE;
            fishing_rod.Height = (int)MathF.Round(rod.rect_size * _screen_k);
        }
        else _fishing_rod_logic = null;
        UpdatePulling();
        Sounds.PlaySound("fishing_reel_long");
        player.DrawFishingPullBubble("bump_fish");
    }

    private void UpdatePulling()
    {
        if (_fishing_rod_logic is not { } rod) return;
        // The fight advances in fixed steps, so its course doesn't hang on the frame rate. Were a
        // step 0.02 seconds, a frame of 0.05 would run two and carry 0.01 over.
        for (_unspent_time += Time.Delta; _unspent_time >= FishLogic.STEP; _unspent_time -= FishLogic.STEP)
        {
            var pos = rod.CalculateRodPos();
            var result = _fish_logic.CalculateFishPos(pos, rod.rect_size);
            progress_bar.Value = result.progress;
            Lift(fishing_rod.Node, pos);
            Lift(fish_tf, result.fish_pos);
            if (!result.fail && !result.success) continue;
            (is_success_fishing, _got_away) = (result.success, result.fail);
            // Steps still owed are dropped, as the fight is decided.
            ChangeState(FishingState.TakingOut);
            return;
        }
        _line.Alive()?.Pull(progress_bar.Value);
    }

    private void Lift(Node marker, float height) => marker.LocalPosition = new(marker.LocalPosition.X, MathF.Round(height * _screen_k));

    private void BeginTakingOut()
    {
        StopReelSound();
        player.DrawFishingPullBubble("");
        (taking_out_animation_finished, _waiting_for_animation) = (false, 0);
        if (_cur_bait_num >= 0)
        {
            // Saved before the removal, which may reset the choice to no bait. The bait is spent
            // whether or not a fish was caught.
            SaveLastBait();
            RemoveBait(_avaliable_baits[_cur_bait_num]);
        }
        _player_animator.SetBool(CAUGHT, is_success_fishing);
        HoldFish(is_success_fishing ? _fish : null);
        if (is_success_fishing) Sounds.PlaySound("splash");
        _line.Alive()?.Node.Destroy();
    }

    private void TakeOut()
    {
        // Waits for EndOfAnimEvent to set the flag, but for 2.5 seconds at most, so a lost
        // animation can't hold the window open.
        if (!taking_out_animation_finished && (_waiting_for_animation += Time.Delta) < PATIENCE_WITH_ANIMATIONS) return;
        OnPressedBack();
        player.components.interaction.UpdateNearestHint();
        if (_got_away) player.Say("fish_lost");
    }

    /// <summary>Over the keeper's head, with the key that it speaks of.</summary>
    private void ShowCastingHint(string text)
    {
        txt_casting_hint.Node.Parent!.SetActive(text != "");
        txt_casting_hint.Text = text == "" ? "" : NQL.L(text, GameKeyTip.GetIcon(GameKey.Interaction).Trim());
    }

    /// <summary>
    /// Null takes the fish and its shadow out of the keeper's hands again.
    /// </summary>
    private static void HoldFish(Item? fish)
    {
        if (player.Get<PlayerComponent>() is not { } keeper) return;
        if (keeper.fish != null) keeper.fish.Sprite = fish is null ? null : EasySpritesCollection.GetSprite(fish.GetIcon());
        if (keeper.fishadow != null) keeper.fishadow.Sprite = fish is null ? null : EasySpritesCollection.GetSprite("fish_shadow");
    }
}
