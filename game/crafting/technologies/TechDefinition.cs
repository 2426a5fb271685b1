using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A technology: its price, its parents and what it unlocks.</summary>
public sealed partial class TechDefinition : BalanceBaseObject
{
    public const int MAX_VISIBLE_UNLOCKS = 3;

    /// <summary>The kinds of technology points.</summary>
    public static readonly List<string> TECH_POINTS = ["r", "g", "b", "v", "gratitude_points"];

    private List<TechUnlock>? _unlocks_list;

    public enum TechState
    {
        Purchased,
        Unavailable,
        AvailableForPurchase,
        Hidden,
        Invisible,
    }

    public int branch_type;
    public GameRes price = new();

    /// <summary>What has to be bought before.</summary>
    [Runtime] public readonly List<TechDefinition> parents = [];

    [Runtime] public readonly List<TechDefinition> children = [];

    // Ids that begin with "@" unlock without being shown.
    [Names(Target.Craft)] public List<string> crafts = [];
    [Names(Target.Group)] public List<string> works = [];
    public List<string> phrases = [];
    [Names(Target.Perk)] public List<string> perks = [];

    [Names(Target.Technology)][Content] private string[] _parents = [];
    public float x;
    public float y;
    [Names(Target.Sprite)] public string icon = "";
    public string flowscript = "";
    public bool hidden;
    public bool invisible;

    /// <summary>How it stands in the running game.</summary>
    public TechState GetState()
    {
        var save = MainGame.me.save;
        if (invisible && !save.visible_techs.Contains(id)) return TechState.Invisible;
        if (hidden && !save.revealed_techs.Contains(id)) return TechState.Hidden;
        if (parents.Exists(static parent => parent.GetState() == TechState.Hidden)) return TechState.Hidden;
        if (save.unlocked_techs.Contains(id)) return TechState.Purchased;
        return save.CanBuyTech(id) ? TechState.AvailableForPurchase : TechState.Unavailable;
    }

    public List<TechUnlock> GetUnlocksList() => _unlocks_list ??=
    [
        .. crafts.Select(static id => new TechUnlock(id, TechUnlock.TechUnlockType.Craft)),
        .. works.Select(static id => new TechUnlock(id, TechUnlock.TechUnlockType.Work)),
        .. phrases.Select(static id => new TechUnlock(id, TechUnlock.TechUnlockType.Phrase)),
        .. perks.Select(static id => new TechUnlock(id, TechUnlock.TechUnlockType.Perk)),
    ];

    /// <summary>Those that there is a place for.</summary>
    public List<TechUnlock> GetVisibleUnlocksList()
    {
        var visible = GetUnlocksList().FindAll(static unlock => unlock.visible);
        if (visible.Count <= MAX_VISIBLE_UNLOCKS) return visible;
        Log.Error($"Can't draw more than {MAX_VISIBLE_UNLOCKS} tech unlocks (MAX_VISIBLE_UNLOCKS const), tech_id = {id}");
        return visible[..MAX_VISIBLE_UNLOCKS];
    }

    /// <summary>What a technology does beyond the lists of the save, which has them already.</summary>
    public void ApplyTech()
    {
        foreach (var perk in perks) MainGame.me.save.UnlockPerk(GameSave.WithoutMark(perk));
        if (flowscript != "") GS.RunFlowScript(flowscript);
    }

    /// <summary>Forgets the names of what it unlocks.</summary>
    public void ResetLanguageCache()
    {
        foreach (var unlock in GetUnlocksList()) unlock.ResetLanguageCache();
    }
}
