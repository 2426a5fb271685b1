/*
 * Keeps the baits that the player carries and the index of the chosen one, where -1 is no bait.
 * RecalcAvaliableBaits rebuilds the list and drops the choice, so LoadLastBait has to come after
 * it. StepBait moves the choice, then redraws it and weighs the fish again. The last bait for each
 * fishing spot is kept in the save as two parallel lists, matched by index.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// The baits in the player's pockets. Each water remembers what was thrown into it last.
public sealed partial class FishingGUI
{
    private const int NO_BAIT = -1;

    private readonly List<Item> _avaliable_baits = [];
    private int _cur_bait_num = NO_BAIT;

    private string cur_bait => _cur_bait_num < 0 ? "" : _avaliable_baits[_cur_bait_num].id;

    public void RecalcAvaliableBaits()
    {
        _avaliable_baits.Clear();
        _avaliable_baits.AddRange(player.data.Unpack().Where(static item => item.definition is { type: ItemDefinition.ItemType.Bait }));
        _cur_bait_num = NO_BAIT;
        Log.Info($"#fishing# Recalculated avaliable baits: count={_avaliable_baits.Count} {string.Join(", ", _avaliable_baits.Select(static bait => bait.id))}");
    }

    public void LoadLastBait()
    {
        if (!CheckLastBaits()) return;
        var place = MainGame.me.save.last_bait_reservoirs.IndexOf(_fishing_spot_wgo.obj_id);
        // A remembered bait that is no longer carried gives -1 from FindIndex, which is the same
        // as NO_BAIT.
        if (place >= 0) _cur_bait_num = _avaliable_baits.FindIndex(bait => bait.id == MainGame.me.save.last_bait_baits[place]);
    }

    public void SaveLastBait()
    {
        // The answer doesn't matter here: either way both lists now exist and have equal length,
        // so the index below fits both.
        CheckLastBaits();
        var save = MainGame.me.save;
        var place = save.last_bait_reservoirs.IndexOf(_fishing_spot_wgo.obj_id);
        if (place < 0)
        {
            place = save.last_bait_reservoirs.Count;
            save.last_bait_reservoirs.Add(_fishing_spot_wgo.obj_id);
            // Keeps the two lists equally long; the bait itself is written below.
            save.last_bait_baits.Add("");
        }
        save.last_bait_baits[place] = cur_bait;
    }

    public override bool OnPressedLeft() => TurnBait(-1);
    public override bool OnPressedRight() => TurnBait(1);

    public void OnNextBait() => StepBait(1);

    public void OnPrevBait() => StepBait(-1);

    public void RedrawSelectedBait()
    {
        var bait = _cur_bait_num < 0 ? null : _avaliable_baits[_cur_bait_num];
        bait_name.Text = bait?.definition?.GetItemName() ?? NQL.L("no_bait");
        bait_decription.Text = bait?.definition?.GetItemDescription() ?? NQL.L("no_bait_descr");
        bait_cell_gui.DrawItem(bait ?? Item.empty, init_tooltip: false);          // all that it would say stands beside it
        bait_text_container?.Reposition();
        Log.Info($"#fishing# Changed bait to {bait?.id ?? "no_bate"}");
    }

    /// <summary>A lure wears; what was alive is gone.</summary>
    public void RemoveBait(Item bait)
    {
        // A lure is only worn while it has more durability than one use takes: at 0.5 with 0.2 a
        // use it drops to 0.3 and stays chosen, at 0.2 it is removed. Removal rebuilds the list,
        // so the choice falls back to no bait.
        if (_avaliable_baits.Count == 0) Log.Error($"FISHING ERROR: avaliable baits list is empty! Can not remove bait {bait.id}");
        else if (!_avaliable_baits.Contains(bait)) Log.Error($"FISHING ERROR: Can not remove bait: _avaliable_baits not contains {bait.id}");
        else if (bait.definition is { has_durability: true } lure && bait.durability > lure.durability_decrease_on_use_speed)
        {
            bait.durability -= lure.durability_decrease_on_use_speed;
            Log.Info($"#fishing# Removed {lure.durability_decrease_on_use_speed} of durability from bait {bait.id}");
        }
        else
        {
            player.data.RemoveItem(bait.id, 1);
            RecalcAvaliableBaits();
            Log.Info($"#fishing# Removed bait {bait.id} from player inventory. New bait: No_Bait");
        }
    }

    /// <summary>Left and right choose the bait; there is no focus to move.</summary>
    private bool TurnBait(int step)
    {
        if (_state == FishingState.BaitChoosing) StepBait(step);
        return true;
    }

    private void StepBait(int step)
    {
        if (_avaliable_baits.Count == 0) return;
        var choices = _avaliable_baits.Count + 1;
        // Shifts the index to 0 for no bait, wraps it and shifts it back. With two baits there are
        // three choices: a step on from 1 gives 6 % 3 - 1 = -1, a step back from -1 gives 2 % 3 -
        // 1 = 1. Adding choices keeps the remainder from going negative.
        _cur_bait_num = ((_cur_bait_num + 1 + step + choices) % choices) - 1;
        RedrawSelectedBait();
        // The bait is part of each fish's weight, so the lists and the bar would be out of date
        // without this.
        UpdateFishesWithWeights(true);
    }

    /// <summary>The two lists belong together; damaged ones begin anew.</summary>
    private static bool CheckLastBaits()
    {
        var save = MainGame.me.save;
        if (save.last_bait_reservoirs is { } waters && save.last_bait_baits is { } baits && waters.Count == baits.Count) return true;
        Log.Error("#fishing# The remembered baits are damaged");
        (save.last_bait_reservoirs, save.last_bait_baits) = ([], []);
        return false;
    }
}
