using System.Diagnostics;
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Marks for the editor's view of the world. The game draws none, and the calls vanish from it.</summary>
public static class DebugDraw
{
    private const string EDITOR = "HOLLOWMERE_EDITOR";

    [Conditional(EDITOR)]
    public static void DrawCross(Vector3 coords, float size, Color color, float duration = 1, bool depth_test = false)
    {
    }

    [Conditional(EDITOR)]
    public static void DrawSquare(Vector3 coords, float size, Color color, float duration = 1, bool depth_test = false)
    {
    }

    [Conditional(EDITOR)]
    public static void DrawBox(Vector3 coords, Vector3 size, Color color, float duration = 1, bool depth_test = false)
    {
    }

    [Conditional(EDITOR)]
    public static void DrawBox(Rect b, Color color, float duration = 1, bool depth_test = false)
    {
    }
}
