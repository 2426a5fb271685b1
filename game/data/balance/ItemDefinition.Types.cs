/*
 * Holds the enums by which items are sorted, and small data classes that belong to an item
 * definition. The numbers of ItemType and EquipmentType matter, because ItemDefinition compares
 * them as ranges and casts one to the other. ItemDetails is worked out and not read from an item's
 * fields: MakeDetails fills it and GetItemDetails keeps it.
 */
namespace Hollowmere;

public sealed partial class ItemDefinition
{
    public enum ItemType
    {
        PseudoitemFirst = -1,
        None = 0,
        Axe = 1,
        Pickaxe = 2,
        Shovel = 3,
        Sword = 4,
        Hammer = 5,
        FishingRod = 6,
        Torch = 9,
        /// <summary>
        /// The upper bound of is_tool, which takes the types below it except None. A new tool
        /// therefore needs a number under 10.
        /// </summary>
        Hand = 10,
        Item = 11,
        HeadArmor = 12,
        BodyArmor = 13,
        Preach = 20,
        Bait = 31,
        Crate = 50,
        Rat = 60,
        RatBuff = 61,
        GraveStone = 101,
        GraveFence = 102,
        GraveCover = 103,
        Body = 200,
        BodyHead = 201,
        BodyBody = 202,
        BodyArmR = 203,
        BodyArmL = 204,
        BodyLegR = 205,
        BodyLegL = 206,
        BodyHeadPart = 210,
        BodyBodyPart = 220,
        BodyArmPart = 230,
        BodyLegPart = 250,
        BodyUniversalPart = 270,
        SoulBodyPart = 271,
        Soul = 280,
        ZombieWorker = 300,
        Bag = 400,
        GraveStoneReq = 10101,
        GraveFenceReq = 10102,
        GraveCoverReq = 10103,
        PseudoitemLast = 100000,
    }

    public enum QualityType
    {
        /// <summary>
        /// With this value GetQualityIconName returns null, whatever the quality is.
        /// </summary>
        Default,
        Stars,
    }

    /// <summary>The places where things are worn, numbered like their item types.</summary>
    public enum EquipmentType
    {
        None = 0,
        Axe = 1,
        Pickaxe = 2,
        Shovel = 3,
        Sword = 4,
        Hammer = 5,
        FishingRod = 6,
        /// <summary>
        /// equipment_type casts the item type straight to this enum, so a number must be the same
        /// in both: 12 is HeadArmor here and there.
        /// </summary>
        HeadArmor = 12,
        BodyArmor = 13,
    }

    public enum BagType
    {
        None,
        Universal,
        Alchemy,
        Farming,
        Fishing,
        Tools,
        Potions,
        Builder,
        Food,
    }

    public enum AlchemyType
    {
        /// <summary>
        /// Only an item with this value gets alchemy details, and FindDecomposes leaves out
        /// products that have it.
        /// </summary>
        None = 0,
        Powder = 1,
        Fluid = 2,
        Essence = 3,
        Universal = 9,
    }

    /// <summary>The item is another one for a player who has a flag.</summary>
    public sealed class ItemReplaceData
    {
        public string player_flag = "";
        [Names(Target.Item)] public string replace_id = "";
    }

    public sealed class ItemDetails
    {
        /// <summary>Only for what isn't an alchemy product itself.</summary>
        public ItemDetailsAlchemy? alchemy;

        /// <summary>The objects in which the item is made.</summary>
        public List<ObjectDefinition> crafts_in = [];
    }

    public sealed class ItemDetailsAlchemy
    {
        public enum DetailsType
        {
            /// <summary>
            /// As the first value it is the default, which MakeDetails relies on by not setting
            /// details_type.
            /// </summary>
            Decompose,
            Slots,
        }

        public DetailsType details_type;
        public List<List<bool>> slots = [];

        /// <summary>What taking the item apart can give.</summary>
        public List<AlchemyType> decomposes = [];
    }
}
