using Hollowmere.Engine;

namespace Hollowmere;

// The usual music knows day and night. A place, a person or a story lays its own over it.
public partial class SmartAudioEngine
{
    /// <summary>Laid over the usual music like any other, for a room that has only its own small sounds.</summary>
    public const string SILENCE = "silence";

    private const string MUSIC = "music";
    private const string OVR_MUSIC = "ovr_music";
    private const string DAY_MUSIC = "main";
    private const string NIGHT_MUSIC = "night";

    /// <summary>Before that, music does not give way: nobody wants it to change at every step over a threshold.</summary>
    public float min_ovr_music_time = 20;
    public float music_crossfade_time = 5;

    /// <summary>The latest plays.</summary>
    private readonly List<string> _ovr_musics = [];

    private float _cur_ovr_time;
    private string? _stop_ovr_music_asap;
    private ObjectDefinition? _cur_interaction_npc;

    private static Playlist pl_music => Audio.Playlist(MUSIC);
    private static Playlist pl_music_ovr => Audio.Playlist(OVR_MUSIC);

    public static bool IsOvrMusic(string music_id) => music_id == SILENCE || pl_music_ovr.Clips.Contains(music_id);

    public void PlayOvrMusic(string music_id)
    {
        Log.Info($"#snd# PlayOvrMusic: {music_id}");
        DropWaiting(unless: music_id);
        if (_ovr_musics.LastOrDefault() != music_id) _cur_ovr_time = 0;
        _ovr_musics.Remove(music_id);
        _ovr_musics.Add(music_id);
        ShowTop();
    }

    /// <summary>An empty id stops them all.</summary>
    public void StopOvrMusic(string music_id, bool force_immediate = false)
    {
        Log.Info($"#snd# StopOvrMusic: {music_id}");
        DropWaiting(unless: music_id);
        if (string.IsNullOrEmpty(music_id)) _ovr_musics.Clear();
        else if (_ovr_musics.LastOrDefault() == music_id && _cur_ovr_time <= min_ovr_music_time && !force_immediate)
        {
            _stop_ovr_music_asap = music_id;
            return;
        }
        else _ovr_musics.Remove(music_id);
        ShowTop();
    }

    /// <summary>A person or a scene takes its music away again, unless the place has the same.</summary>
    public void WithdrawOvrMusic(string music_id, bool force_immediate = false)
    {
        if (music_id != "" && music_id != MainGame.me.player_component?.current_zone?.ovr_music) StopOvrMusic(music_id, force_immediate);
    }

    public void OnStartNPCInteraction(ObjectDefinition npc)
    {
        if (ReferenceEquals(npc, _cur_interaction_npc)) return;
        OnEndNPCInteraction(null);
        _cur_interaction_npc = npc;
        if (npc.ovr_music != "") PlayOvrMusic(npc.ovr_music);
    }

    public void OnEndNPCInteraction(ObjectDefinition? npc)
    {
        if (_cur_interaction_npc is not { } current || (npc != null && !ReferenceEquals(npc, current))) return;
        WithdrawOvrMusic(current.ovr_music);
        _cur_interaction_npc = null;
    }

    /// <summary>Music that only waited for its time to be over does not come back behind another one.</summary>
    private void DropWaiting(string unless)
    {
        if (_stop_ovr_music_asap is { } waiting && waiting != unless) _ovr_musics.Remove(waiting);
        _stop_ovr_music_asap = null;
    }

    private void ShowTop()
    {
        var top = _ovr_musics.LastOrDefault();
        var sounds_over = top is not (null or SILENCE);
        if (sounds_over) pl_music_ovr.Play(top);
        pl_music_ovr.FadeTo(sounds_over ? 1 : 0, music_crossfade_time);
        pl_music.FadeTo(top is null ? 1 : 0, music_crossfade_time);
    }

    private void UpdateMusic(float dt)
    {
        if (_ovr_musics.Count > 0)
        {
            _cur_ovr_time += dt;
            if (_cur_ovr_time > min_ovr_music_time && _stop_ovr_music_asap is { } waiting) StopOvrMusic(waiting);
        }
        if (pl_music.Current is DAY_MUSIC or NIGHT_MUSIC) pl_music.Play(TimeOfDay.is_night ? NIGHT_MUSIC : DAY_MUSIC);
    }
}
