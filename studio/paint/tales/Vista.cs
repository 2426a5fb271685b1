using static Hollowmere.Studio.Paint.Palette;

namespace Hollowmere.Studio.Paint;

/// <summary>
/// A view of the country, put together from what stands in it: sky, ground, things, and the light of an hour over all of
/// them. Things stand where their feet are; whoever comes later stands in front.
/// </summary>
internal sealed class Vista(int width, int height, int seed)
{
    /// <summary>How far it shines to both sides and up, and how strongly.</summary>
    private readonly record struct Lamp(float X, float Y, float Reach, float High, float Power);

    /// <summary>The colour of lamplight, and of snow.</summary>
    private static readonly float[] warm = [1f, .66f, .2f];
    private const uint Snow = 0xffc2d9d3;

    /// <summary>An even pattern in which two tones of the sky mix.</summary>
    private static readonly int[] woven = [0, 8, 2, 10, 12, 4, 14, 6, 3, 11, 1, 9, 15, 7, 13, 5];

    private readonly Sprite picture = new(width, height);
    private readonly int[] thing = new int[width * height];
    private readonly List<Lamp> lamps = [];
    private readonly Random random = new(seed);
    private int things;

    public float R(float a, float b) => a + ((b - a) * random.NextSingle());

    /// <summary>From above down to the horizon, each tone running into the next.</summary>
    public Vista Sky(int horizon, params uint[] tones)
    {
        for (int y = 0; y < horizon; y++)
        {
            for (int x = 0; x < width; x++)
            {
                float at = (float)y / horizon * (tones.Length - 1);
                int step = (int)at + ((at % 1 * 16) > woven[(x & 3) + ((y & 3) * 4)] ? 1 : 0);
                picture[x, y] = tones[Math.Min(step, tones.Length - 1)];
            }
        }
        return this;
    }

    public Vista Stars(int count, int lowest)
    {
        for (int i = 0; i < count; i++) picture[(int)R(0, width), (int)R(0, lowest)] = (Bone[i % 3 + 3] & 0xffffff) | 0xfe000000;
        return this;
    }

    /// <summary>The game's own ground, below an outline of one's choice; towards the horizon it lies flatter.</summary>
    public Vista Ground(string material, string outline, int horizon = 0)
    {
        using var area = Shapes.Svg(outline);
        var tiles = new Dictionary<int, Sprite>();
        for (int y = 0; y < height; y++)
        {
            float depth = horizon == 0 ? y : (y - horizon) * (2.2f - (.6f * (y - horizon) / (height - horizon)));
            for (int x = 0; x < width; x++)
            {
                float ragged = MathF.Sin((x * .9f) + (y * .31f)) + MathF.Sin((x * .23f) - (y * 1.3f));
                if (!area.Contains(x + ragged, y + (ragged * .6f))) continue;
                int down = (int)depth % Expanse.Height, number = (down / TileNoise.Tile * Expanse.Across) + (x / TileNoise.Tile % Expanse.Across);
                if (!tiles.TryGetValue(number, out var tile)) tiles[number] = tile = Catalogue.Paint($"ground_{material}_15_{number}");
                (picture[x, y], thing[(y * width) + x]) = (tile[x % TileNoise.Tile, down % TileNoise.Tile], 0);
            }
        }
        return this;
    }

    /// <summary>Lies on the ground, but not where people walk.</summary>
    public Vista SnowOn(int from, string trodden, float thick)
    {
        using var path = Shapes.Svg(trodden);
        for (int y = from; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                float patch = TileNoise.Soft(x / 30f, y / 17f, 3, 64, 64), walked = path.Contains(x + (patch * 9), y) ? .3f : 1;
                picture[x, y] = Mix(picture[x, y], Snow, Math.Clamp((thick + patch - .5f) * walked, 0, .92f));
            }
        }
        return this;
    }

    /// <param name="far">How much of it the air takes away.</param>
    public Vista Stand(string name, int x, int y, float size = 1, float far = 0, bool snow = false)
    {
        var sprite = size == 1 ? Catalogue.Paint(name) : Picture.Reduced(size, () => Catalogue.Paint(name));
        return Stand(sprite, x, y, far, snow);
    }

    public Vista Stand(Sprite sprite, int x, int y, float far = 0, bool snow = false, bool shade = true)
    {
        things++;
        if (shade && far < .5f) Shade(x, y, MathF.Min(sprite.Width * .34f, 17));
        for (int i = 0; i < sprite.Width; i++)
        {
            for (int j = 0; j < sprite.Height; j++)
            {
                int column = x - sprite.X + i, row = y - sprite.Y + j;
                if (sprite[i, j] == 0 || column < 0 || row < 0 || column >= width || row >= height) continue;
                bool shines = sprite[i, j] >> 24 == 0xfe;
                uint seen = far > 0 && !shines ? Mix(sprite[i, j], Slate[1], far) : sprite[i, j];
                if (snow && !shines && (sprite[i, j - 1] == 0 || (sprite[i, j - 2] == 0 && i % 3 > 0))) seen = Mix(seen, Snow, .8f);
                (picture[column, row], thing[(row * width) + column]) = (seen, things);
            }
        }
        return this;
    }

    /// <summary>What is painted for this one picture.</summary>
    public Vista Paint(Action<Picture> paint, bool outline = true)
    {
        var p = new Picture(width, height, 0, 0, seed);
        paint(p);
        return Stand(p.Bake(outline: outline), 0, 0, shade: false);
    }

    /// <summary>A lantern or a fire; without reach it is only seen.</summary>
    public Vista Shine(float x, float y, float reach, float high, float power = 1)
    {
        lamps.Add(new(x, y, reach, high, power));
        return this;
    }

    public Vista Falls(int flakes)
    {
        for (int i = 0; i < flakes; i++) picture.Box((int)R(0, width), (int)R(0, height), i % 4 == 0 ? 2 : 1, i % 4 == 0 ? 2 : 1, 0xfe000000 | (Bone[3 + (i % 3)] & 0xffffff));
        return this;
    }

    /// <summary>The hour dims everything, lamps bring it back in gold, and edges that face a lamp catch it.</summary>
    public Sprite Lit(float[] above, float[] below)
    {
        var lit = new Sprite(width, height);
        for (int y = 0; y < height; y++) for (int x = 0; x < width; x++) lit[x, y] = picture[x, y] >> 24 == 0xfe ? picture[x, y] | 0xff000000 : Light(x, y, above, below);
        return lit;
    }

    private uint Light(int x, int y, float[] above, float[] below)
    {
        float light = 0, rim = 0;
        int at = (y * width) + x;
        foreach (var lamp in lamps)
        {
            float u = (x - lamp.X) / lamp.Reach, v = (y - lamp.Y) / lamp.High, far = (u * u) + (v * v);
            if (far >= 1) continue;
            float shine = lamp.Power * (1 - far) * (1 - far);
            light += shine;
            int towards = at - Math.Sign(x - (int)lamp.X);
            if (thing[at] > 0 && towards >= 0 && towards < thing.Length && thing[towards] < thing[at] && MathF.Abs(u) > .05f) rim += shine;
        }
        light = MathF.Round(MathF.Min(light, 1.15f) * 18) / 18;
        uint colour = picture[x, y], result = 0xff000000;
        float grey = ((colour >> 16 & 255) * .3f) + ((colour >> 8 & 255) * .6f) + ((colour & 255) * .1f);
        for (int k = 0; k < 3; k++)
        {
            float own = colour >> (16 - (8 * k)) & 255, hour = float.Lerp(above[k], below[k], (float)y / height);
            own = (own * hour) + ((((2 * own) + grey) / 3 * light) + (MathF.Min(rim, 1) * 80)) * warm[k];
            result |= (uint)Math.Clamp(own, 0, 255) << (16 - (8 * k));
        }
        return result;
    }

    private void Shade(int x, int y, float reach)
    {
        for (int j = (int)(-reach * .3f); j <= reach * .3f; j++)
            for (int i = (int)-reach; i <= reach; i++)
                if ((i * i / (reach * reach)) + (j * j / (reach * reach * .09f)) < 1 && picture[x + i + 3, y + j] is var ground and not 0) picture[x + i + 3, y + j] = Mix(ground, Coal[1], .3f);
    }
}
