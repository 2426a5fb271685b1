using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Something that content can ask about, put on an object as a behaviour.</summary>
public abstract class SmartCondition : Behaviour
{
    public abstract bool CheckCondition();

    public virtual string GetName() => GetType().Name.Replace(nameof(SmartCondition), "").Trim('_');
}
