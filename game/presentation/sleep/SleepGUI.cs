/*
 * Runs one sleep from the panel's fade-in to its fade-out after the save. Open either turns the
 * player away as rested or starts the fade, and FallAsleep takes over when that ends and speeds up
 * the clock. OnUpdate then restores energy and hp until both are full or the interaction key is
 * pressed. WakeUp sets the clock back and asks for a save, whose answer reaches OnSaved, which
 * fades the panel out. The stages keep their order through _state, as WakeUp acts only while it is
 * Sleeping.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The player sleeps: the game runs ten times as fast, and strength and health come back. Waking up saves the game, with
/// everything that the waking itself has set off.
/// </summary>
public sealed class SleepGUI : BaseGUI
{
    public enum State
    {
        Sleeping = 0,
        PlayingAppearing = 1,
        PlayingDisappearing = 2,
    }

    private const float ENERGY_K = 0.75f;
    private const float HP_K = 0.5f;
    private const float FAST = 10;
    private const float FAST_FIXED_STEP = 1 / 12f;
    private const float NEARLY_FAST = 9.9f;
    private const float NEAR = 0.0001f;
    private const string BED_TAG = "hero_bed";
    private const string TIRED_BUFF = "buff_tired";

    private static readonly string[] _params = ["hp", "energy"];

    public float anim_time = 1;
    public Picture? bed_sprite;
    public Node? bed_frame;
    public Panel _panel = null!;
    public Node? _wake_up_button;

    /// <summary>
    /// Gains not yet shown in a bubble; OnUpdate adds to them and ShowGains empties them.
    /// </summary>
    private readonly GameRes _added_res = new();
    private State _state;
    private Action? _on_wake_up;
    private Action? _on_after_save;

    public void Open(Action? on_appeared, Action? on_wake_up, Action? on_doesnt_need_sleep, Action? on_after_save)
    {
        // A second call while the panel is shown is dropped whole, and none of its callbacks is
        // kept or called.
        if (is_shown) return;
        var (player, save) = (MainGame.me.player!, MainGame.me.save);
        if (IsFull(player.energy, save.max_energy) && IsFull(player.sanity, save.max_sanity))
        {
            on_doesnt_need_sleep?.Invoke();
            return;
        }
        ShowBed();
        _panel.Alpha = 0;
        Open();
        GUIElements.me.hud.Open();
        _wake_up_button.Alive()?.SetActive(false);
        button_tips?.Clear();
        // What was left below one point from an earlier sleep must not count towards the first
        // bubble of this one.
        foreach (var name in _params) _added_res.Set(name, 0);
        (_on_wake_up, _on_after_save, _state) = (on_wake_up, on_after_save, State.PlayingAppearing);
        WidgetExtensions.ChangeAlpha(_panel, 0, 1, anim_time, () => FallAsleep(on_appeared));
        player.ClearTiredness();
        BuffsLogics.RemoveBuff(TIRED_BUFF);
    }

    public void WakeUp()
    {
        // During either fade this does nothing, so pressing twice cannot start a second save.
        if (!is_shown || _state != State.Sleeping) return;
        _state = State.PlayingDisappearing;
        RestoreNormalTime();
        button_tips?.Clear();
        _wake_up_button.Alive()?.SetActive(false);
        EffectBubblesManager.RemoveAllBubbles(stacked_too: true);
        MainGame.me.save.quests.CheckKeyQuests("wake_up");          // before the save, or it would not know what came of it
        PlatformSpecific.SaveGame(MainGame.me.save_slot, MainGame.me.save, OnSaved);
    }

    public override bool OnPressedBack()
    {
        WakeUp();
        // The key counts as handled even when WakeUp ignored it, as during the fade-in.
        return true;
    }

    /// <summary>A slow motion of a scene stays as it is.</summary>
    public static void RestoreNormalTime()
    {
        if (Time.Scale >= NEARLY_FAST) Time.Scale = 1;
        if (MathF.Abs(Time.FixedStep - FAST_FIXED_STEP) < NEAR) Time.FixedStep = SnorvConsts.FIXED_DELTA_TIME;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (_state != State.Sleeping) return;
        var (player, save) = (MainGame.me.player!, MainGame.me.save);
        // With sleep_k_add at 0 and a delta of 0.1, energy grows by 0.075 and hp by 0.05; a
        // sleep_k_add of 1 doubles both.
        var rest = (1 + player.GetParam("sleep_k_add")) * Time.Delta;
        var energy = MathF.Min(player.energy + (rest * ENERGY_K), save.max_energy);
        var hp = MathF.Min(player.hp + (rest * HP_K), save.max_hp);
        // Counts the growth after the cap, so near the maximum the bubbles show no more than was
        // really gained.
        _added_res.Add("energy", energy - player.energy);
        _added_res.Add("hp", hp - player.hp);
        (player.energy, player.hp) = (energy, hp);
        if ((IsFull(energy, save.max_energy) && IsFull(hp, save.max_hp)) || SnorvInput.GetKeyDown(GameKey.Interaction)) WakeUp();
        else ShowGains(player);
    }

    protected override void OnDisable()
    {
        // While the panel still fades in, sleep has not touched the clock yet. Later, hiding the
        // panel by another way than WakeUp must not leave the game running fast.
        if (_state != State.PlayingAppearing) RestoreNormalTime();
    }

    private static bool IsFull(float value, float most) => value >= most - 0.00001f;

    private void ShowBed()
    {
        var picture = WorldMap.GetWorldGameObjectByCustomTag(BED_TAG, true).Alive()?.Node.GetBelow<SpriteView>(true)?.Sprite;
        // Without a bed in the world, or a picture on it, the frame is hidden and bed_sprite keeps
        // its old picture.
        bed_frame.Alive()?.SetActive(picture != null);
        if (bed_sprite != null && picture != null) bed_sprite!.Sprite = picture;
    }

    private void FallAsleep(Action? on_appeared)
    {
        _state = State.Sleeping;
        // The callback runs at the old speed, as the clock is changed only after it.
        on_appeared?.Invoke();
        (Time.Scale, Time.FixedStep) = (FAST, FAST_FIXED_STEP);
        _wake_up_button.Alive()?.SetActive(true);
        button_tips?.Print(new GameKeyTip(GameKey.Interaction, "wake up", gamepad_only: false));
    }

    private void ShowGains(WorldGameObject player)
    {
        foreach (var name in _params)
        {
            var gain = _added_res.Get(name);
            // Small gains wait until they make a whole point: at 0.075 a frame the bubble comes in
            // the 14th, with 1.05, and the count starts again from 0.
            if (gain < 1) continue;
            EffectBubblesManager.ShowStacked(player, new GameRes(name, gain));
            _added_res.Set(name, 0);
        }
    }

    /// <summary>When the game could not be saved, the player has been told so, and wakes all the same.</summary>
    private void OnSaved(SaveSlotData? slot)
    {
        if (slot != null)
        {
            MainGame.me.save_slot = slot;
            Log.Info("Autosave: done");
            _on_after_save?.Invoke();
        }
        // Reached with or without a saved slot; on_wake_up comes last, once the panel is hidden.
        WidgetExtensions.ChangeAlpha(_panel, 1, 0, anim_time, () =>
        {
            Hide(false);
            _on_wake_up?.Invoke();
        });
    }
}
