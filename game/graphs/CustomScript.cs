using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A script on a node of its own.</summary>
public class CustomScript : Behaviour
{
    [Runtime] public bool started;
    [Runtime] public string script_name = "";
    [Runtime] public bool is_global;

    /// <summary>Who used the object that the script belongs to.</summary>
    [Runtime] public WorldGameObject? current_interractor;

    public void ForceStart() => started = true;

    public virtual void TerminateMe()
    {
        Enabled = false;
        Node.Destroy();
        Log.Info($"<color=orange>Terminating Script:</color> {script_name}, is_global = {is_global}");
    }
}
