using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>
/// What of the HUD depends on the phone's screen. The errands stand between the button that pauses and the keeper, and the
/// border of low health reaches to the picture's edges, while all else ends before the notch.
/// </summary>
internal sealed class PhoneHud : Behaviour
{
    private const int Margin = 5, Padding = 8, WidestLine = 150;

    /// <summary>Half of the keeper, and a little air.</summary>
    private const int BesideKeeper = 16;

    /// <summary>What a screen needs for health, strength and the buttons that zoom, and for each errand between them.</summary>
    private const int AroundErrands = 140, ErrandHeight = 45;

    private QuestListGUI errands = null!;
    private (Rect, int) laidOutFor;

    public static void Arrange(GUIElements gui) => gui.hud.Node.GetOrAdd<PhoneHud>().errands = gui.quest_list;

    protected override void OnLateUpdate()
    {
        errands.Get<Widget>()!.Alpha = BaseGUI.active_gui is SleepGUI or FishingGUI || MultiAnswerGUI.HasVisibleChoices ? 0 : 1;        // these need their room
        var now = (Screen.SafeArea, AndroidControlLayout.Revision);
        if (now == laidOutFor) return;
        laidOutFor = now;
        int notch = (int)(Screen.SafeArea.X / InterfaceRoot.UnitPixels);
        if (Node.GetBelow<LowHealthGUI>()?.Get<Widget>() is { Left: { } left, Right: { } right }) (left.Offset, right.Offset) = (-notch, notch);
        PlaceErrands(notch);
    }

    private void PlaceErrands(int notch)
    {
        var pause = AndroidControlLayout.ButtonRect(AndroidControlLayout.Control.Pause, Screen.SafeArea);
        bool isBeside = pause.X - Screen.SafeArea.X < pause.Width / 2;         // unless the player has moved it away
        int left = (isBeside ? (int)(pause.Right / InterfaceRoot.UnitPixels) - notch : 0) + Margin;
        errands.Get<Widget>()!.Left!.Offset = left;
        var screen = InterfaceRoot.ScreenSize;
        errands.FitInto(Math.Min(WidestLine, (int)screen.X / 2 - BesideKeeper - notch - left - Padding), ((int)screen.Y - AroundErrands) / ErrandHeight);
    }
}
