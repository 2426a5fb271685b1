namespace Hollowmere;

/// <summary>Seam: pictures that tell a part of the story, with a line below.</summary>
public static partial class IllustrationsGUI
{
    /// <summary>The answer is how long the line should stay.</summary>
    public static float ShowSubtitle(string text) => SpeechBubbleGUI.CalculateWaitTime(NQL.L(text).Length);

    public static void HideSubtitle()
    {
    }
}
