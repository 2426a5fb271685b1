using System.Runtime.InteropServices;

namespace Hollowmere.Studio.Paint;

/// <summary>From fine vector art to the art grid: reduce by area, clean single pixels, draw the outlines.</summary>
public sealed partial class Picture
{
    private struct Cell
    {
        public int Ramp, Tone, Part;             // Ramp 0: empty
        public bool Placed;
    }

    /// <param name="outline">Draw a dark line around the whole.</param>
    /// <param name="inner">Draw shadows where one part lies before another.</param>
    /// <param name="cover">How much of an art pixel must be covered to count.</param>
    public Sprite Bake(bool outline = true, bool inner = true, float cover = .45f)
    {
        canvas.Flush();
        var cells = Reduce(cover);
        bitmap.Dispose();
        canvas.Dispose();
        Clean(cells);

        var sprite = new Sprite(width, height, originX, originY);
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                var cell = cells[y * width + x];
                if (cell.Ramp != 0) sprite[x, y] = Palette.ById(cell.Ramp)[cell.Tone - (inner && !cell.Placed ? Shade(x, y, cell.Part) : 0)];
                else if (outline) sprite[x, y] = Outline(x, y);
            }
        }
        return sprite;

        Cell At(int x, int y) => x >= 0 && y >= 0 && x < width && y < height ? cells[y * width + x] : default;

        // the outline is the darkest tone of the material beside it; grass has none, it grows out of the ground
        uint Outline(int x, int y)
        {
            int beside = new[] { At(x, y - 1), At(x - 1, y), At(x + 1, y), At(x, y + 1) }.FirstOrDefault(c => c.Ramp != 0).Ramp;
            return beside == 0 || Palette.IsTurf(beside) ? 0 : Palette.ById(beside)[0];
        }

        // what lies behind another part stands in its shadow
        int Shade(int x, int y, int own)
        {
            if (At(x, y - 1).Part > own || At(x - 1, y).Part > own) return 2;
            return At(x + 1, y).Part > own || At(x, y + 1).Part > own ? 1 : 0;
        }
    }

    /// <summary>In each block of fine pixels the material with the largest area wins, then the commonest tone inside it: edges stay hard.</summary>
    private Cell[] Reduce(float cover)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        var cells = new Cell[width * height];
        var areas = new Dictionary<uint, int>();
        var tones = new int[6];
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                areas.Clear();
                int covered = 0;
                uint winner = 0;
                for (int i = 0; i < Fine * Fine; i++)
                {
                    uint material = Material(pixels, x, y, i);
                    if ((material & 0xff00) == 0) continue;
                    covered++;
                    int area = areas[material] = areas.GetValueOrDefault(material) + 1;
                    if (winner == 0 || area > areas[winner]) winner = material;
                }
                if (covered < Fine * Fine * cover || covered == 0) continue;

                Array.Clear(tones);
                for (int i = 0; i < Fine * Fine; i++)
                    if (Material(pixels, x, y, i) == winner) tones[Math.Clamp((int)MathF.Round(Tone((int)(Pixel(pixels, x, y, i) & 255))), 0, 5)]++;

                uint blue = winner >> 16;
                cells[y * width + x] = new Cell
                {
                    Ramp = (int)(winner >> 11) & 31,
                    Part = (int)blue & LastPart,
                    Placed = (blue & PlacedFlag) != 0,
                    Tone = Array.IndexOf(tones, tones.Max()),
                };
            }
        }
        return cells;
    }

    private uint Pixel(ReadOnlySpan<uint> pixels, int x, int y, int i) => pixels[(y * Fine + i / Fine) * width * Fine + x * Fine + i % Fine];
    private uint Material(ReadOnlySpan<uint> pixels, int x, int y, int i) => Pixel(pixels, x, y, i) & 0xffff00;

    /// <summary>A pixel with no equal neighbour takes over the commonest tone around it within its own material.</summary>
    private void Clean(Cell[] cells)
    {
        int[] sides = [-1, 1, -width, width], corners = [-width - 1, -width + 1, width - 1, width + 1];
        var old = (Cell[])cells.Clone();
        var tones = new int[6];
        for (int y = 1; y < height - 1; y++)
        {
            for (int x = 1; x < width - 1; x++)
            {
                int at = y * width + x;
                var cell = old[at];
                if (cell.Ramp == 0 || cell.Placed) continue;
                Array.Clear(tones);
                foreach (int step in sides) if (old[at + step].Ramp == cell.Ramp) tones[old[at + step].Tone]++;
                int diagonal = corners.Count(step => old[at + step].Ramp == cell.Ramp && old[at + step].Tone == cell.Tone);
                if (tones[cell.Tone] == 0 && diagonal < 2 && tones.Max() > 0) cells[at].Tone = Array.IndexOf(tones, tones.Max());
            }
        }
    }
}
