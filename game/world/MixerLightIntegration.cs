using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Through this, viewers of a live stream could take part in the game. The service is switched off: nothing happens at any
/// of these moments, and the menu is told that there is none.
/// </summary>
public sealed class MixerLightIntegration : Behaviour
{
    public static bool IsAvailable() => false;

    public static void ApplyEnableMode(bool on)
    {
    }

    public static void Init()
    {
    }

    public static void StartMixer()
    {
    }

    public static void StopMixer()
    {
    }

    public static void OnStartPlayingGame()
    {
    }

    public static void OnStopPlayingGame()
    {
    }

    public static void ProcessBody(Item body)
    {
    }
}

/// <summary>What viewers could play by themselves; nothing yet.</summary>
public sealed class MixerPlaysController : Behaviour
{
}
