using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: music, and the volumes of the channels.</summary>
public partial class SmartAudioEngine : Behaviour
{
    public static SmartAudioEngine? me => Scenes.Find<SmartAudioEngine>();

    public static void SetChannelVolume(string channel, float volume, float extra_db)
    {
    }

    /// <summary>Stops all music and starts this.</summary>
    public static void PlayOnlyPlaylist(string controller, string clip)
    {
    }

    public static void StartPlaylistClip(string controller, string clip)
    {
    }

    public static void StopPlaylist(string controller)
    {
    }

    public void PlayOvrMusic(string music_id)
    {
    }

    public void StopOvrMusic(string music_id, bool force_immediate = false)
    {
    }
}

/// <summary>Seam: single sounds.</summary>
public static partial class Sounds
{
    public static void Init()
    {
    }

    public static void PlaySound(string name)
    {
    }
}

/// <summary>Seam: the world's day, weather and colours.</summary>
public partial class EnvironmentEngine
{
    public static void SetEngineGlobalState(State engine_state)
    {
    }

    public static void ApplyEnvironmentPreset(EnvironmentPreset? preset)
    {
    }
}

/// <summary>Seam: how a place looks.</summary>
public partial class EnvironmentPreset
{
    public static EnvironmentPreset? Load(string id) => Resources.Load<EnvironmentPreset>("Environment presets/" + id);
}

public partial class TimeOfDay
{
    // Seam: the part of the day that has passed.
    public static float GetTimeK() => 0.5f;
}

/// <summary>Seam: lamps and fires.</summary>
public static partial class DynamicLights
{
    public static void Init()
    {
    }
}

/// <summary>Seam: the shadows at hand.</summary>
public static partial class ShadowsPool
{
    public static void Init()
    {
    }
}

/// <summary>Seam: a bank of fog.</summary>
public static partial class FogObject
{
    public static void InitFog(Node? template)
    {
    }
}

/// <summary>Seam: puts what moves onto whole pixels and into its depth.</summary>
public static partial class RoundAndSortComponent
{
    public static void DisableComponentOnStaticObjects()
    {
    }
}

/// <summary>Seam: the sprites by name, in collections that load on demand.</summary>
public static partial class EasySpritesCollection
{
    public static void Load(string filename)
    {
    }

    public static void LoadAllAtlasesAsync(string atlases_list_name)
    {
    }
}

/// <summary>Seam: the world camera's ways and fades. Fades are over at once.</summary>
public static partial class CameraTools
{
    public static void ReCache()
    {
    }

    public static void MoveToPos(Vector2 pos)
    {
        if (MainGame.me.world_cam is { } camera) camera.Node.Position = pos;
    }

    public static void AddToCameraTargets(Node transform, bool remove_others = true, float duration = 0.7f) => MoveToPos(transform.Position);

    public static void RemoveFromCameraTargets(Node transform, float duration = 0.7f)
    {
    }

    public static void Fade(NQCommons.VoidDelegate? on_complete = null, float? time = null) => on_complete?.Invoke();

    public static void UnFade(NQCommons.VoidDelegate? on_complete = null, float? time = null) => on_complete?.Invoke();
}
