/*
 * Holds a colour as four floats that arithmetic may carry outside 0 to 1; only packing into bytes
 * clamps them.
 */
using System.Globalization;

namespace Hollowmere.Engine;

/// <summary>Red, green, blue and alpha from 0 to 1. In content: "#c7554a", "#c7554a80" or [0.8, 0.3, 0.3, 1].</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
    public static Color operator *(Color a, float k) => new(a.R * k, a.G * k, a.B * k, a.A * k);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color Lerp(Color a, Color b, float t) =>
        new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

    /// <summary>
    /// Red lands in the lowest byte and alpha in the highest, the reverse of TryParse's digits:
    /// "#c7554a" gives 0xff4a55c7.
    /// </summary>
    public uint Packed => (uint)Byte(R) | (uint)Byte(G) << 8 | (uint)Byte(B) << 16 | (uint)Byte(A) << 24;

    /// <summary>Six or eight hexadecimal digits, with or without "#".</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        // A failed parse still hands out white.
        color = White;
        if (text.StartsWith("#")) text = text[1..];
        if (text.Length is not (6 or 8) || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint v)) return false;
        // Six digits get an opaque alpha, so both lengths split alike: c7554a becomes c7554aff.
        if (text.Length == 6) v = v << 8 | 0xff;
        color = new((v >> 24) / 255f, (v >> 16 & 255) / 255f, (v >> 8 & 255) / 255f, (v & 255) / 255f);
        return true;
    }

    /// <summary>
    /// Clamping keeps a channel out of its neighbours' bits; the added half rounds to nearest, so
    /// 0.5 gives 128.
    /// </summary>
    private static int Byte(float value) => (int)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}
