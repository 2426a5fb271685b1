using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The slots of a toolbar for one kind of device.</summary>
public sealed class ToolbarSetGUI : Behaviour
{
    public List<ToolbarItemCellGUI> cells = [];

    public void Init(bool interaction_enabled)
    {
        foreach (var cell in cells) cell.interaction_enabled = interaction_enabled;
    }

    /// <summary>Names the keys as the device in hand has them.</summary>
    public void RedrawKeys()
    {
        for (var i = 0; i < cells.Count; i++) cells[i].key.Text = GameKeyTip.GetIcon(SnorvInput.toolbar_keys[i]).Trim(' ', '[', ']');
    }

    /// <summary>What is equipped stays in its slot when the player has no more of it.</summary>
    public void Redraw()
    {
        if (MainGame.me.Alive()?.player.Alive() is not { } player) return;
        for (var i = 0; i < cells.Count; i++)
        {
            var id = MainGame.me.save.GetEquippedItem(i);
            cells[i].Draw(id, id == "" ? 0 : player.data.GetTotalCount(id, true));
        }
    }

    public void SetClickCallback(Action<int> callback)
    {
        for (var i = 0; i < cells.Count; i++)
        {
            var index = i;
            cells[i].on_click = () => callback(index);
        }
    }
}
