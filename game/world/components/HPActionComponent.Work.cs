/*
 * Lets a player wear an object down with the equipped tool and shows what work is possible.
 * DoAction checks the tool and the craft, takes the energy, wears the tool and only then lowers
 * the hit points; UpdateComponent in the other part notices zero and starts the object's end.
 * RefreshComponentBubbleData supplies the bar and the key hint, and a broken tool leads to an
 * offer of a spare.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// Work with a tool: it costs energy, wears the tool, and wears the object down.
public sealed partial class HPActionComponent
{
    private const string ENERGY = "energy";

    /// <summary>True for the step that brings the object to its end.</summary>
    public override bool DoAction(WorldGameObject player_wgo, float delta_time, bool for_gratitude_points)
    {
        if (player_wgo.GetEquippedTool() is not { definition: { } kind } tool) return false;
        if (!wgo.obj_def!.tool_actions.GetToolK(kind.type, out var factor)) return false;
        // What is being made here is worked at through the craft.
        if (components.craft is { enabled: true, is_crafting: true, current_craft.is_auto: false }) return false;
        // Energy goes first, so a step in which the tool breaks has cost energy but takes no hit
        // points.
        if (!CanSpendPlayerEnergy(player_wgo, delta_time, true)) return false;
        wgo.OnWorkAction();
        if (kind.durability_decrease_on_use && WearTool(player_wgo, tool, kind.durability_decrease_on_use_speed * delta_time)) return false;
        wgo.hp -= factor * kind.efficiency * delta_time;
        // The flag stays set until UpdateComponent sees the zero, so an object that was already
        // dead doesn't report its end again after that.
        return wgo.hp <= 0 && _hp_was_positive;
    }

    public bool CanSpendPlayerEnergy(WorldGameObject player_wgo, float delta_time, bool really_spend_energy)
    {
        if (player_wgo.GetEquippedTool() is not { definition: { } tool }) return false;
        // Costs are stored as negative effects: an energy of -2 gives a need of 2.
        var need = -tool.params_on_use.Get(ENERGY);
        if (need <= 0) return true;
        // The hand pays by time, other tools by the call: with a need of 2 and a delta_time of
        // 0.5, the hand pays 1 and another tool 2, before any factor from the expression.
        if (tool.type == ItemDefinition.ItemType.Hand) need *= delta_time;
        if (tool.tool_energy_k.has_expression) need *= tool.tool_energy_k.EvaluateFloat(wgo, player_wgo);
        if (player_wgo.energy < need)
        {
            Log.Info($"player energy = {player_wgo.energy}, need = {need}");
            return false;
        }
        // A caller that passes false only learns whether the energy would suffice; nothing is
        // taken.
        if (!really_spend_energy) return true;
        if (MainGame.me.player_component is { } player && !player.TrySpendEnergy(need))
        {
            Log.Error("Impossable error. Energy check was OK, but TrySpendEnergy returned false");
            return false;
        }
        // Energy is one of the types by now, since the need was above zero, so a second type means
        // there are other effects.
        if (tool.params_on_use.Types.Count > 1) TakeOtherEffects(player_wgo, tool.params_on_use);
        return true;
    }

    public override void UnprepareForInteraction()
    {
        MainGame.me.player_char?.ForgetWorkAt(wgo);
    }

    public override void RefreshComponentBubbleData(bool show_interaction_buttons)
    {
        // A visible or queued craft speaks for the object, so no work hint is given here.
        if (components.craft is { enabled: true } craft && ((craft.is_crafting && craft.current_craft is not { hidden: true }) || !craft.IsCraftQueueEmpty())) return;
        var shows_bar = show_interaction_buttons && HasHPInDefinition();
        wgo.SetBubbleWidgetData(shows_bar ? new BubbleWidgetProgressData(GetHPProgress) : null, BubbleWidgetData.WidgetID.HPProgress);
        if (!show_interaction_buttons || wgo.player_cant_work || wgo.obj_def!.tool_actions.no_actions || !wgo.CanProcessWork()) return;
        // The first tool stands for the whole list in the hint, and a sword gets no hint at all.
        var tool = wgo.obj_def.tool_actions.action_tools[0];
        if (tool == ItemDefinition.ItemType.Sword) return;
        MainGame.me.player_char.wgo_hilighted_for_work = wgo;
        wgo.SetBubbleWidgetData(GameKeyTip.Get(GameKey.Work, WorkHint(tool)), BubbleWidgetData.WidgetID.Work);
    }

    /// <summary>
    /// Locked work shows the lock alone. Otherwise Hand gives "(hand)", then the translated
    /// work_hint if there is one, with "(not_equipped)" in front when the player doesn't have that
    /// tool equipped.
    /// </summary>
    private string WorkHint(ItemDefinition.ItemType tool)
    {
        if (!MainGame.me.save.IsWorkAvailible(wgo.obj_def!)) return "(tech_locked)";
        var hint = $"({tool.ToString().ToLowerInvariant()})";
        if (wgo.obj_def!.work_hint != "") hint += $" {NQL.L(wgo.obj_def.work_hint)}";
        return MainGame.me.player.GetEquippedTool(tool) is null ? "(not_equipped)" + hint : hint;
    }

    /// <summary>True when the tool has broken.</summary>
    public static bool WearTool(WorldGameObject player_wgo, Item tool, float loss)
    {
        tool.durability -= loss;
        if (tool.durability_state != Item.DurabilityState.Broken) return false;
        MainGame.me.OnEquippedToolBroken(tool);
        player_wgo.components.interaction.UpdateNearestHint();
        player_wgo.components.tool.TryStop();
        Sounds.PlaySound("break");
        TellOfBreaking(player_wgo, tool);
        return true;
    }

    /// <summary>Whoever breaks his sword in a fight has no time to look for the next one.</summary>
    private static void TellOfBreaking(WorldGameObject player_wgo, Item tool)
    {
        // Without windows nothing is shown and the game isn't paused.
        if (IWindows.me is not { } windows) return;
        var text = NQL.L("tool_broken_txt", tool.GetItemName());
        if (player_wgo.FindSpare(tool.definition!.equipment_type) is not { } spare)
        {
            windows.Tell(text);
            return;
        }
        // The game stands still while the question is open; the closed callback lets it run again.
        MainGame.SetPausedMode(true);
        windows.Ask($"{text}\n\n{NQL.L("take_spare", spare.GetItemName())}", () => player_wgo.EquipItem(spare), closed: static () => MainGame.SetPausedMode(false));
    }

    private static void TakeOtherEffects(WorldGameObject player_wgo, GameRes params_on_use)
    {
        var others = new GameRes(params_on_use);
        // The energy has already been spent by TrySpendEnergy, so it is zeroed in the new set and
        // only the rest reaches the player.
        others.Set(ENERGY, 0);
        if (others.IsEmpty()) return;
        player_wgo.AddToParams(others);
        EffectBubblesManager.ShowStacked(player_wgo, others);
    }
}
