using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A named group of kinds of objects.</summary>
public sealed class ObjectGroupDefinition : BalanceBaseObject
{
    public List<string> aura_emitters = [];
    public List<string> aura_receivers = [];
    [Names(Target.Sprite)] public string tech_icon = "";

    /// <summary>The members, found when the balance is loaded.</summary>
    [Runtime] public List<ObjectDefinition> objects = [];

    public static void LinkObjectsToGroups()
    {
        foreach (var group in GameBalance.me.object_groups)
            group.objects = GameBalance.me.objs_data.FindAll(obj => obj.DoesBelongToGroup(group.id));
    }
}
