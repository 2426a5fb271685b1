namespace Hollowmere.Engine;

/// <summary>
/// Hears when its colliders and others pass through each other and at least one of them is a trigger. Implement what
/// you need. Calls come after each fixed step, to all behaviours on the collider's node and on its body's, if one of the
/// two colliders has a <see cref="RigidBody"/> of whatever kind. What is switched off is left at once; its own side hears nothing.
/// </summary>
public interface ITriggerListener
{
    void OnTriggerEnter(Collider other) { }

    /// <summary>In each later fixed step, moving or not.</summary>
    void OnTriggerStay(Collider other) { }

    void OnTriggerExit(Collider other) { }
}

/// <summary>The same for colliders that are both solid.</summary>
public interface ICollisionListener
{
    void OnCollisionEnter(Collider other) { }
    void OnCollisionStay(Collider other) { }
    void OnCollisionExit(Collider other) { }
}
