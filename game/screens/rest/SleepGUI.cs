using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The player sleeps until health and strength are back. Waking up saves the game, with everything that the waking itself
/// has set off.
/// </summary>
public sealed class SleepGUI : RestGUI
{
    private const string BED_TAG = "hero_bed";

    public Picture? bed_sprite;
    public Node? bed_frame;
    public Animator? keeper;
    public Node? head;

    /// <summary>Its window shows the moon or the day.</summary>
    public Picture? corner;

    private Action? _on_wake_up;
    private Action? _on_after_save;

    /// <summary>Nothing is seen of this night, and nobody ends it early.</summary>
    private bool _is_unseen;

    /// <summary>In days. Whoever lies down by night sleeps until then, however little he needs it; 0 by day.</summary>
    private float _morning;

    protected override bool is_seen => !_is_unseen;
    protected override float energy_k => 0.75f;
    protected override float hp_k => 0.5f;

    public void Open(Action? on_appeared, Action? on_wake_up, Action? on_doesnt_need_sleep, Action? on_after_save, bool even_rested = false, bool unseen = false)
    {
        if (is_shown) return;
        var (player, save) = (MainGame.me.player, MainGame.me.save);
        if (!even_rested && IsFull(player.energy, save.max_energy) && IsFull(player.sanity, save.max_sanity))
        {
            on_doesnt_need_sleep?.Invoke();
            return;
        }
        (_on_wake_up, _on_after_save, _is_unseen) = (on_wake_up, on_after_save, unseen);
        _morning = even_rested || TimeOfDay.is_night ? TimeOfDay.GetNextMorning() : 0;
        ShowBed();
        LieDown(on_appeared);
    }

    public void WakeUp() => GetUp();

    /// <summary>The story has its hours in the evening. Nothing else wakes somebody who is tired.</summary>
    protected override bool GetsUpFor(QuestDefinition errand) => errand.is_story && TimeOfDay.GetTimeK() > 0.5f && base.GetsUpFor(errand);

    protected override void OnUpdate()
    {
        base.OnUpdate();
        ShowHour();
    }

    protected override void OnRested()
    {
        if (MainGame.game_time >= _morning) WakeUp();
    }

    protected override void OnGotUp()
    {
        MainGame.me.save.quests.CheckKeyQuests("wake_up");          // before the save, or it would not know what came of it
        PlatformSpecific.SaveGame(MainGame.me.save_slot, MainGame.me.save, OnSaved);
    }

    private void ShowBed()
    {
        var picture = WorldMap.GetWorldGameObjectByCustomTag(BED_TAG, true).Alive()?.Node.GetBelow<SpriteView>(true)?.Sprite;
        bed_frame.Alive()?.SetActive(picture != null);
        if (bed_sprite != null && picture != null) bed_sprite.Sprite = picture;
        keeper.Alive()?.SetBool("lent_blanket", MainGame.me.player.GetParam("sleep_k_add") > 0);
    }

    /// <summary>It may grow dark, or light, while he sleeps.</summary>
    private void ShowHour()
    {
        if (corner != null) corner.Sprite = Sprites.Get(TimeOfDay.is_night ? "bedtime_corner" : "bedtime_corner_day");
    }

    /// <summary>When the game could not be saved, the player has been told so, and wakes all the same.</summary>
    private void OnSaved(SaveSlotData? slot)
    {
        if (slot != null)
        {
            MainGame.me.save_slot = slot;
            Log.Info("Autosave: done");
            GUIElements.me.game_saved.Display();
            _on_after_save?.Invoke();
        }
        else GUIElements.me.hud.Open();
        FadeAway(_on_wake_up);
    }
}
