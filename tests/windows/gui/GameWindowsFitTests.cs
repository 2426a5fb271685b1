/*
 * Fills a running game with everything its windows can show, then opens them one by one and hands
 * each to the look callback of WindowFit.Everywhere. Technologies, tools, benches, bodies and
 * zones are set up once beforehand, since the callback's body runs repeatedly and only opens,
 * shows and closes.
 */
namespace Hollowmere.Tests;

/// <summary>The same as <see cref="FitTests"/> for windows that show the running game, in the languages that have all its words.</summary>
public sealed class GameWindowsFitTests : KeeperFixture
{
    [Fact]
    public void Every_text_has_its_room()
    {
        var gui = GUIElements.me;
        foreach (var technology in GameBalance.me.techs_data) MainGame.me.save.UnlockTech(technology.id);
        foreach (var tool in (string[])["axe_1", "pickaxe_1", "hammer_1"]) Wear(tool);         // a recipe tells how well each does
        List<WorldGameObject> stations = [Place("working_table", 3, 0), Place("anvil", 6, 0), Place("furnace", 9, 0)];
        List<WorldGameObject> benches = [.. ((string[])["autopsi_table", "corpse_bed_1", "mf_balsamation_1", "zombie_crafting_table", "study_bench", "alembic", "mf_alchemy_craft_01", "soul_workbench", "rat_cell"]).Select((id, i) => Place(id, i * 3, 4))];
        MainGame.me.save.has_global_craft_control = true;
        MainGame.me.save.known_world_zones = [.. GameBalance.me.world_zones_data.Select(static zone => zone.id)];
        // The order of the ids above counts: the first four benches get a body, and the last one,
        // the rat_cell, gets the rat.
        foreach (var bench in benches.Take(4))
        {
            var guest = GameBalance.me.GetData<BodyDefinition>("body_abbot")!.GenerateBodyItem();
            guest.sub_name = "guest_abbot_1";
            bench.data.AddItem(guest);
        }
        benches[^1].data.AddItem(new Item("rat") { inventory = [new("rat_buff_cheese", 1), new("rat_buff_cheese", 1)] });
        WindowFit.Everywhere(gui, look =>
        {
            foreach (var bench in benches)
            {
                // Which window opens depends on the bench, so the active one is looked at instead
                // of a fixed one.
                gui.OpenCraftGUI(bench);
                look(BaseGUI.active_gui!);
                while (BaseGUI.active_gui is { } open) open.Hide(false);
            }
            gui.game_gui!.OpenAtTab(GameGUI.TabType.Map);
            look(gui.map!);
            gui.game_gui.Hide(false);
            gui.global_craft_control_gui!.Open("yard");
            look(gui.global_craft_control_gui);
            gui.global_craft_control_gui.Hide(false);
            // This flag is static and would otherwise carry over into the craft lists opened next.
            GlobalCraftControlGUI.is_global_control_active = false;
            foreach (var station in stations)
            {
                gui.craft!.OpenCraftList(station);
                // A station without tabs still gets one round, with an empty id. The ids are
                // copied first, so switching tabs can't disturb the loop.
                foreach (var tab in (string[])[.. gui.craft.tabs_ids.DefaultIfEmpty("")])
                {
                    gui.craft.SwitchTab(tab);
                    look(gui.craft);
                }
                gui.craft.Hide(false);
            }
            for (var branch = 1; branch <= 3; branch++)
            {
                gui.game_gui!.OpenAtTab(GameGUI.TabType.Techs);
                gui.tech_tree.SelectTechBranch(branch);
                look(gui.tech_tree);
                gui.game_gui.Hide(false);
            }
            foreach (var technology in GameBalance.me.techs_data)
            {
                gui.tech_dialog.Open(technology);
                look(gui.tech_dialog);
                gui.tech_dialog.Hide(false);
            }
        });
    }
}
