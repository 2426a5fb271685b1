namespace Hollowmere;

public static class EnumExtentions
{
    /// <summary>Whether any of the flags is set.</summary>
    public static bool Is<T>(this T value, T flags) where T : struct, Enum => (Convert.ToInt32(value) & Convert.ToInt32(flags)) != 0;

    public static bool IsNot<T>(this T value, T flags) where T : struct, Enum => !value.Is(flags);
}

/// <summary>The members of an enumeration, typed.</summary>
public static class Enum<T> where T : struct, Enum
{
    public static T Parse(string value) => Enum.Parse<T>(value);

    public static List<T> GetValues() => [.. Enum.GetValues<T>()];
}
