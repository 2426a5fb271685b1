using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>Measures each frame while somebody wants to know, and writes the frame rate on the screen.</summary>
public sealed class KestruneDiagnosticsHost : Behaviour
{
    private const int SmallestLetters = 18, LinesOnScreen = 34, Width = 160, Margin = 8;
    private const float Line = 0.045f, SmallestLine = 28, AboveText = 0.35f;

    private static readonly Color Pale = new(1, 0.92f, 0.6f, 0.95f);

    private double lastFrame;
    private int displayedFps = -1;
    private string overlayText = "";
    private BitmapFont? font;

    public bool SamplingEnabled { get; set; }
    public bool OverlayEnabled { get; set; }

    /// <summary>Only the menus leave room for it.</summary>
    private static bool HasRoom => BaseGUI.opened_windows is [] or [.., MainMenuGUI or CreditsGUI or OptionsMenuGUI or InGameMenuGUI or SaveSlotsMenuGUI];

    protected override void OnEnable()
    {
        lastFrame = Time.Real;
        Host.Paused += KestruneDiagnostics.SetPaused;
        Host.Draw += DrawOverlay;
    }

    protected override void OnDisable()
    {
        Host.Paused -= KestruneDiagnostics.SetPaused;
        Host.Draw -= DrawOverlay;
    }

    /// <summary>The game's own frame time never tells of a long one.</summary>
    protected override void OnUpdate()
    {
        double now = Time.Real;
        if (SamplingEnabled || OverlayEnabled) KestruneDiagnostics.Sample(Time.Frame, now, (float)(now - lastFrame), SamplingEnabled);
        lastFrame = now;
    }

    private void DrawOverlay()
    {
        if (!OverlayEnabled || !HasRoom) return;
        font ??= Resources.Load<BitmapFont>("ui_fonts/small_font_bold")!;
        int fps = (int)MathF.Round(KestruneDiagnostics.CurrentFps);
        if (fps != displayedFps) (displayedFps, overlayText) = (fps, fps <= 0 ? "— FPS" : $"{fps} FPS");
        var safe = Screen.SafeArea;
        var style = new TextStyle(font, Math.Max(SmallestLetters, Screen.Height / LinesOnScreen));
        float above = AboveText * Math.Max(safe.Height * Line, SmallestLine);
        Overlay.Begin();
        Overlay.Write(overlayText, style, FindPlace(safe) - new Vector2(0, above + font.LineHeight * style.Scale / 2f), Pale);
        Overlay.End();
    }

    /// <summary>At the top: in the middle, or in the right corner beside a menu.</summary>
    private static Vector2 FindPlace(Rect safe) => new(BaseGUI.opened_windows is [] ? safe.Center.X : safe.Right - Margin - Width / 2, safe.Top);
}
