namespace Hollowmere;

public sealed partial class PlayerComponent
{
    /// <summary>A window opens: the work ends at once.</summary>
    public void OnAnyWindowOpenStopUsingTool()
    {
        var tool = wgo.components.tool;
        if (!tool.playing_animation) return;
        tool.StopUsingTool(false, true, false);
        wgo.components.character.OnStopped();
    }
}
