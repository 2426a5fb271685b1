namespace Hollowmere;

/// <summary>When a quest starts, succeeds and fails, and what it gives.</summary>
public partial class QuestDefinition : BalanceBaseObject
{
    public SmartExpression start_trigger = new();
    public SmartExpression success_trigger = new();
    public SmartExpression fail_trigger = new();
    public List<string> start_key = [];
    public GameRes rew_on_success_params = new();
    public GameRes rew_on_fail_params = new();
    public bool one_time_quest;
    [Names(Target.Script)] public string start_script = "";
    [Names(Target.Script)] public string success_script = "";
    [Names(Target.Script)] public string fail_script = "";
    public bool quest_visible;

    /// <summary>Nobody minds if it takes a while. Such errands wait for each other, by asking for WantsNow().</summary>
    public bool can_wait;

    /// <summary>A step on the road to the seventh day. The arrow prefers it to other errands, unless those can only be done today.</summary>
    public bool is_story;

    /// <summary>After so many days somebody else has seen to it. 0: it waits for ever.</summary>
    public int lasts;

    /// <summary>Comes with every cart: it is news to nobody, and other errands don't wait for it.</summary>
    public bool is_routine;

    /// <summary>What it takes is at hand. Until then neither the arrow nor the folded list sends him there.</summary>
    public SmartExpression ready_when = new();

    // Where the tutorial's arrow points: at the nearest such object, if there is none at who wears the tag, and if that one is
    // away or asleep, at the marked place.
    [Names(Target.Tag)] public string arrow_wgo_custom_tag = "";
    [Names(Target.Object)] public string arrow_wgo_obj_id = "";

    [Names(Target.Place)] public string arrow_place = "";

    /// <summary>It points at whoever of the dead lies about, before all others.</summary>
    public bool arrow_guest;

    /// <summary>Where it points instead while he carries something over his head, and once a guest lies there.</summary>
    [Names(Target.Object)] public string arrow_when_carrying = "";

    /// <summary>Before this holds there is nothing yet to be shown.</summary>
    public SmartExpression arrow_when = new();

    /// <summary>What has to be made for it: who comes to make it finds it at once. Of several things it is the first that can be made.</summary>
    [Names(Target.Craft)] public List<string> makes = [];

    /// <summary>The only day of the week on which it can be done: on others the arrow doesn't send him there. -1 for any.</summary>
    public int arrow_weekday = -1;

    /// <summary>What it goes on with. The last one whose time has come counts.</summary>
    public List<QuestStep> steps = [];

    public List<SmartExpression> success_expressions = [];
    public List<SmartExpression> fail_expressions = [];
}
