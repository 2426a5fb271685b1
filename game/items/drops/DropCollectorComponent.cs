using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Lets the player gather what lies near him, and takes what arrives.</summary>
public sealed class DropCollectorComponent : WorldGameObjectComponent
{
    private const int FRAMES_BETWEEN_LOOKS = 4;

    public override void StartComponent()
    {
        _update_every_frame = FRAMES_BETWEEN_LOOKS;
        base.StartComponent();
    }

    public override bool HasUpdate() => true;

    public override void UpdateComponent(float delta_time)
    {
        if (!DelayedUpdate(delta_time)) DropsList.me.CheckDrops(wgo);
    }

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
}
