using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: override music and the sounds of zones and weather are still to come; the rest is heard.</summary>
public partial class SmartAudioEngine : Behaviour
{
    private const float MUSIC_FADE = 1;

    public static SmartAudioEngine? me => Scenes.Find<SmartAudioEngine>();

    public static void StopAllPlaylists() => Audio.StopPlaylists(MUSIC_FADE);

    /// <summary>Behind a menu the game sounds as if through a door.</summary>
    public void SetDullMusicMode(bool dull)
    {
        Audio.Of(Channel.Music).CutOff = dull ? 900 : MixerChannel.Open;
        Audio.Of(Channel.Effects).CutOff = Audio.Of(Channel.Environment).CutOff = dull ? 5000 : MixerChannel.Open;
        if (dull) Sounds.OnWindowOpened();
    }

    public void TransitionToSnapshot(string snapshot_name, float time) => Audio.TransitionTo(snapshot_name, time);

    public void StopAllSmartSounds()
    {
    }

    public static void SetChannelVolume(string channel, float volume, float extra_db)
    {
        var x = (MathF.Log10(volume + 0.1f) + 1) * 0.96f;
        var decibels = (x < 0 ? 0 : MathF.Min(x, 1)) * 80 - 80 + extra_db;
        switch (channel)
        {
            case "master": Audio.Master.Decibels = decibels; break;
            case "music": Audio.Of(Channel.Music).Decibels = decibels; break;
            case "speech": Audio.Of(Channel.Voice).Decibels = decibels; break;
            case "sfx": Audio.Of(Channel.Effects).Decibels = Audio.Of(Channel.Environment).Decibels = decibels; break;
        }
    }

    /// <summary>Stops all music and starts this.</summary>
    public static void PlayOnlyPlaylist(string controller, string clip)
    {
        StopAllPlaylists();
        Audio.Playlist(controller).Play(clip);
    }

    public static void StartPlaylistClip(string controller, string clip) => Audio.Playlist(controller).Play(clip);

    public static void StopPlaylist(string controller) => Audio.Playlist(controller).Stop();

    public void PlayOvrMusic(string music_id)
    {
    }

    public void StopOvrMusic(string music_id, bool force_immediate = false)
    {
    }
}

/// <summary>Seam: sounds that have a place in the world are still to come.</summary>
public static partial class Sounds
{
    private static readonly HashSet<string> _played_sounds = [];
    private static int _played_frame;

    public enum ElementType
    {
        Unknown,
        Button,
        ItemCell,
    }

    public static bool WasAnySoundPlayedThisFrame() => _played_frame == Time.Frame && _played_sounds.Count > 0;

    public static void OnWindowOpened() => PlaySound("win_open");

    public static void OnClosePressed() => PlaySound("win_close");

    public static void OnGUIClick() => PlaySound("gui_click");

    public static void OnGUITabClick() => PlaySound("tab_click");

    public static void OnGUIHover(ElementType element_type) => PlaySound(element_type == ElementType.ItemCell ? "gui_hover_light" : "gui_hover");

    /// <summary>What has a place in the world is heard from the world camera.</summary>
    public static void Init() => Audio.Listener = MainGame.me.world_cam.Alive()?.Node;

    /// <summary>Each sound once a frame.</summary>
    public static void PlaySound(string name)
    {
        if (GUIElements.gui_is_initializing) return;
        if (_played_frame != Time.Frame) _played_sounds.Clear();
        _played_frame = Time.Frame;
        if (_played_sounds.Add(name)) Audio.Play(name);
    }
}

/// <summary>Seam: the world's day, weather and colours.</summary>
public partial class EnvironmentEngine
{
    public static void Init()
    {
    }

    public static void ResetStates()
    {
    }

    public static EnvironmentEngineData? PrepareForSave() => null;

    public static void DeserializeData(EnvironmentEngineData? loaded)
    {
    }

    public static void SetTime(float time)
    {
    }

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

    public static void SetTimeK(float k)
    {
    }

    public static SerializedTimeOfDay? ToSerialized() => null;

    public static void FromSerialized(SerializedTimeOfDay data)
    {
    }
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
    public static void Init()
    {
    }

    public static void ReCache()
    {
    }

    public static void MoveToPos(Vector2 pos)
    {
        if (MainGame.me.world_cam is { } camera) camera.Node.Position = pos;
    }

    public static void AddToCameraTargets(Node transform, bool remove_others = true, float duration = 0.7f)
    {
        if (MainGame.me.world_cam is { } camera) camera.Node.GetOrAdd<CameraFollower>().target = transform;
    }

    public static void RemoveFromCameraTargets(Node transform, float duration = 0.7f)
    {
        if (MainGame.me.world_cam?.Get<CameraFollower>() is { } follower && follower.target == transform) follower.target = null;
    }

    public static void Fade(NQCommons.VoidDelegate? on_complete = null, float? time = null) => on_complete?.Invoke();

    public static void UnFade(NQCommons.VoidDelegate? on_complete = null, float? time = null) => on_complete?.Invoke();
}

/// <summary>Seam: the short voices of those who speak.</summary>
public partial class SmartSpeechEngine : Behaviour
{
    public enum VoiceID
    {
        None = 0,
        Skull = 1,
    }

    public static SmartSpeechEngine? me => Scenes.Find<SmartSpeechEngine>();

    public void PlayVoiceSound(VoiceID voice_id, float volume = 1)
    {
    }
}

/// <summary>Seam: puts a part of the interface onto whole pixels, where it does not lie there by itself.</summary>
public partial class PixelPerfectGUI : Behaviour
{
    public void Snap()
    {
    }
}

/// <summary>Seam: never changes its active state.</summary>
public partial class AlwaysActiveOrInactive : Behaviour
{
    public bool should_be_active = true;

    public void UpdateState() => Node.SetActive(should_be_active);
}

/// <summary>Seam: lets objects copy each other's animation.</summary>
public static partial class MimicAnimationController
{
    public static void Init()
    {
    }
}

/// <summary>Seam: footprints.</summary>
public static partial class LeaveTrailComponent
{
    public static void RemoveAllTrailsFromTheScene()
    {
    }
}

/// <summary>Seam: the shadows that follow the sun.</summary>
public static partial class ObjectDynamicShadow
{
    public static void InitOnGameStart()
    {
    }
}

/// <summary>Seam: the pictures of all collections.</summary>
public static partial class EasySpriteCollectionManager
{
    public static void EnsureAllAtlasesLoaded(Action on_loaded) => on_loaded();
}

/// <summary>Seam: keeps the world camera on one object.</summary>
public sealed class CameraFollower : Behaviour
{
    private const float SOFTNESS = 6;

    [Runtime] public Node? target;

    protected override void OnLateUpdate()
    {
        if (Node.Get<Camera>() is { } camera) camera.Steady = target;
        if (target == null) return;
        var share = 1 - MathF.Exp(-SOFTNESS * Time.Delta);
        Node.Position = Vector2.Lerp(Node.Position, target!.Position, share);
    }
}
