/*
 * Opens the craft window, the technology tree and the technology dialog in turn and hands each to
 * WindowFit, which repeats this tour for every size and language and fails only at its end.
 * Stations and unlocked technologies are prepared once, before the tour, and each window is hidden
 * before the next is opened.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The same as <see cref="FitTests"/> for windows that show the running game, in the languages that have all its words.</summary>
public sealed class GameWindowsFitTests : KeeperFixture
{
    [Fact]
    public void Every_text_has_its_room()
    {
        var gui = GUIElements.me;
        foreach (var technology in GameBalance.me.techs_data) MainGame.me.save.UnlockTech(technology.id);
        List<WorldGameObject> stations = [Place("working_table", 3, 0), Place("anvil", 6, 0), Place("furnace", 9, 0)];
        WindowFit.Everywhere(gui, ["en", "de"], look =>
        {
            foreach (var station in stations)
            {
                gui.craft!.OpenCraftList(station);
                // The ids are copied first, so SwitchTab may change the list meanwhile; a station
                // without tabs still gets one round.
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
