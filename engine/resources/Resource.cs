namespace Hollowmere.Engine;

/// <summary>Marks classes whose instances are content that everybody shares: copying an object copies only the reference.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = true)]
public sealed class SharedAttribute : Attribute;

/// <summary>
/// Lets content set a private field or a property, and lets copies take it over.
/// Public fields have this anyway; <see cref="RuntimeAttribute"/> takes it from them.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ContentAttribute : Attribute;

/// <summary>A public field that is only the run's own state: not read from content, not taken over by copies.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RuntimeAttribute : Attribute;
