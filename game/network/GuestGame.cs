namespace Hollowmere;

/// <summary>In the host's world there are no stories for a guest. Back in the menu, his own games are his again.</summary>
internal sealed class GuestGame : GamePart
{
    public override void Begin(GameSave save)
    {
        if (CustomNetworkManager.is_guest) FlowScriptEngine.SetEnabled(false);
    }

    public override void Stop() => CustomNetworkManager.is_guest = false;
}
