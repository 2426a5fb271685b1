using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The bubble of a <see cref="Tooltip"/>, over or under what it explains.</summary>
public sealed class TooltipBubbleGUI : WidgetsBubbleGUI
{
    private static readonly List<TooltipBubbleGUI> _all = [];

    public static TooltipBubbleGUI? Show(BubbleWidgetDataContainer? data, bool for_gamepad, Box? tooltip_collider, bool above = false)
    {
        if (data is not { has_data: true })
        {
            Log.Error("no tooltip data");
            return null;
        }
        if (GUIElements.me.Alive()?.tooltip_bubble.Alive() is not { } template) return null;
        var bubble = template.Node.Copy(template.Node.Parent, active: true).Get<TooltipBubbleGUI>()!;
        NQL.ApplyCustomFontSettings(bubble.Node);
        bubble.LinkColliderForGamepad(for_gamepad, tooltip_collider);
        bubble.try_show_down = for_gamepad && !above;        // above the first row lie the headings
        bubble.Show(data, force_redraw: true);
        _all.Add(bubble);
        NQL.EnsureChildLabelsHasCorrectFont(bubble.Node, true);
        bubble.FollowPointer();
        return bubble;
    }

    /// <summary>Windows that go take all tooltips along.</summary>
    public static void ChangeAvaibility(bool available)
    {
        if (available) return;
        foreach (var bubble in _all.ToArray()) bubble.DestroyBubble();
    }

    public override void DestroyBubble()
    {
        _all.Remove(this);
        if (this == null) return;
        widget.Alpha = 0;
        Node.SetActive(false);
        base.DestroyBubble();
    }

    /// <summary>Its size may have changed since it was placed.</summary>
    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (Node.Active) FollowPointer();
    }

    protected override void OnDestroy() => _all.Remove(this);
}
