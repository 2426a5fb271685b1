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
    Quest,
    /// <summary>On somebody's list.</summary>
    Errand,
    /// <summary>A page that explains something.</summary>
    Lesson,
    Illustration,
    /// <summary>A marked point, by its tag.</summary>
    Place,
    /// <summary>An object of the world, by its own tag.</summary>
    Tag,
    /// <summary>Somebody, by his tag or else by his id.</summary>
    Person,
    /// <summary>What an animation answers to.</summary>
    Gesture,
    /// <summary>What a scene sets out.</summary>
    Stage,
    /// <summary>What quests, stories and achievements wait to hear.</summary>
    Key,
    Formula,
}

/// <summary>This text, or each of this list, or each key, is the id of something else. The check of the content looks whether that exists.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NamesAttribute(Target target) : Attribute
{
    public Target target { get; } = target;
}
