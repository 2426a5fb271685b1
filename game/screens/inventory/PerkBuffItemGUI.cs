/*
 * Draws one perk or buff as a line with header, description and icon, and keeps a buff's timer up
 * to date. Both public Draw methods set linked_buff before they call the private one, which
 * chooses the perk's or the buff's node by it. OnUpdate then calls Redraw, which returns at once
 * for a perk, as linked_buff is null.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A line about something that works on the player; a passing thing shows how long it still lasts.</summary>
public sealed class PerkBuffItemGUI : Behaviour
{
    private const int ONE_LINE = 20;

    public Widget widget = null!;
    public Node? go_perk;
    public Node? go_buff;
    public Label txt_header = null!;
    public Label txt_descr = null!;
    public Label txt_timer = null!;
    public Picture icon_perk = null!;
    public Picture icon_buff = null!;

    /// <summary>
    /// The widget's height before it was first stretched; 0 means that it hasn't been stored yet.
    /// </summary>
    private int _default_hgt;

    public PlayerBuff? linked_buff { get; private set; }

    public void Draw(PlayerBuff buff)
    {
        linked_buff = buff;
        var definition = buff.definition!;
        Draw(definition.GetLocalizedName(), definition.GetDescriptionIfExists(), icon_buff, definition.GetIconName());
    }

    public void Draw(PerkDefinition perk)
    {
        linked_buff = null;
        txt_timer.Text = "";
        txt_header.Width = txt_descr.Width;      // no time beside it
        Draw(NQL.L(perk.id), perk.GetDescriptionIfExists(), icon_perk, perk.GetIcon());
    }

    public void Redraw()
    {
        if (linked_buff is not { definition: { } definition } buff) return;
        txt_timer.Text = definition.do_not_show_timer ? "" : buff.GetTimerText();
    }

    protected override void OnUpdate() => Redraw();

    private void Draw(string header, string description, Picture icon, string icon_name)
    {
        go_perk?.SetActive(linked_buff is null);
        go_buff?.SetActive(linked_buff is not null);
        (txt_header.Text, txt_descr.Text) = (header, description);
        icon.Sprite = EasySpritesCollection.GetSprite(icon_name);
        icon.FitSprite();
        // Comes after the texts are set, since it measures the description.
        AdjustHeight();
        Redraw();
    }

    private void AdjustHeight()
    {
        var extra = txt_descr.Height - ONE_LINE;
        if (extra <= 0) return;
        if (_default_hgt == 0) _default_hgt = widget.Height;
        // Counts from the stored height, so drawing again doesn't add up: a description 50 high
        // gives 30 extra, and a default of 40 becomes 70 each time.
        widget.Height = _default_hgt + extra;
    }
}
