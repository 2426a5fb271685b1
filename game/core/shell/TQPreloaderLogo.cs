namespace Hollowmere;

/// <summary>A logo: the name of a sprite or a template, how long it stays, and how large.</summary>
public sealed class TQPreloaderLogo
{
    public string obj = "";
    public float time = 2;
    public float scale = 1;
}
