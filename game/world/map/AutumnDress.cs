namespace Hollowmere;

/// <summary>The turnips and straw men of All Souls, which stand ready in places/autumn.yaml.</summary>
internal static class AutumnDress
{
    private const string ALL_OF_IT = "gd_autumn";

    public static bool IsUp => WorldMap.GetGDPointByGDTag(ALL_OF_IT, false) is { Node.ActiveSelf: true };

    public static void Show(bool on) => WorldMap.GetGDPointByGDTag(ALL_OF_IT)?.Node.SetActive(on);
}
