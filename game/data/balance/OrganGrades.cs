namespace Hollowmere;

/// <summary>
/// Organs differ in what they add to a body: 0 to 3 red skulls and 0 to 3 white ones. Only the plain organ stands in the
/// data; "heart:heart_1_2" and its fifteen brothers follow from it.
/// </summary>
internal static class OrganGrades
{
    public const int MOST = 3;

    private static readonly string[] ORGANS = ["flesh", "blood", "fat", "skin", "heart", "brain", "intestine"];

    public static string Name(string organ, int red, int white) => $"{organ}:{organ}_{red}_{white}";

    /// <summary>The same organ, as worn as it is, with one white skull more or one red, three at most.</summary>
    public static Item Enhance(Item organ, bool is_white)
    {
        var (red, white) = (organ.GetRedSkullsValue(), organ.GetWhiteSkullsValue());
        var better = new Item(organ);
        better.SetItemID(Name(organ.id.Split(':')[0], Math.Min(MOST, red + (is_white ? 0 : 1)), Math.Min(MOST, white + (is_white ? 1 : 0))));
        return better;
    }

    public static bool IsOrgan(Item item) => ORGANS.Contains(item.id.Split(':')[0]);

    public static void AddTo(List<ItemDefinition> items)
    {
        foreach (var organ in ORGANS)
        {
            if (items.Find(item => item.id == organ || item.id == $"{organ}:{organ}") is not { } plain) continue;
            for (var red = 0; red <= MOST; red++)
                for (var white = 0; white <= MOST; white++)
                {
                    var id = Name(organ, red, white);
                    if (!items.Exists(item => item.id == id)) items.Add(plain.AsOrgan(id, red, white));
                }
        }
    }
}
