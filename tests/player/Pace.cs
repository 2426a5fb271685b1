using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>
/// By nature he reads at a glance and never hesitates. At a human pace he takes the time of somebody who plays
/// for the first time; <see cref="Milestones"/> tells what that makes of the first hour.
/// </summary>
internal static class Pace
{
    private const float A_WORD = 60f / 200, REACTION = 0.5f, A_LOOK_AROUND = 3, DETOUR = 0.33f;

    public static bool IsHuman { get; set; }

    private static readonly HashSet<string> known = [];

    private static bool IsMoving(Key key) => key is Key.UpArrow or Key.DownArrow or Key.LeftArrow or Key.RightArrow;

    public static void Begin() => known.Clear();

    /// <summary>Before he presses a key he reads what he hasn't read yet, looks about where he hasn't been, and finds the key.</summary>
    public static void Think(Key next)
    {
        if (!IsHuman || IsMoving(next)) return;
        var window = BaseGUI.active_gui;
        LookFor(window?.window_type_name ?? Senses.Keeper.GetMyWorldZoneId());
        if (window is not null) Read(window.Node);
        else if (GUIElements.me.quest_list.Alive() is { } errands) Read(errands.Node);
        foreach (var line in SpeechBubbleGUI.all.Values.ToList()) Read(line.Node);
        foreach (var reply in MultiAnswerGUI.offered.ToList()) Read(reply.Node);
        Headless.Seconds(REACTION);
    }

    /// <summary>A place, a window or a kind of thing that he hasn't seen yet.</summary>
    public static void LookFor(string kind)
    {
        if (IsHuman && known.Add(kind)) Headless.Seconds(A_LOOK_AROUND);
    }

    /// <summary>Nobody knows the shortest way.</summary>
    public static void Stray(float walked)
    {
        if (IsHuman) Headless.Seconds(walked * DETOUR);
    }

    /// <summary>What goes away by itself before he is through is gone.</summary>
    private static void Read(Node page)
    {
        var words = page.GetAllBelow<Label>().Where(static label => label.Node.Active && known.Add(label.Text)).Sum(static label => label.Text.Split(' ', '\n').Count(static word => word.Any(char.IsLetter)));
        if (words > 0) Headless.Until(() => page == null || !page.Active, words * A_WORD);
    }
}
