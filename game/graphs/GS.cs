using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What scripts, and whoever starts them, can do to the whole game.</summary>
public static partial class GS
{
    private const string HOLDER = "* Global Scripts";

    private static Node? _globals_scripts;

    public static Node global_scripts => _globals_scripts.Alive() ?? (_globals_scripts = Scenes.FindNode(HOLDER) ?? Node.Create(HOLDER));

    /// <summary>Starts a graph of its own. There is no script, and no answer, when there is no such graph.</summary>
    public static CustomFlowScript? RunFlowScript(string uscript_name, CustomFlowScript.OnFinishedDelegate? on_finished = null) =>
        CustomFlowScript.Create(global_scripts, uscript_name, true, on_finished);

    /// <summary>"story" only runs; "story:event" and "story:event:text" also send it an event.</summary>
    public static void RunEndScript(string script)
    {
        var parts = script.Split(':');
        if (RunFlowScript(parts[0]) is not { } story || parts.Length == 1) return;
        story.StartBehaviour();
        if (parts.Length > 2) story.FireEvent(parts[1], parts[2]);
        else story.FireEvent(parts[1]);
    }

    internal static void AbandonAllScripts()
    {
        foreach (var script in Scenes.FindAll<CustomFlowScript>(inactiveToo: true)) script.Abandon();
    }

    public static bool IsPlayerEnable() => MainGame.me.player_char.control_enabled;

    public static void AddCameraTarget(Node transform) => CameraTools.AddToCameraTargets(transform);

    public static void RemoveCameraTarget(Node transform) => CameraTools.RemoveFromCameraTargets(transform);
}
