using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The same as <see cref="FitTests"/> for windows that show the running game, in the languages that have all its words.</summary>
public sealed class GameWindowsFitTests : KeeperFixture
{
    [Theory]
    [InlineData("en")]
    [InlineData("de")]
    public void Every_text_has_its_room(string language)
    {
        NQL.LoadLanguageResource(language);
        var gui = GUIElements.me;
        foreach (var technology in GameBalance.me.techs_data) MainGame.me.save.UnlockTech(technology.id);
        List<WorldGameObject> stations = [Place("working_table", 3, 0), Place("anvil", 6, 0), Place("furnace", 9, 0)];
        var faults = new List<string>();
        foreach (var (width, height) in ((int, int)[])[(960, 680), (1024, 768), (1280, 720), (1920, 1080), (2560, 1440)])
        {
            Screen.Resize(width, height);
            gui.RecalcScreenResolution(width, height);
            Headless.Frames(1);
            var found = new List<string>();
            foreach (var station in stations)
            {
                gui.craft!.OpenCraftList(station);
                foreach (var tab in (string[])[.. gui.craft.tabs_ids.DefaultIfEmpty("")])
                {
                    gui.craft.SwitchTab(tab);
                    Headless.Frames(2);
                    found.AddRange(WindowFit.FindFaults(gui, gui.craft));
                }
                gui.craft.Hide(false);
            }
            for (var branch = 1; branch <= 3; branch++)
            {
                gui.game_gui!.OpenAtTab(GameGUI.TabType.Techs);
                gui.tech_tree.SelectTechBranch(branch);
                Headless.Frames(2);
                found.AddRange(WindowFit.FindFaults(gui, gui.tech_tree));
                gui.game_gui.Hide(false);
            }
            foreach (var technology in GameBalance.me.techs_data)
            {
                gui.tech_dialog.Open(technology);
                Headless.Frames(1);
                found.AddRange(WindowFit.FindFaults(gui, gui.tech_dialog));
                gui.tech_dialog.Hide(false);
            }
            faults.AddRange(found.Select(fault => $"{width}x{height} {fault}"));
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults.Distinct().Take(40)));
    }
}
