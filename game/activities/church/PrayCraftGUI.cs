using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The sermon's page. It stands beside a <see cref="ResourceBasedCraftGUI"/>, which lets the player pick a sermon, and
/// says what the church is worth, what the sermon asks for, and how likely they are to listen. The plank begins the story
/// "pray"; that comes back for the keeper's own part (<see cref="DoPrayForBuff"/>).
/// </summary>
public sealed class PrayCraftGUI : Behaviour, IGUIElement, ICraftPartner, IStationWindow
{
    /// <summary>Longer than any sermon: then the animation isn't coming.</summary>
    private const float LONGEST_SERMON = 12;

    public ProgressBar? progress_bar;
    public Widget? angels_widget, icon_widget;
    public Label? l_value_in, l_value_out, l_value_max;
    public Label l_pick_res = null!, l_button = null!, l_total_values = null!;
    public Node? full_indicator;

    private ResourceBasedCraftGUI _res_craft = null!;
    private float _cur_quality;
    private Item? _selected_item;
    private Action? _on_finished_animation;
    private Action? _on_middle_animation;

    /// <summary>The chosen sermon. It stays chosen while it is held.</summary>
    public CraftDefinition? pray_craft { get; private set; }

    public bool is_shown => _res_craft.is_shown;

    public void Init()
    {
        _res_craft = Get<ResourceBasedCraftGUI>()!;
        _res_craft.Init();
        Node.SetActive(false);
    }

    public void Open(WorldGameObject craftery_wgo)
    {
        pray_craft = null;
        _cur_quality = craftery_wgo.GetMyWorldZone()?.GetTotalQuality() ?? 0;
        _res_craft.Open(craftery_wgo, CraftDefinition.CraftType.PrayCraft);
        if (angels_widget != null) angels_widget.Alpha = 0;
        if (icon_widget != null) icon_widget.Alpha = 1;
        foreach (var label in (Label?[])[l_value_in, l_value_out, l_value_max]) if (label != null) label.Text = "";
        full_indicator.Alive()?.SetActive(false);
        if (progress_bar != null) progress_bar.Value = 0;
        if (pray_craft is null) RedrawTextValues(0, 0);
        _res_craft.OnAboveWindowClosed();               // the keys find their way from the first moment
    }

    public void RedrawTextValues(float needs_q, float chance)
    {
        var text = NQL.L("pray_gui_church_q", Format("(cross){0:0.#}", _cur_quality));
        if (pray_craft is not null)
        {
            text += "\n" + NQL.L("pray_gui_sermon_needs", Format("(cross){0:0}", needs_q));
            text += "\n" + NQL.L("sermon_success_chance", $"{MathF.Round(chance * 100)}%");
        }
        l_total_values.Text = text;
        l_pick_res.Text = pray_craft is null ? NQL.L("preach_pick_res_hint", Format("{0:0.0}", _cur_quality)) : "";
    }

    public void OnResourcePickerClosed(Item? item)
    {
        if (item is null) return;
        _selected_item = item;
        pray_craft = item.IsEmpty() ? null : item.definition?.linked_craft;
        if (pray_craft is not { } sermon)
        {
            RedrawTextValues(0, 0);
            return;
        }
        var ratio = sermon.needs_quality.EqualsTo(0) ? 1 : _cur_quality / sermon.needs_quality;
        RedrawTextValues(sermon.needs_quality, Math.Clamp(ratio, 0, 1));
        l_button.Text = NQL.L(ratio >= 1 ? "btn_pray" : "btn_try_pray");
        if (angels_widget != null) angels_widget.Alpha = ratio >= 1 ? 1 : 0;
    }

    /// <summary>Uses up the page: nobody listens to it twice.</summary>
    public void OnPrayButtonPressed()
    {
        Log.Info("OnPrayButtonPressed");
        MainGame.me.player.SetParam("prayed_this_week", 1);
        if (pray_craft is { } sermon && _res_craft.multi_inventory.TryRemoveSpecificItemNoCheck(_selected_item!)) MainGame.me.save.OnFinishedCraft(sermon);
        _res_craft.Hide(true);
        GS.RunFlowScript("pray");
    }

    public bool CanClose() => true;

    public float GetCurrentZoneQuality() => _cur_quality;

    /// <summary>He speaks, and the pulpit tells of the middle and the end. Both come exactly once, whatever happens.</summary>
    public void DoPrayForBuff(bool success, Action? on_finished_animation, Action? on_middle)
    {
        Log.Info($"DoPrayForBuff, success = {success}");
        (_on_finished_animation, _on_middle_animation) = (on_finished_animation, on_middle);
        if (pray_craft is { } sermon)
        {
            MainGame.me.player_component!.StartPrayAnimation(sermon, success);
            NQTimer.AddTimer(LONGEST_SERMON, () =>
            {
                if (ReferenceEquals(_on_finished_animation, on_finished_animation)) EndAtOnce();
            });
            return;
        }
        Log.Error("pray_craft is null");
        EndAtOnce();
    }

    public void OnMiddlePrayBuffAnimation()
    {
        Log.Info("OnMiddlePrayBuffAnimation");
        Take(ref _on_middle_animation)?.Invoke();
    }

    public void OnFinishedPrayBuffAnimation()
    {
        Log.Info("OnFinishedPrayBuffAnimation");
        if (pray_craft is { } sermon) Stats.DesignEvent($"Pray:{sermon.id}");
        Take(ref _on_finished_animation)?.Invoke();
    }

    private void EndAtOnce()
    {
        OnMiddlePrayBuffAnimation();
        OnFinishedPrayBuffAnimation();
    }

    private static Action? Take(ref Action? callback)
    {
        var taken = callback;
        callback = null;
        return taken;
    }

    private static string Format(string pattern, float value) => string.Format(CultureInfo.InvariantCulture, pattern, value);
}
