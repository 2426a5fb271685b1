using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>Seam: the phone's gamepad bridge. Until it is built there is none, and the window's gamepad is read.</summary>
public sealed class AndroidGamepadInput
{
    public bool Available => false;
    public bool Disconnected => false;
    public Vector2 Left => default;
    public Vector2 Right => default;

    public void BeginFrame()
    {
    }

    public bool Pressed(GamePadButton button) => false;
    public bool Held(GamePadButton button) => false;
}

/// <summary>Seam: the on-screen touch controls. Until they are built nobody presses them.</summary>
public sealed class AndroidGameplayControls
{
    public readonly List<GameKey> Pressed = [];
    public readonly List<GameKey> Held = [];

    public Vector2 Direction => default;

    /// <summary>A finger of this frame belongs to the controls.</summary>
    public bool CapturedTouch => false;

    public void ReadFrame(bool allowTouchHud)
    {
    }

    public void Reset()
    {
    }
}

/// <summary>Seam: the player's own gamepad and mouse buttons, and the prompt that asks for them.</summary>
public static class AndroidPhysicalControls
{
    public static void Load()
    {
    }

    /// <summary>The prompt is open and takes this frame's input.</summary>
    public static bool RouteCapture(GamePadController controller) => false;
}

/// <summary>Seam: how much the phone's picture may cost.</summary>
public static class AndroidGraphicsSettings
{
    public enum Level
    {
        Minimum,
        Medium,
        High,
        Maximum,
    }

    private const string KEY = "kestrune.graphics.level.v1";

    public static Level Current => (Level)Settings.Get(KEY, (int)Level.Medium);

    public static string DisplayName(Level level) => level switch
    {
        Level.Minimum => AndroidPortText.Get("Mínimo", "Minimum"),
        Level.Medium => AndroidPortText.Get("Médio", "Medium"),
        Level.High => AndroidPortText.Get("Alto", "High"),
        _ => AndroidPortText.Get("Máximo", "Maximum"),
    };

    public static void Set(Level level) => Settings.Set(KEY, (int)level);
}

/// <summary>Seam: the sizes of speech bubbles.</summary>
public static class AndroidBubbleSettings
{
    private const string KEY = "kestrune.ui.bubble-size.v1";

    private static readonly int[] _percents = [75, 100, 125, 150, 200];

    public static int Count => _percents.Length;
    public static int Current => Settings.Get(KEY, 1);

    public static string DisplayName(int step) => $"{_percents[step]}%";

    public static void Set(int step) => Settings.Set(KEY, Math.Clamp(step, 0, Count - 1));
}

/// <summary>Seam: the port layer's own texts, so far in two languages.</summary>
public static class AndroidPortText
{
    public static string Get(string portuguese, string english) => NQL.cur_lng?.id == "pt-br" ? portuguese : english;
}

/// <summary>Seam: bubbles larger or smaller by the player's choice. Where they may lie is known already.</summary>
public static class AndroidBubbleLayout
{
    private const float Edge = 0.025f;
    private const float ConversationMargin = 0.14f;
    private const float Gap = 0.02f;

    public static bool IsBelowEdge(float value, float edge, bool wasBelow, float band) => value < edge + (wasBelow ? band : -band);

    /// <summary>Replies to the right, speech to the left.</summary>
    public static Rect ConversationArea(Rect area, bool choices)
    {
        var (margin, half, gap) = (area.Height * ConversationMargin, area.Width / 2, area.Width * Gap);
        return new(choices ? area.X + half + gap : area.X, area.Y + margin, half - gap, area.Height - (2 * margin));
    }

    /// <summary>Who speaks at the same time speaks below each other.</summary>
    public static Rect SpeechLane(Rect area, int index, int count)
    {
        if (count < 2) return area;
        var height = area.Height / count;
        return new(area.X, area.Top - (height * (index + 1)), area.Width, height);
    }

    public static bool IsWorldAnchorVisible(Camera? camera, Vector2 position) => camera is { IsDestroyed: false } && camera.Sight.Contains(position);

    /// <summary>How far something on the screen has to move to lie in an area; what is larger lies in its middle.</summary>
    public static Vector2 Contain(Rect bounds, Rect area)
    {
        var inset = MathF.Min(area.Width, area.Height) * Edge;
        return new(Push(bounds.X, bounds.Width, area.X + inset, area.Width - (2 * inset)), Push(bounds.Y, bounds.Height, area.Y + inset, area.Height - (2 * inset)));
    }

    private static float Push(float from, float size, float low, float room) =>
        size >= room ? low + (room / 2) - from - (size / 2) : MathF.Max(low - from, MathF.Min(low + room - from - size, 0));
}

/// <summary>Seam: the phone's frame rate by battery, heat and choice.</summary>
public static class AndroidPerformanceSettings
{
    public static void ApplyFrameLimit(AndroidGraphicsSettings.Level level) => Window.TargetFrameRate = 60;
}

/// <summary>Seam: the zoom by two fingers.</summary>
public static class AndroidCameraZoom
{
    public static void NotifyNativeSize(Camera camera, float size)
    {
    }
}

/// <summary>Seam: the journal for reports.</summary>
public static class KestruneDiagnostics
{
    public static void Zone(string? id)
    {
    }

    public static void SceneReady(string id)
    {
    }

    public static void Mark(string operation, string state)
    {
    }
}

/// <summary>Seam: rows that only the phone's options have.</summary>
public static class AndroidMenuExtraRows
{
    public static void Prepare(Node window)
    {
    }

    public static void ApplyMobileLayout(OptionsMenuGUI options)
    {
    }
}

/// <summary>Seam: what phones add to the interface.</summary>
public static class AndroidMobileUiElements
{
    public static void Build(Node ui_root)
    {
    }
}
