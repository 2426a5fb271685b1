using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// Looks straight at the scene from its node's place. Screen points are pixels from the lower left corner, y up.
/// </summary>
public sealed class Camera : Behaviour
{
    private static readonly List<Camera> Cameras = [];

    internal readonly CameraPicture Picture;

    public Camera() => Picture = new(this);

    /// <summary>Half the height of the view, in world units.</summary>
    public float HalfHeight = 360;

    /// <summary>One bit for each node layer that this camera shows.</summary>
    public uint Layers = uint.MaxValue;

    /// <summary>It shows only what lies between these depths, counted from its own. Without any, everything.</summary>
    [Runtime] public (float Near, float Far)? Depths;

    /// <summary>The part of the picture that it fills, from 0 to 1.</summary>
    public Rect Viewport = new(0, 0, 1, 1);

    /// <summary>Cameras draw in rising order, one over the other.</summary>
    public int Order;

    /// <summary>Painted before anything else; clear (alpha 0) keeps what the cameras before it drew.</summary>
    public Color Background = Color.Black;

    /// <summary>
    /// World units to a pixel of the sprites. The picture is then drawn in those pixels, lit and enlarged; at 0 the camera
    /// draws straight into the window, unlit.
    /// </summary>
    public float ArtPixel;

    /// <summary>
    /// Whom the camera follows, if anybody. With art pixels, both would tremble against each other by parts of a pixel;
    /// this node's picture is kept still instead, and the ground moves in whole ones.
    /// </summary>
    [Runtime] public Node? Steady;

    /// <summary>Covers the finished picture: for fading out and in.</summary>
    [Runtime] public Color Veil = Color.Clear;

    /// <summary>
    /// While the half height changes, the largest that it may become: its picture is made once for all of them. At 0 the
    /// picture is no larger than what is seen.
    /// </summary>
    [Runtime] public float RoomFor;

    /// <summary>Draws into this picture instead of the window.</summary>
    [Runtime] public RenderTarget? Target;

    /// <summary>All running cameras, in their order of drawing.</summary>
    public static IReadOnlyList<Camera> All => InOrder;

    internal static List<Camera> InOrder
    {
        get
        {
            for (int i = 1; i < Cameras.Count; i++)         // a short list that is nearly always sorted
                for (int k = i; k > 0 && Cameras[k].Order < Cameras[k - 1].Order; k--) (Cameras[k], Cameras[k - 1]) = (Cameras[k - 1], Cameras[k]);
            return Cameras;
        }
    }

    /// <summary>The first running camera that shows a node layer.</summary>
    public static Camera? Of(int layer)
    {
        foreach (var camera in InOrder) if (camera.Shows(layer)) return camera;
        return null;
    }

    /// <summary>What it sees in this frame, as found after the late updates.</summary>
    public SeenVisuals Seen { get; } = new();

    public bool Shows(int layer) => (Layers >> layer & 1) != 0;

    /// <summary>The pixels that it fills.</summary>
    public Rect Pixels
    {
        get
        {
            float width = Target?.Width ?? Screen.Width, height = Target?.Height ?? Screen.Height;
            return new(Viewport.X * width, Viewport.Y * height, Viewport.Width * width, Viewport.Height * height);
        }
    }

    /// <summary>Nothing stays visible of what was in the window before.</summary>
    internal bool CoversWindow => Target is null && Viewport == new Rect(0, 0, 1, 1) && (ArtPixel > 0 || Background.A >= 1);

    public float HalfWidth => HalfHeight * Pixels.Width / Pixels.Height;

    /// <summary>The world around what it sees; exact unless the camera is turned.</summary>
    public Rect Sight
    {
        get
        {
            var size = new Vector2(HalfWidth, HalfHeight) * 2;
            return Node.Rotation == 0 ? Rect.Around(Node.Position, size)
                : Rect.Around(default, size).Transform(Matrix3x2.CreateRotation(Node.Rotation * (MathF.PI / 180)) * Matrix3x2.CreateTranslation(Node.Position));
        }
    }

    /// <summary>
    /// Each effect that sits here draws its first picture, which takes long, and nobody sees it. Called behind a loading
    /// picture: else the first rain would stutter.
    /// </summary>
    public void TryEffects() => Picture.TriesEffects = true;

    /// <summary>From world points to -1..1 across the view.</summary>
    public Matrix3x2 View
    {
        get
        {
            var view = Matrix3x2.CreateTranslation(-Node.Position);
            if (Node.Rotation != 0) view *= Matrix3x2.CreateRotation(-Node.Rotation * (MathF.PI / 180));
            return view * Matrix3x2.CreateScale(1 / HalfWidth, 1 / HalfHeight);
        }
    }

    public Vector2 ToScreen(Vector2 world)
    {
        var seen = Vector2.Transform(world, View);
        var pixels = Pixels;
        return pixels.Min + (seen + Vector2.One) / 2 * pixels.Size;
    }

    public Vector2 ToWorld(Vector2 screen)
    {
        var pixels = Pixels;
        var seen = (screen - pixels.Min) / pixels.Size * 2 - Vector2.One;
        return Matrix3x2.Invert(View, out var back) ? Vector2.Transform(seen, back) : Node.Position;
    }

    protected internal override void OnEnable() => Cameras.Add(this);
    protected internal override void OnDisable() => Cameras.Remove(this);
    protected internal override void OnDestroy() => Picture.Unload();
}
