using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// What a craft gives, and where it goes.
public sealed partial class CraftComponent
{
    private const float STAR = 0.01f;
    private const string SEED_STARS = "seed_stars";
    private const float SLIP_TIME = 3;

    private static readonly Vector3 _above_hint = new(0, SnorvConsts.GRID_SIZE, 0);

    /// <summary>A station that works alone and is a store itself keeps its products until somebody takes them.</summary>
    private bool IsStore(CraftDefinition craft) => craft.is_auto && wgo.obj_def is { open_in_multiinventory: true };

    private bool IsMadeByOthers(CraftDefinition craft) => wgo.is_current_craft_gratitude || IsMadeByWorker(craft);

    private bool IsMadeByWorker(CraftDefinition craft) =>
        !wgo.is_current_craft_gratitude && !craft.is_auto && wgo.has_linked_worker && other_obj is not { is_player: true };

    private List<Item> RollProducts(CraftDefinition craft)
    {
        var subject = craft.IsBodyPartExtractionCraft() ? current_item : null;
        var products = ResModificator.ProcessItemsListBeforeDrop(craft.output, wgo, IsMadeByOthers(craft) ? MainGame.me.player : other_obj, subject);
        if (_multiquality_craft_result is { } promise) GiveStars(products, DrawQuality(promise));
        products.RemoveAll(static item => item.IsEmpty());
        return products;
    }

    /// <summary>The best star is tried first.</summary>
    private static int DrawQuality(CraftDefinition.MultiqualityCraftResult promise) =>
        promise.qp_3 > Chance.Draw ? 3 : promise.qp_2 > Chance.Draw ? 2 : 1;

    /// <summary>"carrot" becomes "carrot:2".</summary>
    private static void GiveStars(List<Item> products, int stars)
    {
        foreach (var product in products)
        {
            if (product.is_tech_point || product.definition is not null) continue;
            var ids = GameBalance.me.GetItemsOfBaseName(product.id);
            if (ids.Count > 0) product.SetItemID(ids.Find(id => GameBalance.me.GetData<ItemDefinition>(id)!.quality.EqualsTo(stars, STAR)) ?? ids[0]);
        }
    }

    /// <summary>What follows by itself has no ingredients: the bed remembers how good its seed was.</summary>
    private void KeepStars(List<Item> seeds)
    {
        if (seeds.Find(static seed => seed.definition is { quality_type: ItemDefinition.QualityType.Stars }) is { } starred) wgo.SetParam(SEED_STARS, starred.definition!.quality);
    }

    /// <summary>A guest remembers each cut, so a heart that is put back teaches nothing the second time.</summary>
    private void TeachOnce(CraftDefinition cut, List<Item> products)
    {
        if (wgo.GetBodyFromInventory() is not { } guest) return;
        if (guest.GetParam(cut.id) > 0) products.RemoveAll(static product => product.is_tech_point);
        guest.SetParam(cut.id, 1);
    }

    /// <summary>What a cut leaves in a guest is a slip, and the keeper should know before he buries it.</summary>
    private void LeaveInside(CraftDefinition craft, Item contents)
    {
        var left = ResModificator.ProcessItemsListBeforeDrop(craft.item_output, wgo, MainGame.me.player);
        if (craft.IsBodyPartExtractionCraft() && left is [var slip, ..])
            EffectBubblesManager.ShowImmediately(wgo.bubble_pos + _above_hint, $"{slip.GetItemName()} +(rskull)", EffectBubblesManager.BubbleColor.White, true, SLIP_TIME);
        contents.AddNotFoldedItemsWithoutCheck(left);
    }

    /// <summary>What lay in the station comes out as it was, not as a new one of its kind.</summary>
    private static void TakeReal(List<Item> products, List<Item> from_station)
    {
        foreach (var item in from_station)
        {
            var place = products.FindIndex(product => product.id == item.id && product.value == item.value);
            if (place >= 0) products[place] = item;
        }
    }

    /// <summary>Full chests hold a worker. What the souls, the station itself or the keeper make is dropped then; only a store rests, until some of its products are taken.</summary>
    private bool HasRoomFor(CraftDefinition craft, List<Item> products)
    {
        var things = products.FindAll(static item => !item.is_tech_point);
        if (things.Count == 0) return true;
        if (RestsWhenFull(craft)) return wgo.data.CanAddItems(things, include_bags: false);
        return !IsMadeByWorker(craft) || wgo.CanPutToAllPossibleInventories(things, out _);
    }

    /// <summary>A well stands full for days: that is seen without making its water anew for every look.</summary>
    private bool IsStillFull(CraftDefinition craft) =>
        craft.output is [{ is_tech_point: false }] && RestsWhenFull(craft) && !wgo.data.CanAddItems(craft.output, include_bags: false);

    /// <summary>Without products inside there would be nothing to take, and no end of the rest.</summary>
    private bool RestsWhenFull(CraftDefinition craft) => IsStore(craft) && !IsMadeByOthers(craft) && HasProductsInside();

    private void Deliver(CraftDefinition craft, List<Item> products)
    {
        var points = products.FindAll(static item => item.is_tech_point);
        var things = products.FindAll(static item => !item.is_tech_point);
        if (IsMadeByOthers(craft))
        {
            if (!wgo.is_current_craft_gratitude) points.Clear();               // nobody learns from the work of the dead
            wgo.PutToAllPossibleInventories(things, out things);
        }
        else if (!craft.is_auto && other_obj is { is_player: false } maker) things.RemoveAll(maker.AddToInventory);
        else if (craft is not ObjectCraftDefinition) PutWhereTheyBelong(craft, things);           // what a kitchen is made of is nothing to serve
        wgo.DropItems([.. things, .. points]);
    }

    /// <summary>What found no place stays in the list.</summary>
    private void PutWhereTheyBelong(CraftDefinition craft, List<Item> things)
    {
        if (wgo.obj_def is { products_go_to_tag: not "" } station) PutInto(station.products_go_to_tag, things);
        else if (wgo.obj_def is { products_go_to: not "" }) wgo.PutToAllPossibleInventories(things, out _);
        else if (IsStore(craft)) things.RemoveAll(item => wgo.data.AddItem(item));
    }

    private static void PutInto(string custom_tag, List<Item> things)
    {
        if (WorldMap.GetWorldGameObjectByCustomTag(custom_tag) is { } store) things.RemoveAll(store.AddToInventory);
    }

    /// <summary>Gives a thing back to whom it came from.</summary>
    private void Return(Item item, bool to_player)
    {
        to_player |= item.GetParamInt(Item.TAKEN_FROM_PLAYER_INV) == 1;
        item.SetParam(Item.TAKEN_FROM_PLAYER_INV, 0);
        item.RemoveZeroParams();
        if (to_player)
        {
            wgo.DropItem(item, Direction.ToPlayer);
            return;
        }
        wgo.PutToAllPossibleInventories([item], out var left);
        wgo.DropItems(left);
    }
}
