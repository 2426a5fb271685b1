/*
 * Handles souls on their way out of a body: taking one out, colouring a shard, counting points for
 * a healed one, clearing the healer's widget and finding one that somebody holds.
 * Flow_GenerateSoul does the most: it finds the table and the body on it, and Release turns the
 * part in the body into the item that exists outside. Nodes with a result keep it in a variable of
 * RegisterPorts, which the output port reads afterwards.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes
{
    /// <summary>
    /// Takes the soul out of the body on a table; the table's craft for it says what it is called outside, and it hurts as
    /// much as its window says, unless the story does. A body without one gives a shard.
    /// </summary>
    public sealed class Flow_GenerateSoul : MyFlowNode
    {
        [Names(Target.Item)] private const string SHARD = "sin_shard";
        [Names(Target.Item)] private const string SHARD_IN_BODY = "sin_shard_body_part";
        /// <summary>
        /// A decay up to this counts as not given, and the part keeps the durability it has.
        /// </summary>
        private const float WORTH_SAYING = 0.1f;

        protected override void RegisterPorts()
        {
            Item? soul = null;
            var target = In<WorldGameObject>("WGO to drop");
            In<Direction>("Direction");
            var decay = In<float>("dec durability [0..100]");
            var (least, most) = (In<float>("Min damage value [0..1]"), In<float>("Max damage value [0..1]"));
            Out("Soul Item", () => soul);
            var next = Exit();
            Enter(() =>
            {
                soul = null;                            // nobody comes out twice
                // A missing table is logged; a table without a body is passed over quietly. In
                // both cases the soul stays null and the story goes on.
                if (WGOParamOrSelf(target) is not { } table) Log.Error("WGO is null!");
                else if (table.GetBodyFromInventory() is { } body) soul = Release(table, body, decay, least, most);
                next.Fire();
            });
        }

        /// <summary>
        /// Gives a new shard if the body has no soul part, null if the table has no craft for the
        /// part, and otherwise the part itself under its new id.
        /// </summary>
        private static Item? Release(WorldGameObject table, Item body, float decay, float least, float most)
        {
            if (body.GetItemOfType(ItemDefinition.ItemType.SoulBodyPart) is not { } part)
            {
                SoulExtractorGUI.RemoveBodyPartFromBody(body, new Item(SHARD_IN_BODY, 1));
                return new Item(SHARD, 1);
            }
            // The key joins both ids with a colon, and the craft's first output names the soul
            // outside. This is looked up before anything is changed, so a failure costs the body
            // nothing.
            if (GameBalance.me.GetDataOrNull<CraftDefinition>($"{table.obj_id}:{part.id}") is not { output: [{ } named, ..] })
            {
                Log.Error($"{table.obj_id} cannot take out {part.id}");             // and leaves it whole
                return null;
            }
            body.inventory.Remove(part);
            body.SetParam("dark", 0);                   // he has said what he had to say
            // A decay of 25 sets the durability to 0.75. This has to come before the damage, which
            // it would otherwise overwrite.
            if (decay > WORTH_SAYING) part.durability = 1 - (decay / 100);
            // Without a positive maximum the story has set no damage, and both bounds come from
            // the extractor, even if a minimum was given.
            if (most <= 0) (least, most) = (SoulExtractorGUI.GetDamageChance(table, true), SoulExtractorGUI.GetDamageChance(table, false));
            part.durability -= Chance.Range(least, most);
            // The id changes last; the craft above is found by the id that the part has in the
            // body.
            part.SetItemID(named.id);
            return part;
        }
    }

    /// <summary>The keeper holds a shard against the light, and it takes somebody's colour.</summary>
    public sealed class Flow_TriggerSinShardCharge : MyFlowNode
    {
        /// <summary>
        /// The numbers reach the animator, so reordering the names would change the colours.
        /// </summary>
        public enum PersonType
        {
            Astrologer = 0,
            Inquisitor = 1,
            Snake = 2,
            Merchant = 3,
            Actress = 4,
            Bishop = 5,
        }

        protected override void RegisterPorts()
        {
            var person = In<PersonType>("Person Type");
            Do(() =>
            {
                var player = MainGame.me.player;
                player.TriggerSmartAnimation("sin_shard_charge");
                // Shifted by one: Astrologer is sent as 1 and Bishop as 6, so no person is sent as
                // 0.
                player.components.animator.SetFloat("sin_shard_color", (int)person.Value + 1);
            });
        }
    }
}

namespace Flowloom.Nodes.Souls
{
    public sealed class Flow_CalculateGratitudePoints : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            var points = 0f;
            var soul = In<Item>("Healed Soul");
            Out("GP", () => points);
            Do(() =>
            {
                if (soul.Value is { } healed && healed.IsNotEmpty()) points = SoulsHelper.CalculatePointsAfterSoulRelease(healed);
                else Log.Error("Item is null or empty");
            });
        }
    }

    public sealed class Flow_ClearItemInSoulWidget : MyFlowNode
    {
        /// <summary>
        /// The healer's window has to exist by now; the "!" only quiets the compiler and checks
        /// nothing.
        /// </summary>
        protected override void RegisterPorts() => Do(static () => GUIElements.me.soul_healer_gui!.soul_healing_widget.ClearSoulItemInGUI());
    }

    public sealed class Flow_GetSoulItemFromInventory : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            Item? soul = null;
            var holder = In<WorldGameObject>("WGO");
            Out("soul_item", () => soul);
            // Asks for the type Soul, not for the SoulBodyPart that Flow_GenerateSoul looks for in
            // a body. Without a holder the result is null.
            Do(() => soul = WGOParamOrSelf(holder)?.GetItemOfType(ItemDefinition.ItemType.Soul));
        }
    }
}
