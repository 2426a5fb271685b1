using Hollowmere.Engine;

namespace Hollowmere;

// Taking down. Pegs and string are gone at once; what was built has to be taken apart by hand.
public sealed partial class BuildModeLogics
{
    public void EnterRemoveMode() => StartPointing(Mode.Removing);

    private void UpdateWhileRemoving()
    {
        if (WasCancelPressed())
        {
            SnorvInput.ClearKeyDown(GameKey.Back);
            StopPointing();
            CancelCurrentMode();
            return;
        }
        var is_chosen = WasConfirmPressed();        // a phone's button tells it once
        var target = FindPointed(is_chosen);
        if (is_chosen) DoRemove(target);
        window.RedrawRemoving(_why_not_pointed, target.Alive()?.is_removing == true, target != null);
    }

    private void DoRemove(WorldGameObject? target)
    {
        if (target is null)
        {
            Log.Info("No object under cursor");
            window.Refuse();
            return;
        }
        target.CancelCanBeRemoved();
        target.MarkForRemoval();
        Sounds.PlaySound("hammer");
        if (target != null && !target.is_removed) target.MarkObjectAsCanBeRemoved(_lit_group!);
        _pointed_place = null;
        RefreshPlace();
    }

    private static bool CanBeRemoved(WorldGameObject wgo) => wgo is { is_removed: false } && wgo != last_build_desk && wgo.CanBeTakenDown();
}
