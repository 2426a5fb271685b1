namespace Hollowmere;

/// <summary>What an id in the content can stand for.</summary>
public enum Target
{
    Item,
    /// <summary>The class of a window that opens for an object.</summary>
    Window,
    Object,
    Craft,
    Group,
    Zone,
    ProductType,
    Work,
    Buff,
    Perk,
    Technology,
    Job,
    Reservoir,
    PrayEvent,
    Rule,
    /// <summary>A story's graph, or a formula behind a colon.</summary>
    Script,
    Sprite,
    Sound,
    Music,
    Text,
}

/// <summary>This text of a record, or each of this list, is the id of something else. The check of the content looks whether that exists.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NamesAttribute(Target target) : Attribute
{
    public Target target { get; } = target;
}
