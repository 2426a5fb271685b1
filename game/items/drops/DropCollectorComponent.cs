using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Lets the player gather what lies near him, and takes what arrives.</summary>
public sealed class DropCollectorComponent : WorldGameObjectComponent
{
    private const int FRAMES_BETWEEN_LOOKS = 4;
    private const float SECONDS_OF_SILENCE = 15;
    private const float UNDERFOOT_SQR = 0.4f * 0.4f;
    private const float HANDED_OVER_SQR = 3 * 3;

    /// <summary>He was asked just now and has no room for it.</summary>
    private static readonly Predicate<DropResGameObject> _is_left_lying = static drop =>
        drop is { has_target: false, is_collected: false, is_big: false, collect_delay: <= 0, dist_sqr_to_player: < UNDERFOOT_SQR };

    private double _next_sigh;
    private string _gift = "";

    public override void StartComponent()
    {
        _update_every_frame = FRAMES_BETWEEN_LOOKS;
        base.StartComponent();
    }

    public override bool HasUpdate() => true;

    public override void UpdateComponent(float delta_time)
    {
        if (DelayedUpdate(delta_time)) return;
        DropsList.me.CheckDrops(wgo);
        if (wgo.is_player && (MissesGift() || DropsList.me.drops.Exists(_is_left_lying))) Sigh();
    }

    /// <summary>Somebody hands him this. It may fall behind a table, where he wouldn't see that it lies there.</summary>
    public void Expect(string gift) => _gift = gift;

    /// <summary>Something touches the collector.</summary>
    public void OnTouched(Collider other)
    {
        if (other.Get<DropResGameObject>() is { } drop) CheckDrop(drop);
    }

    /// <summary>Takes the whole drop, or as much of it as fits.</summary>
    public void CheckDrop(DropResGameObject drop)
    {
        if (drop.is_collected || drop.collect_delay > 0) return;
        var count = wgo.CanCollectDrop(drop);
        if (count <= 0) drop.UnsuccessfullPickup(wgo);
        else if (count >= drop.res.value) drop.CollectDrop(wgo);
        else if (wgo.data.AddItem(new Item(drop.res) { value = count }))
        {
            drop.res.value -= count;
            drop.RedrawStackCounter();
        }
    }

    private bool MissesGift()
    {
        if (_gift == "") return false;
        var drop = DropsList.me.drops.Find(drop => drop is { is_collected: false, dist_sqr_to_player: < HANDED_OVER_SQR } && drop.res.id == _gift);
        if (drop is null) _gift = "";
        return drop is { collect_delay: <= 0 } && wgo.CanCollectDrop(drop) <= 0;
    }

    /// <summary>Else the player would wonder why things stay where they are.</summary>
    private void Sigh()
    {
        if (Time.Now < _next_sigh || !wgo.components.character.control_enabled || Conversation.has_a_line || !OpenWindows.none) return;
        _next_sigh = Time.Now + SECONDS_OF_SILENCE;
        _gift = "";
        wgo.Say("no_room_bubble");
    }
}
