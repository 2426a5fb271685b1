/*
 * Connects graphs with the player's windows: shows or hides them, or opens one on a given object.
 * Windows are reached through GUIElements.me at the moment the callback runs, mostly with ?., so
 * that an absent window is passed over without a message. Flow_ProcessMerchantTraiding is
 * different in kind: it takes goods off a pallet and leaves the totals in its outputs for the
 * graph to use. Flow_OpenMerchantTraidingResult gets none of those totals, only a cashbox. The
 * last node opens nothing and chooses between two exits.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes
{
    public sealed class Flow_HUDEnable : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            var enable = In<bool>("Enable HUD");
            Do(() => GUIElements.me.EnableHUD(enable));
        }
    }

    public sealed class Flow_HideGameGUI : MyFlowNode
    {
        protected override void RegisterPorts() => Do(static () => GUIElements.me.game_gui?.Hide(true));
    }

    public sealed class Flow_OpenAsChest : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            var target = In<WorldGameObject>("WGO");
            Do(() =>
            {
                // The object is checked when the node runs, as it may have gone since the graph
                // was set up.
                if (target.Value.Alive() is { } found) GUIElements.me.chest?.Open(found);
                else Log.Error("Can not open WGO as chest: WGO is null!");
            });
        }
    }

    /// <summary>The window that fits the graph's own station.</summary>
    public sealed class Flow_OpenCraft : MyFlowNode
    {
        protected override void RegisterPorts() => Do(() =>
        {
            // Without an object of its own the graph opens nothing, and no error is logged.
            if (wgo is { } station) GUIElements.me.OpenCraftGUI(station);
        });
    }

    public sealed class Flow_OpenMap : MyFlowNode
    {
        protected override void RegisterPorts() => Do(static () => GUIElements.me.game_gui?.OpenAtTab(GameGUI.TabType.Map));
    }

    /// <summary>The bench on which organs are made better or worse.</summary>
    public sealed class Flow_OpenOrganEnhancer : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            var bench = In<WorldGameObject>("WGO");
            Do(() =>
            {
                if (WGOParamOrSelf(bench) is { } found) GUIElements.me.organ_enhancer_gui?.Open(found);
                else Log.Error("Can't open the organ enhancer: WGO is null!");
            });
        }
    }

    public sealed class Flow_OpenMerchantTraidingResult : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            var cashbox = In<WorldGameObject>("cashbox WGO");
            // The cashbox is not checked here; a null goes on to the report window as it is.
            Do(() => GUIElements.me.pray_report?.OpenMerchantTraidingResult(WGOParamOrSelf(cashbox)));
        }
    }

    /// <summary>Counts and takes all crates of a pallet. The graph books what they are worth.</summary>
    public sealed class Flow_ProcessMerchantTraiding : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            // The callback and the three outputs share these variables, so the outputs keep giving
            // the last run's result until the node runs again.
            var (money, count, sold) = (0f, 0, new List<string>());
            var pallet = In<WorldGameObject>("Pallet");
            Out("total money", () => money);
            Out("sold items count", () => count);
            Out("sold items", () => sold);
            Do(() =>
            {
                (money, count, sold) = (0, 0, []);
                // The results are reset before this check, so a failed run leaves 0, 0 and an
                // empty list instead of old figures. The list is a new one each time, so one that
                // was handed out earlier does not change.
                if (pallet.Value.Alive() is not { data: { } goods })
                {
                    Log.Error("Can not Process Merchant Traiding: WGO is null!");
                    return;
                }
                // FindAll returns a list of its own, which is why crates can be removed from the
                // inventory inside the loop. Stacks without a definition or with a count of 0 or
                // less stay on the pallet.
                foreach (var crate in goods.inventory.FindAll(static item => item is { value: > 0, definition: not null } && PrayReportGUI.IsSoldFromPallet(item.id)))
                {
                    // A crate's value is the size of its stack. With a value of 3 and a base price
                    // of 2.5, count grows by 3, money by 7.5, and the id is listed three times, so
                    // the list is as long as count.
                    count += crate.value;
                    money += crate.definition!.base_price * crate.value;
                    sold.AddRange(Enumerable.Repeat(crate.id, crate.value));
                    goods.inventory.Remove(crate);
                }
            });
        }
    }
}

namespace Flowloom.Nodes.Souls
{
    public sealed class Flow_IsGlobalCraftControlEnabled : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            var (yes, no) = (Exit("True"), Exit("False"));
            // The flag is read at each entry, and just one of the two exits fires.
            Enter(() => (GlobalCraftControlGUI.is_global_control_active ? yes : no).Fire());
        }
    }
}
