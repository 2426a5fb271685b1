namespace Hollowmere;

/// <summary>A later part of an errand: from when on it is its turn, and where the arrow points then. Its text is "qt_errand_1", "qt_errand_2" ...</summary>
public sealed class QuestStep
{
    public SmartExpression when = new();

    /// <summary>The only day of the week on which it is its turn. -1 for any.</summary>
    public int weekday = -1;

    [Names(Target.Object)] public string arrow_wgo_obj_id = "";
    [Names(Target.Tag)] public string arrow_wgo_custom_tag = "";
    [Names(Target.Place)] public string arrow_place = "";
    public bool arrow_guest;

    public bool is_due => (weekday < 0 || weekday == MainGame.me.save.day_of_week) && when.EvaluateBoolean();
}
