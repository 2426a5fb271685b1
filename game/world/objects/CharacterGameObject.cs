namespace Hollowmere;

/// <summary>Lets content say that an object is a character.</summary>
public class CharacterGameObject : WorldGameObject;

/// <summary>Lets content say that an object is a dead body.</summary>
public class DeadBodyGameObject : CharacterGameObject;
