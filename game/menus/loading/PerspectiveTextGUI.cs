using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A story told on a text that slides away into the distance, with a murmuring voice.</summary>
public sealed class PerspectiveTextGUI : BaseGUI
{
    private const float CAM_FIELD_OF_VIEW = 83;
    private const float CAM_FADE_TIME = 3;
    private const float CAM_NEAR_CLIP_PLANE = 0.01f;
    private const float EASTERN_SPEED_COEFF = 0.25f;
    private const float START_DELAY = 0.01f;
    private const float VOICE_DELAY = 2;
    private const float VOICE_VOLUME = 0.3f;

    /// <summary>Where the eye begins and ends, above the text's middle; the depth is its distance.</summary>
    public Node camera_start_go = null!;
    public Node camera_end_go = null!;

    /// <summary>Units a second.</summary>
    public float slide_speed = 12;

    /// <summary>How far the eye looks up along the text, in degrees.</summary>
    public float camera_rot_x = -40;
    public Label ui_label = null!;
    [Names(Target.Music)] public string music_id = "";

    private readonly SmartSpeechEngine.VoiceID _voice = SmartSpeechEngine.VoiceID.Skull;
    private Action? _on_finished;
    private float _slide_speed;
    private float _y;
    private float _z;
    private bool _is_sliding;
    private bool _fade_is_played;
    private bool _is_talking_now;
    private int _syll_count;

    public override void Init()
    {
        ui_label.Filled += Project;
        base.Init();
    }

    public void OpenSlidingText(Action? on_finished)
    {
        Open(false);
        ui_label.Alpha = 1;
        SmartAudioEngine.me?.PlayOvrMusic(music_id);
        NQTimer.AddTimer(START_DELAY, () =>
        {
            (_y, _z) = (camera_start_go.LocalPosition.Y, camera_start_go.LocalDepth);
            _on_finished = on_finished;
            _slide_speed = NQL.IsEastern() ? slide_speed * EASTERN_SPEED_COEFF : slide_speed;
            (_fade_is_played, _is_sliding) = (false, true);
            NQTimer.AddTimer(VOICE_DELAY, () => _is_talking_now = _is_sliding);
        });
    }

    /// <summary>Whoever has read enough need not wait for the last line.</summary>
    public override void OnClosePressed()
    {
        if (_is_sliding) FadeOut();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (_is_sliding) Slide();
        if (_is_talking_now) Talk();
    }

    private void Slide()
    {
        _y -= Time.Delta * _slide_speed;
        ui_label.Refresh();
        if (_y <= camera_end_go.LocalPosition.Y) FadeOut();
    }

    private void FadeOut()
    {
        if (_fade_is_played) return;
        _fade_is_played = true;
        WidgetExtensions.ChangeAlpha(ui_label, 1, 0, CAM_FADE_TIME);            // the camera's darkness lies behind the window
        CameraTools.Fade(Close, CAM_FADE_TIME);
    }

    private void Close()
    {
        _is_talking_now = _is_sliding = false;
        Hide(false);
        SmartAudioEngine.me?.StopOvrMusic(music_id);
        CameraTools.UnFade(() => _on_finished?.Invoke(), CAM_FADE_TIME);
    }

    private void Talk()
    {
        SmartSpeechEngine.me?.PlayVoiceSound(_voice, VOICE_VOLUME);
        if (++_syll_count < Chance.Range(50, 120)) return;
        _syll_count = 0;
        _is_talking_now = false;
        NQTimer.AddTimer(Chance.Range(0.4f, 1.2f), () => _is_talking_now = _is_sliding);
    }

    /// <summary>Puts every corner of the text where the tilted eye sees it.</summary>
    private void Project(Widget widget, Span<Quad> quads)
    {
        var (sin, cos) = MathF.SinCos(camera_rot_x * (MathF.PI / 180));
        var scale = InterfaceRoot.ScreenSize.Y / 2 / MathF.Tan(CAM_FIELD_OF_VIEW / 2 * (MathF.PI / 180));
        foreach (ref var quad in quads) (quad.A, quad.B, quad.C, quad.D) = (See(quad.A), See(quad.B), See(quad.C), See(quad.D));

        Vector2 See(Vector2 p)
        {
            var up = p.Y - _y;
            var away = MathF.Max(CAM_NEAR_CLIP_PLANE, (_z * cos) - (up * sin));
            return new Vector2(p.X, (up * cos) + (_z * sin)) * (scale / away);
        }
    }
}
