using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The page of what there is to learn, by mouse and keys.</summary>
public sealed class LearningTests : CellsFixture
{
    [Fact]
    public void Whoever_has_clicked_a_branch_goes_on_to_its_cards_by_key()
    {
        Tap(Key.T);
        var tree = Scenes.FindAll<TechTreeGUI>().Single();
        var other = Scenes.FindAll<TechBranchGUIItem>().Find(tab => tab.Node.Active && tab.branch_id != tree.current_branch)!;
        Click(other.Node);
        Assert.Equal(other.branch_id, tree.current_branch);
        Tap(Key.Return);
        var card = tree.gamepad_controller!.focused_item?.Get<TechTreeGUIItem>();
        Assert.Equal(other.branch_id, card?.tech.branch_type);
        Tap(Key.Return);
        Assert.True(Gui.tech_dialog.is_shown_and_top);
        Assert.Empty(Errors);
    }
}
