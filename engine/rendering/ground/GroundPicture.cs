namespace Hollowmere.Engine;

/// <summary>
/// A painted piece of ground. There are only as many as cameras have lately needed; those long unseen are painted over.
/// </summary>
internal sealed class GroundPicture
{
    private const int Spare = 12;                   // so many unseen ones are kept, for whoever walks back
    private static readonly List<GroundPicture> All = [];

    private GroundTiles owner = null!;
    private int lastUsed;

    public RenderTarget Target { get; } = new(1, 1);

    /// <summary>Makes sure that tiles have a picture. False when it still has to be painted.</summary>
    public static bool Keep(ref GroundPicture? picture, GroundTiles tiles)
    {
        bool painted = ReferenceEquals(picture?.owner, tiles);
        if (!painted) picture = Take(tiles);
        picture!.lastUsed = Time.Frame;
        return painted;
    }

    public void Free(GroundTiles tiles)
    {
        if (!ReferenceEquals(owner, tiles)) return;
        Target.Unload();
        All.Remove(this);
    }

    private static GroundPicture Take(GroundTiles tiles)
    {
        GroundPicture? oldest = null;
        int unseen = 0;
        foreach (var picture in All)
        {
            if (picture.lastUsed >= Time.Frame - 1) continue;
            unseen++;
            if (oldest is null || picture.lastUsed < oldest.lastUsed) oldest = picture;
        }
        if (oldest is null || unseen < Spare) All.Add(oldest = new());
        oldest.owner = tiles;
        oldest.Target.Resize((int)(tiles.Area.Width * 48), (int)(tiles.Area.Height * 48));
        return oldest;
    }
}
