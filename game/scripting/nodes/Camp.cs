/*
 * Nodes for the refugee camp, thin doors to RefugeesCampEngine, which does the spawning, feeding,
 * cooking and building. Most check that the object on their input is alive, log an error if it
 * isn't, and otherwise pass it on. Results are kept in locals of RegisterPorts that the output
 * ports read, so a value stays readable after the flow has passed and until a later run replaces
 * it. A newcomer is made by one of the spawn nodes, and Flow_RefugeeParams can then give it its
 * first parameters.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes.Refugees
{
    /// <summary>Whoever is next on the passenger list arrives.</summary>
    public sealed class Flow_SpawnNextRefugee : FlowNode
    {
        protected override void RegisterPorts()
        {
            // Outlives a single run: when the point is missing, "WGO" still gives whoever was
            // spawned last, or null if nobody was.
            WorldGameObject? made = null;
            var (point, home) = (In<Node>("Spawn Point"), In<string>("Home GD Point Tag"));
            Out("WGO", () => made);
            Do(() =>
            {
                if (point.Value.Alive() is { } place) made = RefugeesCampEngine.SpawnNextRefugeeAtTransform(place, home);
                else Log.Error("Point value is null");
            });
        }
    }

    /// <summary>The same for the tent that has just called somebody.</summary>
    public sealed class Flow_SpawnNextRefugeeFromCraft : FlowNode
    {
        protected override void RegisterPorts()
        {
            // Kept in the same way as in Flow_SpawnNextRefugee. No home tag is asked for here.
            WorldGameObject? made = null;
            var point = In<Node>("Point");
            Out("WGO", () => made);
            Do(() =>
            {
                if (point.Value.Alive() is { } place) made = RefugeesCampEngine.SpawnNextRefugeeAtTransformFromCraft(place);
                else Log.Error("Point value is null");
            });
        }
    }

    public sealed class Flow_FeedRefugees : FlowNode
    {
        protected override void RegisterPorts()
        {
            var time = In<float>("Time in days");
            Do(() =>
            {
                // Above 0 and up to 1 is accepted, the port being in days: 1 passes quietly, while
                // 0 and 1.5 are written to the log.
                if (time.Value is <= 0 or > 1) Log.Error($"Wrong CampEngine refugees feeding time: {time.Value}");
                RefugeesCampEngine.FeedRefugeeForCycle(time);
            });
        }
    }

    public sealed class Flow_AddPlaceItemsToTent : FlowNode
    {
        protected override void RegisterPorts()
        {
            var tent = In<WorldGameObject>("Tent WGO");
            Do(() =>
            {
                if (tent.Value.Alive() is { } found) RefugeesCampEngine.AddItemsOnTentAppear(found);
                else Log.Error("Tent WGO is null");
            });
        }
    }

    public sealed class Flow_GetRefugeesHomeGDTag : FlowNode
    {
        protected override void RegisterPorts()
        {
            // Empty until a refugee has been looked up. A failed run leaves the tag of the one
            // before.
            var tag = "";
            var refugee = In<WorldGameObject>("Refugee WGO");
            Out("Home GD Tag", () => tag);
            Do(() =>
            {
                if (refugee.Value.Alive() is { } found) tag = RefugeesCampEngine.GetRefugeesHomeGDTag(found);
                else Log.Error("Refugee WGO is null");
            });
        }
    }

    public sealed class Flow_GetRefugee : FlowNode
    {
        protected override void RegisterPorts()
        {
            var index = In<int>("Refugee Index", "refugee_index");
            // Needs no flow: the list is asked anew at each read, so the same index may give
            // somebody else later. An index below 0 or past the end gives null, as does a refugee
            // without an object.
            Out("WGO", () => MainGame.me.save.refugees_camp_data.active_refugee_list.ElementAtOrDefault(index)?.world_game_object);
        }
    }
}

namespace FlowScript_Blocks.Actions.Refugees
{
    /// <summary>
    /// Stands in another namespace than its neighbours, so the base class is written with its full
    /// name.
    /// </summary>
    public sealed class Flow_UpdateRefugeeHappiness : Flowloom.Nodes.MyFlowNode
    {
        protected override void RegisterPorts()
        {
            var (mode, delta) = (In<RefugeesCampEngine.UpdateHappinessItemsMode>("update mode"), In<float>("happiness delta"));
            Do(() => RefugeesCampEngine.UpdateRefugeeCampValues(delta, mode));
        }
    }
}

namespace Flowloom.Nodes
{
    /// <summary>What every newcomer begins with.</summary>
    public sealed class Flow_RefugeeParams : MyFlowNode
    {
        /// <summary>
        /// The first value of every parameter named in custom_param_list.
        /// </summary>
        private const float EXTRA = 2;

        public List<string> custom_param_list = [];

        protected override void RegisterPorts()
        {
            WorldGameObject? kept = null;
            var refugee = In<WorldGameObject>("Refugee WGO");
            Out("Refugee WGO", () => kept);
            Do(() =>
            {
                // The output is set before the check, so a missing refugee empties it, unlike the
                // spawn nodes, which keep the last one.
                if ((kept = WGOParamOrSelf(refugee)) is not { } found) return;
                foreach (var param in custom_param_list) found.SetParam(param, EXTRA);
                // The fixed values come after the list and win over it: "first_roll" in
                // custom_param_list would become 2 and then 0.
                found.SetParam("on_the_way_now", 1);
                found.SetParam("refugee_unrollable", 0);
                found.SetParam("first_roll", 0);
                found.SetParam("roll_percent", 0.7f);
            });
        }
    }

    public sealed class Flow_RefugeeCooking : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            var (has_craft, time) = (false, 0f);
            var cook = In<WorldGameObject>("WGO");
            Out("Has craft", () => has_craft);
            Out("Cooking Time", () => time);
            Do(() =>
            {
                if (WGOParamOrSelf(cook) is not { } fire)
                {
                    Log.Error("Null WGO for Flow_RefugeeCooking");
                    return;
                }
                // Read before StartCooking, so "Has craft" tells whether the fire was busy
                // already. A run that starts the cooking itself gives false and the new time.
                has_craft = fire.components.craft.is_crafting;
                // A busy fire isn't started a second time, and "Cooking Time" keeps the value of
                // the last start by this node, or 0.
                if (!has_craft) time = RefugeesCampEngine.StartCooking(fire);
            });
        }
    }

    public sealed class Flow_PlaceRoadForTent : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            var tent = In<WorldGameObject>("Tent WGO");
            Do(() =>
            {
                if (tent.Value.Alive() is { } found) RefugeesCampEngine.PlaceRoadAndAuxiliaryForTent(found);
                else Log.Error("Tent WGO is null");
            });
        }
    }

    public sealed class Flow_ClearCampBeds : MyFlowNode
    {
        protected override void RegisterPorts() => Do(RefugeesCampEngine.ClearBeds);
    }

    /// <summary>
    /// One node for both ways: true starts the life of the camp, false stops it.
    /// </summary>
    public sealed class Flow_StartCampLive : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            var state = In<bool>("state");
            Do(() =>
            {
                if (state) RefugeesCampEngine.StartCampLive();
                else RefugeesCampEngine.StopCampLive();
            });
        }
    }

    public sealed class Flow_GetSpawnedRefugeeWGOList : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            List<WorldGameObject> found = [];
            Out("WGO List", () => found);
            // Asks the engine at each read, while "WGO List" changes only when the flow passes.
            // Before the first run the list is empty though the count may already be 3.
            Out("Refugees Count", static () => RefugeesCampEngine.GetSpawnedRefugeeList().Count);
            Do(() => found = RefugeesCampEngine.GetSpawnedRefugeeList());
        }
    }
}
