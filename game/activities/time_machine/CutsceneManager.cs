namespace Hollowmere;

/// <summary>Shows a scene of the story once more.</summary>
public static class CutsceneManager
{
    public const string EXTRA_PATH = "DLC_stories/";

    public static void ExecuteCutscene(string flowscript_name, CustomFlowScript.OnFinishedDelegate? on_finished) =>
        GS.RunFlowScript(EXTRA_PATH + flowscript_name, on_finished);
}
