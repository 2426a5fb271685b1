/*
 * Rebuilds the row from the saved buffs: Init hides the template icon, and each Redraw replaces
 * the old copies, then has an open inventory redraw its own.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The row of the player's buffs on the HUD.</summary>
public sealed class BuffsGUI : BaseGUI
{
    public BuffIcon buff_icon_prefab = null!;

    /// <summary>Icons of buffs fly here.</summary>
    public Grid grid = null!;

    private readonly List<BuffIcon> _buffs = [];

    public override void Init()
    {
        base.Init();
        buff_icon_prefab.Node.SetActive(false);
        Node.SetActive(true);
    }

    public void Redraw()
    {
        // Comes before the check, so that without a running game the row ends up empty.
        _buffs.RemoveAndClear();
        if (!MainGame.game_started || MainGame.me == null) return;
        // A buff without a definition is passed over like a hidden one.
        foreach (var buff in MainGame.me.save.buffs) if (buff.definition is { is_hidden: false }) Add(buff);
        grid.Reposition();
        if (GUIElements.me.inventory is { IsDestroyed: false, is_shown: true } inventory) inventory.RedrawBuffsAndPerks();
    }

    private void Add(PlayerBuff buff)
    {
        // The template is inactive, so its copy has to be switched on.
        var icon = buff_icon_prefab.Node.Copy(grid.Node, active: true).Get<BuffIcon>()!;
        _buffs.Add(icon);
        icon.Draw(buff);
    }
}
