using Hollowmere.Engine;

namespace Hollowmere;

// The object's own script, and scripts that somebody starts on it.
public partial class WorldGameObject
{
    private const string OBJECT_SCRIPTS = "WGO Scripts/";

    private const string TALK = "talk_";

    private const string SWITCHED_OFF = "switched_off";

    private GraphOwner? _fsc;

    /// <summary>A name that begins with ":" is no script but a formula about the object.</summary>
    public CustomFlowScript? AttachFlowScript(string flowscript_name, WorldGameObject? interractor = null, CustomFlowScript.OnFinishedDelegate? on_finished = null)
    {
        if (flowscript_name is not ("" or [':', ..]))
        {
            // Who is in the middle of a talk can't begin it a second time, whoever asks.
            if (FindScript(flowscript_name) is { } talking)
            {
                if (Conversation.GoesOn(talking, this)) return talking;
                talking.TerminateMe();
            }
            var script = CustomFlowScript.Create(Node, flowscript_name, false, on_finished);
            script?.current_interractor = interractor;
            // What a story gives somebody to do is no talk, and several may do it at once.
            if (obj_def?.IsNPC() == true && (interractor != null || flowscript_name.StartsWith(TALK, StringComparison.Ordinal))) Conversation.Begin(script, this);
            return script;
        }
        if (flowscript_name is [':', .. var formula]) SmartExpression.Of(formula)?.Evaluate(this);
        on_finished?.Invoke(flowscript_name);
        return null;
    }

    /// <summary>What comes of a finished craft: "g:name" runs a story of the whole world, "name:event:text" sends it an event, all else belongs to the object.</summary>
    public void RunEndScript(string script)
    {
        if (script.StartsWith("g:", StringComparison.Ordinal)) GS.RunFlowScript(script[2..]);
        else if (script.IndexOf(':') > 0) GS.RunEndScript(script);
        else AttachFlowScript(script);
    }

    /// <summary>A story has taken it out of the world for a while. Nobody's coming near brings it back, and the save remembers.</summary>
    public bool is_switched_off => data.GetParam(SWITCHED_OFF) > 0;

    public void SwitchByStory(bool on)
    {
        if (on != is_switched_off) return;
        data.SetParam(SWITCHED_OFF, on ? 0 : 1);
        Node.SetActive(on);
        if (on) Redraw();
    }

    /// <summary>Gives the object the script of its kind. One that had another before goes on with the new one at once.</summary>
    public void CheckNeededAttachedScript()
    {
        if (obj_def is not { attached_script: not "" } || CustomFlowScript.GetGraph(OBJECT_SCRIPTS + obj_def.attached_script) is not { } graph) return;
        if (_fsc.Alive() is { } running)
        {
            if (running.Graph == graph) return;
            running.Graph = graph;
            running.StartBehaviour();
            return;
        }
        _fsc = Node.Add<GraphOwner>();
        _fsc.Graph = graph;
    }

    private void SendToScript(string event_id, string? param) => _fsc.Alive()?.SendEvent(event_id, param);

    private CustomFlowScript? FindScript(string name)
    {
        for (var i = 0; i < Node.ChildCount; i++)
            if (Node.Child(i).Get<CustomFlowScript>() is { Enabled: true } script && script.script_name == name) return script;
        return null;
    }
}
