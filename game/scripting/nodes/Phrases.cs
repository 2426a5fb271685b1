/*
 * Keeps in the save which replies are unlocked or barred, and works with the player's relations to
 * characters. The blacklist nodes share one collection in the save, so what one adds another can
 * find or remove. The relation nodes get a param name from GetRelationParam and use it on the
 * player's own params, not on the character's. That name is null when there is no character, and
 * each node must deal with this itself.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>Lets a reply that begins with "@" be chosen from now on.</summary>
public sealed class Flow_UnlockPhrase : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var phrase = In<string>("Phrase");
        Do(() => MainGame.me.save.UnlockPhrase(phrase));
    }
}

/// <summary>A reply that was said once is not offered again.</summary>
public sealed class Flow_BlackListPhrase : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var phrase = In<string>("Phrase");
        Do(() => MainGame.me.save.AddPhraseToBlackList(phrase));
    }
}

public sealed class Flow_AddPhraseToBlacklist : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (phrase, remove) = (In<string>("Phrase ID"), In<bool>("remove"));
        Do(() =>
        {
            // An empty phrase is refused before remove is looked at, so it is neither added nor
            // taken away.
            if (string.IsNullOrEmpty(phrase)) Log.Error("Phrase ID is null or empty!");
            else if (remove) MainGame.me.save.black_list_of_phrases.Remove(phrase);
            else MainGame.me.save.AddPhraseToBlackList(phrase);
        });
    }
}

public sealed class Flow_CheckPhraseInBlackList : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var contains = false;
        var next = Exit();
        var phrase = In<string>("Phrase");
        Out("Contains", () => contains);
        Enter(() =>
        {
            // The answer is that of the moment of entry; a later change to the list shows only
            // after the node is entered again.
            contains = MainGame.me.save.black_list_of_phrases.Contains(phrase);
            next.Fire();
        });
    }
}

/// <summary>A node about how the player stands with somebody, by default with whom the script belongs to.</summary>
public abstract class RelationNode : MyFlowNode
{
    /// <summary>Null, with a complaint, when it is nobody.</summary>
    protected string? GetRelationParam(string? npc_id)
    {
        // A given id wins; an empty one falls back to the object of the script. The result is null
        // only when there is no such object or it has no id.
        var id = string.IsNullOrEmpty(npc_id) ? wgo?.obj_id : npc_id;
        if (id == null) Log.Error($"{GetType().Name}: there is no character");
        // The id "smith" becomes "_rel_smith". Flow_PlayerParamCompare and its int twin build the
        // same form, so a change here must be made there too.
        return id == null ? null : $"_rel_{id}";
    }
}

public sealed class Flow_CompareRelation : RelationNode
{
    /// <summary>
    /// Differences below this count as equal: a relation of 10.005 against 10 fires "rel == value",
    /// one of 10.02 fires "rel &gt; value".
    /// </summary>
    private const float NEARLY = 0.01f;

    protected override void RegisterPorts()
    {
        var (id, value) = (In<string>("NPC id (\"\" if self)", "npc_id").Naming(Target.Object), In<float>("Value"));
        var (equal, more, less) = (Exit("rel == value"), Exit("rel > value"), Exit("rel < value"));
        Enter(() =>
        {
            // When there is no character the difference becomes the lowest float, which is neither
            // near zero nor above it, so "rel < value" fires whatever the value is.
            var difference = GetRelationParam(id) is { } param ? MainGame.me.player.GetParam(param) - value : float.MinValue;
            (MathF.Abs(difference) < NEARLY ? equal : difference > 0 ? more : less).Fire();
        });
    }
}

public sealed class Flow_AddRelation : RelationNode
{
    protected override void RegisterPorts()
    {
        var (id, value) = (In<string>("NPC id (\"\" if self)", "npc_id").Naming(Target.Object), In<float>("Value"));
        Do(() =>
        {
            // With no character nothing is added; GetRelationParam has already logged the reason.
            if (GetRelationParam(id) is { } param) MainGame.me.player.AddToParams(param, value);
        });
    }
}
