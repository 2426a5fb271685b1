/*
 * Draws the red and white skulls of a fault with bars for what an organ offers, and rates how far
 * the organ meets the fault. SetSkullValues stores the four counts and calls Redraw, which makes
 * the icons on its first run and later only switches them. Redraw also cuts the stored organ
 * counts to the capacities, and GetSkullsFillRate then works with the cut values. Fields named
 * green hold the white skulls.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The skulls of a fault, and over them those of the organ that shall answer it.</summary>
public sealed class SoulPanelSkullBarGUI : Behaviour
{
    public enum Align
    {
        Left = 0,
        Center = 1,
    }

    private const int SKULL_WIDTH = 12;
    private const int BAR_WIDTH = 182;
    private const int SHIFT = 48;

    public int negative_capacity = 3, positive_capacity = 3;
    public Widget? green_back, back;

    /// <summary>What fits, and what the organ offers.</summary>
    public ProgressBar? green_bar, red_bar, green_bar_potential, red_bar_potential;
    public SkullIconContainerGUI skull_red = null!, skull_white = null!;
    public Grid grid = null!;
    public Align bar_align = Align.Center;

    [Runtime] public int red_skulls_sin, green_skulls_sin, red_skulls_organ, green_skulls_organ;

    private readonly List<SkullIconContainerGUI> _skulls_red = [];
    private readonly List<SkullIconContainerGUI> _skulls_white = [];

    public void SetSkullValues(int red_skulls_sin, int white_skulls_sin, int red_skulls_organ, int white_skulls_organ)
    {
        (this.red_skulls_sin, green_skulls_sin) = (red_skulls_sin, white_skulls_sin);
        (this.red_skulls_organ, green_skulls_organ) = (red_skulls_organ, white_skulls_organ);
        Redraw();
    }

    /// <summary>1 when the organ has all that the fault asks for; more counts, too.</summary>
    public float GetSkullsFillRate()
    {
        // A fault of 2 red and 1 white against an organ with 1 and 1 gives (0.5 + 1) * 0.5 = 0.75.
        // The cast prevents whole-number division, and the test prevents division by 0.
        var red = red_skulls_sin > 0 ? (float)red_skulls_organ / red_skulls_sin : 0;
        var white = green_skulls_sin > 0 ? (float)green_skulls_organ / green_skulls_sin : 0;
        return (red + white) * 0.5f;
    }

    public void Redraw()
    {
        MakeSkulls();
        // Red skulls fill from the right and white ones from the left, so both start where the two
        // groups meet: of 3 red places, 2 skulls light the second and third.
        for (var i = 0; i < _skulls_red.Count; i++) _skulls_red[i].SetSkullActive(i >= _skulls_red.Count - red_skulls_sin);
        for (var i = 0; i < _skulls_white.Count; i++) _skulls_white[i].SetSkullActive(i < green_skulls_sin);
        green_skulls_organ = Math.Min(green_skulls_organ, positive_capacity);
        red_skulls_organ = Math.Min(red_skulls_organ, negative_capacity);
        Show(green_bar_potential, green_skulls_organ);
        // The potential bar shows all the organ has, this one only what the fault can use: 3
        // against 2 show as 3 and 2.
        Show(green_bar, Math.Min(green_skulls_organ, green_skulls_sin));
        Show(red_bar_potential, red_skulls_organ);
        Show(red_bar, Math.Min(red_skulls_organ, red_skulls_sin));
    }

    private void MakeSkulls()
    {
        // Icons are made once, so capacities changed after the first drawing add none. The
        // templates are hidden and only their copies shown.
        if (_skulls_red.Count + _skulls_white.Count > 0) return;
        skull_red.Node.SetActive(false);
        skull_white.Node.SetActive(false);
        for (var i = 0; i < negative_capacity; i++) _skulls_red.Add(skull_red.Node.Copy(grid.Node, active: true).Get<SkullIconContainerGUI>()!);
        for (var i = 0; i < positive_capacity; i++) _skulls_white.Add(skull_white.Node.Copy(grid.Node, active: true).Get<SkullIconContainerGUI>()!);
        grid.Reposition();
        var places = negative_capacity + positive_capacity;
        if (back != null) back.Width = (places * SKULL_WIDTH) + 3;
        // Centred, 6 places give 3 * 12 - 48 = -12 as the x position; aligned left, 6 * 12 - 48 =
        // 24. An odd count rounds up, so 5 places count as 3.
        var shifted = bar_align == Align.Left ? places : places - (places / 2);
        Node.LocalPosition = new Vector2((shifted * SKULL_WIDTH) - SHIFT, Node.LocalPosition.Y);
    }

    private static void Show(ProgressBar? bar, int skulls)
    {
        if (bar == null) return;
        bar.Node.SetActive(skulls > 0);
        // Turns skulls into a share of the bar's width: 3 give 37 / 182, about 0.2. The 1f also
        // makes this a float division.
        bar.Value = ((skulls * SKULL_WIDTH) + 1f) / BAR_WIDTH;
    }
}

/// <summary>A place for a skull, with one or without.</summary>
public sealed class SkullIconContainerGUI : Behaviour
{
    public Node? skull_obj;

    /// <summary>
    /// Only the skull is switched, so an empty place keeps its room in the row.
    /// </summary>
    public void SetSkullActive(bool is_active) => skull_obj?.SetActive(is_active);
}
