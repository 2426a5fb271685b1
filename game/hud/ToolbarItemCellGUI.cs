using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One slot of the toolbar.</summary>
public sealed class ToolbarItemCellGUI : Behaviour
{
    private const float USED_UP = 0.5f;

    public Picture icon = null!;
    public Label counter = null!;

    /// <summary>Covers what is still to wait until the next use.</summary>
    public Picture cooldown = null!;

    /// <summary>What to press for it.</summary>
    public Label key = null!;

    [Runtime] public bool interaction_enabled;
    [Runtime] public Action? on_click;

    private string _id = "";
    private Item _item = Item.empty;
    private int _count = -1;

    public void Draw(string id, int count)
    {
        if (id != _id)
        {
            _item = id == "" ? Item.empty : new Item(id);
            icon.Sprite = id == "" ? null : Sprites.Get(_item.GetIcon());
        }
        cooldown.FillAmount = _item.GetGrayedCooldownPercent() / 100f;
        if (id == _id && count == _count) return;
        (_id, _count) = (id, count);
        icon.FitSprite();
        icon.Alpha = count > 0 ? 1 : USED_UP;
        counter.Text = id == "" ? "" : count.ToString();
    }

    /// <summary>Something is about to be put here.</summary>
    public void SetHighlighted(bool highlighted)
    {
        if (Get<Button>() is { NormalSprite: { } normal, HoveredSprite: { } lit } && Get<Picture>() is { } frame) frame.Sprite = highlighted ? lit : normal;
    }

    /// <summary>Called by the button of the slot.</summary>
    public void OnClick()
    {
        if (interaction_enabled) on_click?.Invoke();
    }
}
