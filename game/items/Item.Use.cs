using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// What happens when the player eats, drinks, reads or wields an item.
public partial class Item
{
    private const string TOTAL_COOLDOWN = "_cooldown";
    private const string ENERGY = "energy";

    /// <summary>Some item was just used.</summary>
    public static event Action? used;

    private static WorldGameObject player => MainGame.me.player;

    /// <summary>Does what the item does and returns the effects to show. Whether it is used up is the caller's to decide.</summary>
    public GameRes UseItem(WorldGameObject? wgo = null, Vector3? effect_bubble_pos = null)
    {
        if (definition is not { } kind) return new GameRes();
        if (kind.cooldown.has_expression)
        {
            if (GetGrayedCooldownPercent() != 0)
            {
                Log.Error($"Can't use item '{id}' because of cooldown");
                return new GameRes();
            }
            player.SetParam(kind.cooldown_left, RecalculateTotalCooldown());
        }
        MainGame.me.save.quests.CheckKeyQuests("use_item_" + id);
        Stats.DesignEvent("Item:Use:" + id);
        used?.Invoke();
        if (kind.on_use_snd != "") Sounds.PlaySound(kind.on_use_snd);
        player.AddToParams(kind.params_on_use);
        if (kind.drop_on_use.Count > 0) (wgo ?? player).DropItems(kind.drop_on_use.ConvertAll(static item => new Item(item)), Direction.ToPlayer);

        var effects = new GameRes(kind.params_on_use);
        var energy_before = player.energy;
        foreach (var expression in kind.on_use_expressions) expression.Evaluate(wgo, player);
        if (kind.on_use_expressions.Count > 0) effects.Add(ENERGY, player.energy - energy_before);

        var script = kind.on_use_script;
        if (wgo != null)
        {
            wgo.Redraw();
            if (effect_bubble_pos is { } place) EffectBubblesManager.ShowOverWindow(place, effects);
            else EffectBubblesManager.ShowImmediately(wgo.bubble_pos, effects);
            script = wgo.ReplaceStringParams(script);
        }
        if (script != "") GS.RunFlowScript(script);
        return effects;
    }

    /// <summary>How much of the cooldown still has to pass, from 0 to 100.</summary>
    public int GetGrayedCooldownPercent()
    {
        if (definition is not { cooldown.has_expression: true } kind) return 0;
        var left = player.GetParam(kind.cooldown_left);
        if (left <= 0) return 0;
        var total = GetParam(TOTAL_COOLDOWN);
        if (total.EqualsTo(0)) total = RecalculateTotalCooldown();
        return total == 0 ? 0 : (int)Math.Clamp(MathF.Round(left / total * 100), 0, 100);
    }

    public float RecalculateTotalCooldown()
    {
        if (definition is not { cooldown.has_expression: true } kind)
        {
            Log.Error($"ERROR: Can't recalculate cooldown for item id = {id}");
            return 0;
        }
        var total = kind.cooldown.EvaluateFloat(null, player);
        SetParam(TOTAL_COOLDOWN, total);
        return total;
    }

    /// <summary>The item changed hands in a trade.</summary>
    public void OnTraded()
    {
        foreach (var expression in definition?.on_trade_expressions ?? []) expression.Evaluate(null, player);
    }

    /// <summary>What an object gives back for this item. Nothing so far.</summary>
    public List<Item> GetCustomInsertionResult(CustomItemInsertion.InsertionType insertion_type) =>
        insertion_type == CustomItemInsertion.InsertionType.OnUse ? [] : throw new ArgumentOutOfRangeException(nameof(insertion_type));

    /// <summary>Some ids change once the player has come far enough.</summary>
    public void ReplaceItemIfNeeded()
    {
        if (definition?.item_replace is { } replacement && player.GetParamInt(replacement.player_flag) > 0) id = replacement.replace_id;
    }

    /// <summary>The craft that repairs this item, and what that costs in its present condition.</summary>
    public CraftDefinition? GetFixCraftAndPrice(out Item fix_price)
    {
        fix_price = new Item { inventory_size = 100 };
        var craft = GameBalance.me.GetFixCraftForItem(id);
        if (craft == null)
        {
            Log.Info($"Couldn't find a fix craft for item {id}");
            return null;
        }
        foreach (var need in craft.needs)
        {
            var count = (int)MathF.Ceiling((1 - durability) * need.value);
            if (count > 0) fix_price.AddItem(need.id, count);
        }
        return craft;
    }
}
