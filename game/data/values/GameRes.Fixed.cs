/*
 * Maps four names to the bag's own fields; Fixed hands out a reference, so one lookup serves
 * reading and writing.
 */
namespace Hollowmere;

// The four values that every bag has.
public sealed partial class GameRes
{
    private const string HP = "hp";
    private const string PROGRESS = "progress";
    [Names(Target.Item)] private const string MONEY = "money";
    private const string DURABILITY = "durability";

    private static readonly string[] fixed_names = [HP, PROGRESS, MONEY, DURABILITY];

    internal static bool IsFixed(string name) => name is HP or PROGRESS or MONEY or DURABILITY;

    private ref float Fixed(string name)
    {
        switch (name)
        {
            case HP: return ref _hp;
            case PROGRESS: return ref _progress;
            case MONEY: return ref _money;
            // Any other name lands here, so a caller checks IsFixed first or passes a name from
            // fixed_names.
            default: return ref _durability;
        }
    }
}
