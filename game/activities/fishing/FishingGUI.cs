/*
 * Carries one attempt from Open to Leave. Open refuses without a rod, a living spot or its
 * reservoir entry, then stores the three, puts the player in place and enters BaitChoosing.
 * ChangeState moves between steps: it tells the animator, lets Begin start the step, then shows
 * the panels that belong to it. OnUpdate hands each frame to Continue while the window is on top
 * and the game runs. Hide calls Leave, which undoes what Open and TakePlace did to the player and
 * the toolbar.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// An attempt at a fish, from the choice of the bait to the catch over the head: <see cref="FishingState"/> names its steps
/// in their order. FishingGUI.States.cs begins each and leads it on, .Baits.cs and .Water.cs know what can be thrown and
/// what may bite, .Landing.cs what becomes of a catch. The animation only tells when it is done; one that doesn't come is
/// not waited for.
/// </summary>
public sealed partial class FishingGUI : BaseGUI, IStationWindow
{
    /// <summary>
    /// ChangeState sends these numbers to the player's animator as they are, so renumbering a step
    /// changes which animation is asked for.
    /// </summary>
    public enum FishingState
    {
        None = 0,
        BaitChoosing = 1,
        DistanceChoosing = 2,
        WaitingForBite = 3,
        WaitingForPulling = 4,
        Pulling = 5,
        TakingOut = 6,
    }

    private const string FISHING_STATE = "fishing_state";
    private const string FISHING_DIST = "fishing_distance";
    private const string START_FISHING_TRIGGER = "start_fishing";
    private const string START_THROWING_TRIGGER = "on_fishing_throw";
    private const string CAUGHT = "fish_caught";
    private const string PRESETS = "MiniGames/Fishing/";

    public Node bait_choosing_go = null!, distance_choosing_go = null!, pulling_go = null!;

    /// <summary>The zone on the scale, and the scale.</summary>
    public Widget fishing_rod = null!, process_back = null!;
    public FishingDistanceChoosingBarGUI distance_choosing_bar = null!;
    public ProgressBar progress_bar = null!;
    public Node fish_tf = null!;
    public Label bait_name = null!, bait_decription = null!, txt_casting_hint = null!, txt_pull_hint = null!, txt_prev_bait = null!, txt_next_bait = null!;
    public BaseItemCellGUI bait_cell_gui = null!;
    public UITableOrGrid? bait_text_container;
    public int pull_pos_x_left = -90, pull_pos_x_right = 90;

    /// <summary>
    /// TakePlace sets is_to_right from the spot, and the distance bar reads it to mirror itself.
    /// Leave reads is_success_fishing to decide whether a fish is still owed.
    /// </summary>
    [Runtime] public bool taking_out_animation_finished, can_take_out, is_success_fishing, is_to_right;

    private FishingState _state;
    private WorldGameObject _fishing_spot_wgo = null!;
    private Item _equipped_fishing_rod = null!;
    private FishingLine? _line;

    public FishingState state => _state;
    public ReservoirsDefinition? reservoir_data { get; private set; }

    private static WorldGameObject player => MainGame.me.player;
    private static CustomNetworkAnimatorSync _player_animator => player.components.animator;

    /// <summary>Who comes without a rod is told so, and nothing opens.</summary>
    public void Open(WorldGameObject? fishing_spot)
    {
        // The checks stand before anything is changed, so a refusal leaves the player, the toolbar
        // and the window as they were.
        if (player.GetEquippedItem(ItemDefinition.EquipmentType.FishingRod) is not { } rod)
        {
            Log.Warning("No fishing rod!");
            player.Say("no_fishing_rod");
            return;
        }
        if (fishing_spot.Alive() is not { } spot)
        {
            Log.Error("Fishing spot is null!");
            return;
        }
        if (GameBalance.me.GetData<ReservoirsDefinition>(spot.obj_id) is not { } reservoir) return;
        (_equipped_fishing_rod, _fishing_spot_wgo, reservoir_data) = (rod, spot, reservoir);
        // The window is used again for each attempt. A success left from the last one would make
        // Leave land a fish when this one is broken off in TakingOut.
        is_success_fishing = _landed = _got_away = false;
        RecalcAvaliableBaits();
        LoadLastBait();
        Open(play_open_sound: false);
        GUIElements.me.hud.Open();                      // his strength and the hour still matter
        GUIElements.me.hud.ToolbarSetEnabled(false);
        // Has to come before the next line, which reads is_to_right, and before ChangeState,
        // because it sets the animator's step to 0 and would wipe out the 1 of BaitChoosing.
        TakePlace(spot);
        // With the default values the panel stands at x = 90 for a throw to the right and at -90
        // for one to the left; its height is kept.
        pulling_go.LocalPosition = new(is_to_right ? pull_pos_x_right : pull_pos_x_left, pulling_go.LocalPosition.Y);
        RedrawSelectedBait();
        ChangeState(FishingState.BaitChoosing);
        txt_prev_bait.Text = GameKeyTip.GetIcon(for_gamepad ? GameKey.PrevTab : GameKey.Left).Trim();
        txt_next_bait.Text = GameKeyTip.GetIcon(for_gamepad ? GameKey.NextTab : GameKey.Right).Trim();
        txt_pull_hint.Text = GameKeyTip.GetIcon(GameKey.MiniGameAction).Trim();
        if (!SnorvInput.touch_controls_active) button_tips?.Print(GameKeyTip.Back(gamepad_only: false));
    }

    public override void Hide(bool play_hide_sound = true)
    {
        // Leave runs only for an open window and before the base closes it, so hiding a closed one
        // doesn't touch the player. The sound argument is not passed on: this window closes
        // silently.
        if (is_shown) Leave();
        base.Hide(play_hide_sound: false);
    }

    public override bool OnPressedBack()
    {
        player.DrawFishingPullBubble("");
        OnClosePressed();
        return true;
    }

    public void ChangeState(FishingState target_state)
    {
        Log.Info($"#fishing# Changing state: {_state} -> {target_state}");
        Journal.Mark("fishing", target_state.ToString());
        // Set before Begin, so that a further change made from within Begin is not overwritten by
        // this one.
        _state = target_state;
        _player_animator.SetInteger(FISHING_STATE, (int)target_state);
        MainGame.me.player_char?.RedrawCurrentInteractiveHint();
        Begin(target_state);
        // From here on _state is read and not target_state: if Begin has already led on to another
        // step, the panels follow that one, and if it ended the attempt, they are left alone.
        if (_state == FishingState.None) return;
        // The water stays in view during the choice of the bait too, so the player can compare who
        // bites where before he settles.
        distance_choosing_go.SetActive(_state is FishingState.BaitChoosing or FishingState.DistanceChoosing);
        pulling_go.SetActive(_state == FishingState.Pulling);
        bait_choosing_go.SetActive(_state == FishingState.BaitChoosing);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (is_shown_and_top && !MainGame.paused) Continue();
    }

    /// <summary>The spot says to which side he throws.</summary>
    private void TakePlace(WorldGameObject spot)
    {
        // A spot without a GDPoint below it counts as left, since null is not equal to Right.
        is_to_right = spot.Node.GetBelow<GDPoint>(true)?.direction == Direction.Right;
        var character = player.components.character;
        if (character.has_overhead) character.DropOverheadItem(to_right: false);      // before he turns to the water
        character.control_enabled = false;
        character.LookAt(is_to_right ? Direction.Right : Direction.Left);
        character.SetAnimationState(CharAnimState.Fishing);
        _player_animator.SetTrigger(START_FISHING_TRIGGER);
        // The animator starts from distance 0 and step 0, whatever the last attempt left there;
        // Open then sends the first real step.
        _player_animator.SetFloat(FISHING_DIST, 0);
        _player_animator.SetInteger(FISHING_STATE, 0);
        Log.Info($"#fishing# Started fishing on [{spot.obj_id}], rod = {_equipped_fishing_rod.id}, to the right = {is_to_right}");
    }

    private void Leave()
    {
        // Reads _state, so it must stay above the reset to None below.
        if (is_success_fishing && _state == FishingState.TakingOut) LandFish();          // whoever hurries away takes it along
        StopReelSound();
        // There is no line when he leaves before the throw, or when its template could not be
        // loaded.
        _line.Alive()?.Node.Destroy();
        HoldFish(null);
        player.components.character.SetAnimationState(CharAnimState.Idle);
        player.DrawFishingPullBubble("");
        // Set directly and not through ChangeState, so Begin is not run and the animator gets no
        // further step; the Idle state above has already ended the pose.
        _state = FishingState.None;
        GUIElements.me.hud.ToolbarSetEnabled(true);
        GS.SetPlayerEnable(true, false);
    }
}
