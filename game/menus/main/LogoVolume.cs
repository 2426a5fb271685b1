using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The logos sound before the game sets the volumes of its channels, so their sound asks the settings itself.</summary>
public sealed class LogoVolume : Behaviour
{
    protected override void OnWake()
    {
        if (Get<AmbientSound>() is { } sound) sound.Volume = GameSettings.me.volume_master / 100f * (GameSettings.me.volume_sfx / 100f);
    }
}
