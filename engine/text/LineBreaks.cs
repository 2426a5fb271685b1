namespace Hollowmere.Engine;

/// <summary>Where a line may end within a run of signs that has no spaces, as Chinese and Japanese have.</summary>
public static class LineBreaks
{
    private const string NeverFirst = "、。，．・：；！？」』】〉》〕）］｝ーっゃゅょぁぃぅぇぉゎッャュョァィゥェォヮヵヶ々ゝゞヽヾ〜～";
    private const string NeverLast = "「『【〈《〔（［｛“‘";

    /// <summary>Chinese and Japanese signs stand by themselves; Korean words end at spaces, as ours do.</summary>
    public static bool MayBreak(char before, char next) => IsIdeograph(next) && !NeverFirst.Contains(next) && !NeverLast.Contains(before);

    private static bool IsIdeograph(char c) => c is >= '\u2e80' and <= '\uff60' and not (>= '\u3130' and <= '\u318f' or >= '\uac00' and <= '\ud7ff');
}
