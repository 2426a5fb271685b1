/*
 * Takes an object from zero hit points to its end. DoPreZeroHPActivity goes straight on to
 * DoZeroHPActivity, or starts the dying animation and may drop the loot early. DoZeroHPActivity
 * then gives the reward, changes params and either removes the object or turns it into the
 * successor its definition names. Both steps can reach DropLoot, and _already_dropped_drop, reset
 * in the first, keeps loot from falling twice. The player leaves this path at OnPlayerDied,
 * without loot or successor.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// The last hit point is gone: a tree falls and leaves a stump, a mob dies, the player comes to elsewhere.
public partial class WorldGameObject
{
    private const string DYING_TRIGGER = "do_dying";
    private const string GLOBAL_SCRIPT = "g:";
    private const float CAMERA_LEAVING_TIME = 0.7f;

    private bool _already_dropped_drop;

    /// <summary>Called once. Who has a dying animation plays it first; its end calls <see cref="DoZeroHPActivity"/>.</summary>
    public void DoPreZeroHPActivity()
    {
        Log.Info($"Do pre zero HP activity on {Node.Name}");
        if (is_player || obj_def!.IsMob()) components.character.InterruptAttack();
        _already_dropped_drop = false;
        var is_thing = !is_player && !is_dead && obj_def!.type == ObjectDefinition.ObjType.Default;
        if (is_thing || !components.animator.ParamExists(DYING_TRIGGER))
        {
            DoZeroHPActivity();
            return;
        }
        components.animator.SetTrigger(DYING_TRIGGER);
        components.character.SetAnimationState(CharAnimState.Dying);
        is_dead = true;
        chunk.always_active = true;                    // out of sight he would never come to his end
        components.character.body?.MakeStatic();
        if (is_player || obj_def!.do_drop_after_dying_anim_finished) return;
        // With a successor the contents stay inside: this early drop uses up the one DropLoot of
        // this death, and ReplaceWithObject keeps the inventory.
        var is_replaced = obj_def.after_hp_0.GetValue(this, MainGame.me.player) != "";
        DropLoot(obj_def, with_inventory: obj_def.drop_inventory_after_remove && !is_replaced);
    }

    public void DoZeroHPActivity()
    {
        Stats.DesignEvent($"HP:ZeroHP:{obj_id}");
        if (is_player)
        {
            MainGame.me.OnPlayerDied();
            return;
        }
        // Held on to because a replacement gives the object a new obj_def, while loot, params and
        // script still come from the old one.
        var died = obj_def!;
        UnlinkWithSpawnerIfExists();
        RewardForWork();
        ChangeParamsAfterDeath(died);
        ResetDocks(shouldnt_be_used: true);
        MainGame.me.save.quests.CheckKeyQuests($"zerohp_{obj_id}");
        var successor = died.after_hp_0.GetValue(this, MainGame.me.player);
        if (successor == "") EndAfterDeath(died);
        else BecomeAfterDeath(died, successor);
    }

    /// <summary>The work at the object teaches something.</summary>
    public void RewardForWork()
    {
        if (is_player || obj_def is not { work: not "" }) return;
        if (GameBalance.me.GetDataOrNull<WorkDefinition>(obj_def.work)?.reward is not { } reward) return;
        TechPointsDrop.Drop(pos3, reward.GetInt("r"), reward.GetInt("g"), reward.GetInt("b"));
    }

    public void UnlinkWithSpawnerIfExists() => components.character.LeaveSpawner();

    private void ChangeParamsAfterDeath(ObjectDefinition died)
    {
        SetParam(died.set_param_after_hp_0);
        AddToParams(died.add_param_after_hp_0);
        // A new GameRes, so that the factor does not scale the definition's own. A change of -10
        // hp with a factor of 0.5 costs 5 hp and shows that loss; a gain shows no bubble.
        var change = new GameRes(died.add_player_param_after_hp_0);
        if (died.add_player_param_after_hp_0_k.has_expression) change *= died.add_player_param_after_hp_0_k.EvaluateFloat(this);
        if (change.IsEmpty()) return;
        MainGame.me.player.AddToParams(change);
        if (change.hp < 0) EffectBubblesManager.ShowStackedHP(MainGame.me.player, change.hp);
    }

    private void BecomeAfterDeath(ObjectDefinition died, string successor)
    {
        var old_variation = variation;
        if (Node.GetBelow<DisappearAnimation>() is { } animation)
        {
            playing_disappearing_anim = true;
            animation.StartAnimation(Become);
        }
        else Become();
        RunLastScript(died);

        // With an animation this is its callback, so the object may be gone by then. Loot falls
        // before the replacement, which would carry the contents over; params, variation and craft
        // come after it and so land on the successor.
        void Become()
        {
            if (is_removed) return;
            DropLoot(died, died.drop_inventory_after_remove);
            if (components.craft.is_crafting) components.craft.Cancel();        // no bees come back to a stump
            ReplaceWithObject(successor, show_puff: false);
            SetParam(died.set_param_after_hp_0_end);
            variation = died.save_variation ? old_variation : 0;
            RedrawVariation();
            ForceRedrawInSmartDrawer();
            playing_disappearing_anim = false;
            TryStartCraft(died.craft_after_hp_0);
        }
    }

    private void EndAfterDeath(ObjectDefinition died)
    {
        // Loot, script and params need the object still in place, so they come before DestroyMe.
        DropLoot(died, died.drop_inventory_after_remove);
        RunLastScript(died);
        SetParam(died.set_param_after_hp_0_end);
        CameraTools.RemoveFromCameraTargets(Node, CAMERA_LEAVING_TIME);
        DestroyMe();
        chunk.RescanAStar();
    }

    /// <summary>Once for each death. What lay in the object goes with it and is not dropped again.</summary>
    private void DropLoot(ObjectDefinition died, bool with_inventory)
    {
        if (_already_dropped_drop) return;
        _already_dropped_drop = true;
        var loot = ResModificator.ProcessItemsListBeforeDrop(died.drop_items, this, MainGame.me.player);
        if (with_inventory)
        {
            loot.AddRange(data.inventory.Where(item => item.IsNotEmpty()));
            // Emptied so that neither DestroyMe nor a successor finds the same items again.
            data.inventory.Clear();
        }
        if (died.drop_sound != "") Sounds.PlaySound(died.drop_sound);
        // Relies on new drops being added at the end of the list: with 4 lying before and 3 added,
        // indices 4 to 6 glint.
        var lying = DropsList.me.drops.Count;
        DropItems(loot);
        if (died.IsMob()) for (var i = lying; i < DropsList.me.drops.Count; i++) Blow.LetGlint(DropsList.me.drops[i]);
    }

    private void RunLastScript(ObjectDefinition died)
    {
        // Params are filled in before the prefix is checked. The text g:abc runs abc through GS,
        // other text is attached to this object, and empty text does nothing.
        var script = ReplaceStringParams(died.script_after_hp_0);
        if (script.StartsWith(GLOBAL_SCRIPT)) GS.RunFlowScript(script[GLOBAL_SCRIPT.Length..]);
        else if (script != "") AttachFlowScript(script);
    }
}
