namespace Hollowmere;

/// <summary>Saves a field although it is not public.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SmartSerialize : Attribute;

/// <summary>Keeps a field out of the binary save, whatever else marks it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SmartDontSerialize : Attribute;

/// <summary>Hooks of a record that must tidy or check itself around saving and loading. An error refuses the save, and its backup is tried.</summary>
public interface ISmartCustomSerialize
{
    void OnSmartPreSerialize()
    {
    }

    void OnSmartPostDeserialize()
    {
    }
}
