/*
 * Shows one buff of a rat with its name, description, icon and remaining time. Draw fills in the
 * fixed parts and calls OnUpdate itself, so the timer is there at once; later updates keep it
 * running.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One thing that a rat was fed, and how long that still helps.</summary>
public sealed class RatBuffItemGUI : Behaviour
{
    public Label txt_header = null!;
    public Label txt_descr = null!;
    public Label txt_timer = null!;
    public Picture buff_icon = null!;

    private Item? _buff;
    private int _shown_seconds = -1;

    public void Draw(Item rat_buff)
    {
        _buff = rat_buff;
        txt_header.Text = rat_buff.definition!.GetItemName();
        txt_descr.Text = rat_buff.definition.GetItemDescription(rat_buff);
        buff_icon.Sprite = Sprites.Get(rat_buff.GetIcon());
        buff_icon.FitSprite();
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        if (_buff is not { definition: { has_durability: true, durability_decrease: > 0 and var wear } } buff)
        {
            txt_timer.Text = "";
            return;
        }
        // Durability divided by its loss gives the seconds left: 45 at 0.5 makes 90, shown as
        // 1:30. The label is written again when the whole second changes.
        var seconds = (int)(buff.durability / wear);
        if (seconds == _shown_seconds) return;
        _shown_seconds = seconds;
        txt_timer.Text = $"{seconds / 60}:{seconds % 60:00}";
    }
}
