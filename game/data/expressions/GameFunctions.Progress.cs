/*
 * Supplies name and delegate pairs that both parser factories of this class register; save is
 * looked up at each call, so a parser made once follows whichever save is current.
 */
namespace Hollowmere;

// The calendar and what the player has learned.
internal static partial class GameFunctions
{
    private static GameSave save => MainGame.me.save;

    private static (string, ExpressionFunction)[] ProgressFunctions =>
    [
        ("GetDay", (_, _) => save.day),
        ("GetTime", (_, _) => TimeOfDay.GetTimeK()),
        ("GetTotalTime", (_, _) => MainGame.game_time),
        ("GetSessionTime", (_, _) => MainGame.session_time),
        ("CanLearn", static (_, _) => GameBalance.me.techs_data.Exists(static tech => tech.GetState() == TechDefinition.TechState.AvailableForPurchase)),
        ("UnlockCraft", UnlockCraft),
        ("IsCraftUnlocked", (a, v) => save.unlocked_crafts.Contains(a[0].EvaluateAsString(v))),
    ];

    /// <summary>
    /// An id already in the list isn't added twice, and the answer is true either way.
    /// </summary>
    private static Value UnlockCraft(IExpression[] a, IDictionary<string, Value>? v)
    {
        var id = a[0].EvaluateAsString(v);
        if (!save.unlocked_crafts.Contains(id)) save.unlocked_crafts.Add(id);
        return true;
    }
}
