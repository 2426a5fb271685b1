/*
 * Runs a grave from an empty plot to a finished monument by acting through the game's own windows
 * and tools. Dig turns a marked place into an open grave, and Bury digs if it must, fetches a body
 * through TakeGuest and fills the grave. Burn does the same for the pyre, while LayDown serves
 * graves whose custom tag begins with "row_", which the common searches leave out. Adorn and
 * Improve both end in Set, which needs the grave's window to be open. A step that can't be done
 * throws Cannot.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>His trade: graves are marked, dug, filled and adorned.</summary>
internal static class Sexton
{
    /// <summary>
    /// PLACE, OPEN and CLOSED are the obj_id of a grave when it is marked, dug and filled, so its
    /// stage is read from the id alone. HOUSEHOLD begins a custom_tag, not an id.
    /// </summary>
    private const string GUEST = "body", PLACE = "grave_place", OPEN = "grave_empty", CLOSED = "grave_ground", HOUSEHOLD = "row_", PYRE = "mf_crematorium";

    public static bool HasGuest => IsGuest(Senses.Carried) || Senses.Lying(IsGuest).Count > 0 || Senses.Find(BringsGuest).Count > 0;

    public static bool HasRoom => Senses.Find(IsOpen).Count + Senses.Find(IsMarked).Count > 0 || Builder.MayFindRoom(PLACE);

    public static void Dig()
    {
        // A place that is marked already is used before a new one is put down. The search is
        // repeated below, because the new place wasn't there for the first one.
        if (Senses.Find(IsMarked).Count == 0) Builder.Put(PLACE);
        Supplies.Have("shovel_1");
        Hands.Work(Senses.Find(IsMarked)[0]);
    }

    public static void Bury()
    {
        // Asked before any digging, so that no grave is opened for nobody.
        if (!HasGuest) throw new Cannot("nobody is there to be buried");
        if (!Senses.Find(IsOpen).Any()) Dig();
        TakeGuest();
        // Looked for again after digging and fetching, since Dig returns nothing and the grave
        // becomes open only by a change of its obj_id.
        var grave = Senses.Find(IsOpen).FirstOrDefault() ?? throw new Cannot("no grave is open");
        Hands.PutInto(grave);
        Hands.Work(grave, () => grave.obj_id == CLOSED);
    }

    /// <summary>Where no grave finds room, the pyre house still takes somebody.</summary>
    public static void Burn()
    {
        if (!HasGuest) throw new Cannot("nobody is there to be burnt");
        Builder.Have(PYRE);
        // Two pieces are enough to go on. With one left he fills up to eight, with two he fetches
        // nothing.
        if (Senses.Has("coal") < 2) Supplies.Have("coal", 8);
        var pyre = Senses.FindOne(PYRE);
        if (!pyre.components.craft.is_crafting && pyre.GetBodyFromInventory() is not null) Workshop.Order("burn_body");         // somebody waits for his coal
        Headless.Until(() => !pyre.components.craft.is_crafting, 60);
        // Must come after the order above: Workshop.Order begins with PutDown, and a guest taken
        // earlier would be laid down again.
        TakeGuest();
        Hands.PutInto(pyre);
        Workshop.Order("burn_body");
    }

    /// <summary>The bones of a household, into the place that was kept for them.</summary>
    public static void LayDown(string tag)
    {
        var row = WorldMap.GetWorldGameObjectByCustomTag(tag, true) ?? throw new Cannot($"there is no {tag}");
        // A row that is filled already counts as done, so a second call does no harm.
        if (row.obj_id == CLOSED) return;
        // "row_bell" becomes "bones_bell"; only "row_tobit" asks for a body instead of bones.
        var bones = tag == "row_tobit" ? "body_tobit" : tag.Replace(HOUSEHOLD, "bones_");
        if (row.obj_id == PLACE)
        {
            if (Senses.Carried != "") PutDown();
            Hands.Work(row);
        }
        // The row itself is asked whether the bones have arrived, and up to four tries are made.
        // Bones still in his hands from the last try aren't looked for on the ground.
        for (var attempt = 0; attempt < 4 && row.GetBodyFromInventory(true) is null; attempt++)
        {
            if (Senses.Carried != bones) Hands.Lift(Senses.Lying(id => id == bones).FirstOrDefault() ?? throw new Cannot($"{bones} are gone"));
            Hands.PutInto(row);
        }
        Hands.Work(row, () => row.obj_id == CLOSED);
    }

    /// <summary>A cross or a fence on the nearest grave that has none, or on one of its own.</summary>
    public static void Adorn(string id, string tag = "")
    {
        var type = TypeOf(id);
        var graves = Senses.Find(wgo => IsTended(wgo, tag) && wgo.data.GetItemOfType(type) is null);
        // A tagged grave that already has its piece is a success. Without a tag, finding no bare
        // grave is a failure.
        if (graves.Count == 0 && tag != "" && WorldMap.GetWorldGameObjectByCustomTag(tag, true)?.data.GetItemOfType(type) is not null) return;
        if (graves.Count == 0) throw new Cannot($"no grave needs a {id}");
        Supplies.Have(id);
        Set(id, Hands.UseOne(graves));
    }

    /// <summary>A better one takes the place of what stands on a grave, where the dead is worth it.</summary>
    public static void Improve(string id)
    {
        var (type, better) = (TypeOf(id), GameBalance.me.GetData<ItemDefinition>(id)!.quality);
        // The old piece must be strictly worse, so one of equal quality stays. HasPlaces comes
        // last because it relies on IsTended having found a body.
        var graves = Senses.Find(wgo => IsTended(wgo, "") && wgo.data.GetItemOfType(type) is { } old && old.definition!.quality < better && HasPlaces(wgo));
        if (graves.Count == 0) throw new Cannot("");
        Supplies.Have(id);
        var grave = Hands.UseOne(graves);
        // Remembered before the work starts, because the recipe for removal is named after the old
        // piece and the grave no longer holds it afterwards.
        var old = grave.data.GetItemOfType(type)!.id;
        Fingers.Choose(FindPlace(type));
        var works = GUIElements.me.craft!;
        if (!Headless.Until(() => works.is_shown, 2)) throw new Cannot("the grave offers nothing");
        Fingers.Choose((works.list_items.Find(row => row.craft_definition.id == "grave:r:" + old) ?? throw new Cannot($"the {old} can't be taken away")).navigation_item);
        Attention.GetFree();
        Hands.Work(grave, () => !grave.components.craft.is_crafting);
        if (grave.data.GetItemOfType(type) is not null) throw new Cannot($"the {old} stays on the grave");
        // The removal went through another window and some work, so the grave is opened anew for
        // Set.
        Hands.Use(grave);
        Set(id, grave);
    }

    /// <summary>Into the open window of the grave.</summary>
    private static void Set(string id, WorldGameObject grave)
    {
        // The piece is put into its cell, the work is done, and then the grave is asked whether it
        // really holds something of that type.
        var type = TypeOf(id);
        Fingers.Put(id, FindPlace(type));
        Attention.GetFree();
        Hands.Work(grave, () => !grave.components.craft.is_crafting);
        if (grave.data.GetItemOfType(type) is null) throw new Cannot($"the {id} isn't on the grave");
    }

    private static GamepadNavigationItem FindPlace(ItemDefinition.ItemType type)
    {
        var window = GUIElements.me.grave;
        if (!Headless.Until(() => window.is_shown, 2)) throw new Cannot("the grave shows nothing");
        // The first cell is for a GraveStone, the second for any other type.
        return window.grave_inventory_table.Node.GetAllBelow<BaseItemCellGUI>()[type == ItemDefinition.ItemType.GraveStone ? 0 : 1].gamepad_item!;
    }

    private static ItemDefinition.ItemType TypeOf(string id) => GameBalance.me.GetData<ItemDefinition>(id)!.type;

    /// <summary>
    /// Without a tag, graves of a household are left out; with "row_bell" only the grave of exactly
    /// that tag fits. Either way it must be filled and hold a body.
    /// </summary>
    private static bool IsTended(WorldGameObject wgo, string tag) =>
        wgo.obj_id == CLOSED && (tag == "" ? !wgo.custom_tag.StartsWith(HOUSEHOLD) : wgo.custom_tag == tag) && wgo.GetBodyFromInventory(true) is not null;

    /// <summary>The dead has white skulls that no marker fills yet.</summary>
    private static bool HasPlaces(WorldGameObject grave)
    {
        grave.GetBodyFromInventory(true)!.GetBodySkulls(out _, out _, out var white);
        // With three white skulls, a grave of quality two still has a place and one of quality
        // three has none.
        return grave.quality < white;
    }

    /// <summary>Nobody takes a guest along on other ways.</summary>
    public static void PutDown()
    {
        if (Senses.Carried == "") return;
        // He lays down whatever he carries, guest or not, two grid cells below the coffin cart.
        Feet.GoTo(Senses.FindOne("cart_coffin").pos + new Vector2(0, -2 * SnorvConsts.GRID_SIZE));
        Fingers.Tap(Key.F);
    }

    /// <summary>Over his head.</summary>
    public static void TakeGuest()
    {
        if (IsGuest(Senses.Carried)) return;
        if (!HasGuest) throw new Cannot("nobody is there to be buried");
        // Somebody on the ground goes before somebody in the cart. HasGuest has been asked, so if
        // nobody lies about, a cart with a body must be there.
        if (Senses.Lying(IsGuest).FirstOrDefault() is { } guest) Hands.Lift(guest);
        else Hands.Use(Senses.Find(BringsGuest)[0]);
        if (!IsGuest(Senses.Carried)) throw new Cannot("the guest can't be carried");
    }

    private static bool BringsGuest(WorldGameObject wgo) => wgo.obj_id == "cart_coffin" && wgo.GetBodyFromInventory(true) is not null;

    private static bool IsMarked(WorldGameObject wgo) => wgo.obj_id == PLACE && !wgo.custom_tag.StartsWith(HOUSEHOLD);

    /// <summary>
    /// A dug grave that already holds a body isn't open, though its id is still OPEN.
    /// </summary>
    private static bool IsOpen(WorldGameObject wgo) => wgo.obj_id == OPEN && !wgo.custom_tag.StartsWith(HOUSEHOLD) && wgo.GetBodyFromInventory(true) is null;

    private static bool IsGuest(string id) => id == GUEST;
}
