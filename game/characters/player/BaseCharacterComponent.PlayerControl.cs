using System.Numerics;

namespace Hollowmere;

// What the player's keys make his character do. Each key is asked in turn, and the first that finds something to do
// ends the frame; with none of them he walks.
public partial class BaseCharacterComponent
{
    private void UpdatePlayer()
    {
        if (PlayerControlIsDisabled())
        {
            if (movement_state != MovementState.None || movement_dir != Vector2.Zero) StopMovement();
            movement_dir = Vector2.Zero;
            if (Borrowed.is_control_taken && OpenWindows.none) IWindows.me?.OpenMenuByKey();      // whoever only watches may want to leave
            return;
        }
        if (IWindows.me?.OpenByKey() == true) return;
        ProcessToolbar();
        if (ProcessDash()) return;
        if (ProcessAttack() || ProcessWork()) return;
        RefindDocks();
        if (IWindows.me is not { is_loading: true } && ProcessInteraction()) return;
        var direction = SnorvInput.GetDirection();
        ProcessDirection(direction);
        PushPast(direction);
        ProcessMovement(RoundCorners(direction));
    }

    private bool PlayerControlIsDisabled() =>
        !control_enabled || !OpenWindows.none || !can_be_locally_controlled || MainGame.me.build_mode_logics.IsBuilding();

    private void ProcessToolbar()
    {
        for (var i = 0; i < SnorvInput.toolbar_keys.Length; i++)
        {
            var key = SnorvInput.toolbar_keys[i];
            if (!SnorvInput.GetKeyDown(key)) continue;
            UseItemFromToolbar(i);
            SnorvInput.ClearKeyDown(key);
            return;
        }
    }

    public void UseItemFromToolbar(int index)
    {
        if (wgo.GetItemById(MainGame.me.save.GetEquippedItem(index)) is not { } item) return;
        if (item.GetGrayedCooldownPercent() == 0) wgo.UseItemFromInventory(item);
        else if (!Conversation.has_a_line) wgo.Say("too_soon_bubble");
    }

    private bool ProcessInteraction()
    {
        var interaction = components.interaction;
        if (!SnorvInput.GetKey(GameKey.Interaction)) interaction.StopInteraction();
        if (PlayerControlIsDisabled() || !SnorvInput.GetKeyDown(GameKey.Interaction)) return false;
        if (is_listening || Conversation.was_just_hurried) return false;
        if (TryLift()) return true;
        if (interaction.nearest is { } teller && Conversation.IsTelling(teller)) return false;           // nobody cuts him short
        if (has_overhead && !interaction.nearest_wants_key) DropOverheadItem(false);
        else if (interaction.Interact(true))
        {
            CheckPossibleStopWalking();
            return true;
        }
        else interaction.ThinkOfWhatWaits();
        return false;
    }

    /// <summary>
    /// The key goes on with his talk, and no hint says anything else: before whom he talks with also in a pause, and farther off
    /// while somebody speaks, unless he has walked on to what wants the key.
    /// </summary>
    internal bool is_listening =>
        components.interaction.nearest is { } other && Conversation.IsWith(other) ? Conversation.is_under_way : Conversation.has_a_line && !components.interaction.nearest_wants_key;

    /// <summary>Lifts the big thing that lies before him.</summary>
    private bool TryLift()
    {
        if (DropResGameObject.currently_higlighted_obj is not { } drop || !drop.CanPickupWithInteraction(this)) return false;
        WorldMap.OnDropItemRemoved(drop.res);
        SetOverheadItem(new Item(drop.res) { sub_name = drop.res.sub_name });
        drop.is_collected = true;
        drop.DestroyLinkedHint();
        DropsList.me.SetHighlighted(null);
        var direction = SnorvInput.GetDirection();
        ProcessDirection(direction);
        ProcessMovement(direction);
        return true;
    }

    /// <summary>Something else than walking has begun.</summary>
    private void CheckPossibleStopWalking()
    {
        movement_dir = Vector2.Zero;
        if (anim_state == CharAnimState.Walking) SetAnimationState(CharAnimState.Idle);
    }
}
