/*
 * Reflects over the types in the assembly of GameBalance and reports string constants whose field
 * has a target in References, but whose value doesn't exist there.
 */
using System.Reflection;

namespace Hollowmere.Studio.Check;

/// <summary>Constants of the program that say what they name.</summary>
internal static class CodeCheck
{
    private const BindingFlags Constants = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// IsLiteral is asked first because GetRawConstantValue throws for a static field that is no
    /// constant.
    /// </summary>
    public static IEnumerable<string> Run() =>
        from type in typeof(GameBalance).Assembly.GetTypes()
        from field in type.GetFields(Constants)
        where field.IsLiteral
        let target = References.TargetOf(field)
        let id = field.GetRawConstantValue() as string
        where target is not null && id is not null && !References.Exists(target.Value, id)
        select $"{type.Name}.{field.Name}: there is no {References.NameOf(target.Value)} \"{id}\"";
}
