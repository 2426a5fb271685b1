using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The window of something that stands in the world. It closes when that is gone or has begun to work.</summary>
public abstract class StationGUI : BaseGUI, IStationWindow
{
    protected WorldGameObject? station;

    protected virtual bool can_stay_open => station != null;

    public abstract void Open(WorldGameObject its);

    /// <summary>Takes the guest off the table.</summary>
    public void DropBody()
    {
        if (GlobalCraftControlGUI.is_global_control_active || station.Alive()?.GetBodyFromInventory() is not { } body) return;
        station!.GiveItemToPlayersHands(body);
        Hide(false);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (is_shown && !can_stay_open) Hide(true);
    }
}
