using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Where several of one kind live in the village, all but the first have a look of their own, by their tag.</summary>
public sealed class OwnLook : Behaviour
{
    public Dictionary<string, StateMachine> by_tag = [];

    protected override void OnUpdate()
    {
        if (Node.GetAbove<WorldGameObject>() is { } owner && by_tag.TryGetValue(owner.custom_tag, out var look)) Get<Animator>()!.Machine = look;
        Enabled = false;
    }
}
