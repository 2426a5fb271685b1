/*
 * Reads and changes the player's numbers, compares them, and takes or gives back control of him.
 * Each node reaches the player through MainGame.me at the moment it runs or is asked, and keeps no
 * reference to him. The comparing nodes use the exits of CompareNode and so must call
 * RegisterExits before their entry can run. The last two nodes carry consequences over to him: the
 * gains and losses from an object's end, and the slide after a bad step.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

public sealed class Flow_GetPlayer : FunctionNode<WorldGameObject>
{
    protected override void RegisterPorts() => Give(static () => MainGame.me.player);
}

public sealed class Flow_GetPlayerParam : FunctionNode<float>
{
    protected override void RegisterPorts()
    {
        var param = In<string>("param");
        Give(() => MainGame.me.player.GetParam(param));
    }
}

public sealed class Flow_GetPlayerParamInt : FunctionNode<int>
{
    protected override void RegisterPorts()
    {
        var param = In<string>("param");
        Give(() => MainGame.me.player.GetParamInt(param));
    }
}

public sealed class Flow_SetPlayerParam : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (name, value) = (In<string>("Param name"), In<float>("Value"));
        Do(() => MainGame.me.player.SetParam(name, value));
    }
}

public sealed class Flow_AddPlayerParam : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (name, value) = (In<string>("Param name"), In<float>("Value"));
        Do(() => MainGame.me.player.AddToParams(name, value));
    }
}

/// <summary>"_rel" is the relation with whom the script belongs to.</summary>
public sealed class Flow_PlayerParamCompare : CompareNode
{
    protected override void RegisterPorts()
    {
        var (param, value) = (In<string>("param"), In<float>("value"));
        RegisterExits();
        // For an object whose obj_id is "smith", "_rel" reads "_rel_smith"; any other name is used
        // as it stands.
        Enter(() => Compare(MainGame.me.player.GetParam(param.Value == "_rel" ? $"_rel_{wgo?.obj_id}" : param), value));
    }
}

public sealed class Flow_PlayerParamCompareInt : CompareNode
{
    protected override void RegisterPorts()
    {
        var (param, value) = (In<string>("param"), In<int>("value"));
        RegisterExits();
        // Both whole numbers become floats on their way into Compare, which is exact up to
        // 16,777,216.
        Enter(() => Compare(MainGame.me.player.GetParamInt(param.Value == "_rel" ? $"_rel_{wgo?.obj_id}" : param), value));
    }
}

public sealed class Flow_PlayerFlag : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var param = In<string>("param");
        var (no, yes) = (Exit("== 0"), Exit("<color=green>✔</color>", ">= 1"));
        Enter(() =>
        {
            var n = MainGame.me.player.GetParamInt(param);
            // As in Flow_ParamFlag, a number below zero fires neither exit and the flow ends here.
            if (n >= 0) (n == 0 ? no : yes).Fire();
        });
    }
}

/// <summary>Takes the player's hands off the game, or gives it back.</summary>
public sealed class Flow_PlayerEnable : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (enable, cinematic) = (In<bool>("Enable player"), In<bool>("Affect cinematic"));
        Do(() =>
        {
            // The record in borrowed is changed before the switch: taking control away is
            // remembered, giving it back is forgotten. With no cfs there is no record to keep, and
            // the player is switched all the same.
            if (enable) cfs?.borrowed.ForgetControl();
            else cfs?.borrowed.RememberControl();
            GS.SetPlayerEnable(enable, cinematic);
        });
    }
}

public sealed class Flow_IsPlayerEnable : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var enabled = false;
        var (yes, no) = (Exit("Yes"), Exit("No"));
        // The answer is stored within the condition, so the output port already has it when "Yes"
        // or "No" fires.
        Enter(() => ((enabled = GS.IsPlayerEnable()) ? yes : no).Fire());
        Out("is enable?", () => enabled);
    }
}

/// <summary>What the player gains or loses when an object comes to its end.</summary>
public sealed class Flow_add_player_param_after_hp_0_k : MyFlowNode
{
    protected override void RegisterPorts() => DoWith(In<WorldGameObject>("WGO"), static found =>
    {
        if (found.obj_def is not { } definition) return;
        // A clone, so that the scaling below stays away from the numbers in the definition, which
        // are needed again for the next object.
        var gains = definition.add_player_param_after_hp_0.Clone();
        // The share is worked out for this very object: an hp of -10 with a share of 0.5 becomes
        // -5. Without an expression the numbers go to the player unscaled.
        if (definition.add_player_param_after_hp_0_k is { has_expression: true } share) gains *= share.EvaluateFloat(found);
        MainGame.me.player.AddToParams(gains);
        // Only a loss of hp is shown here; a gain or a zero is added without a bubble.
        if (gains.hp < 0) EffectBubblesManager.ShowStackedHP(MainGame.me.player, gains.hp);
    });
}

/// <summary>He has stepped into something that cows leave behind: he slides on, and his boots tell where he has been.</summary>
public sealed class PlayerSteppedOnShit : MyFlowNode
{
    private const float USUAL_ACCELERATION = 0.98f;
    private const float SLIPPERY = 0.38f;
    private const float ALWAYS = 2;

    protected override void RegisterPorts()
    {
        var (speed, acceleration) = (In<float>("speed"), In<float>("acceleration"));
        var (friction, decrease) = (In<float>("friction"), In<float>("decrease speed"));
        Do(() =>
        {
            // All four modifiers get the same decrease; only their values differ.
            MovementComponent.Modifier For(float value) => new(value, decrease);
            // The order of the arguments decides what each modifier acts on. Two inputs are
            // shifted first: an acceleration of 0.98 becomes 0, a friction of 0.1 becomes 0.48.
            // The third is a constant, and speed goes in as it came.
            MainGame.me.player_char.SetMovementModifiers(For(acceleration - USUAL_ACCELERATION), For(friction + SLIPPERY), For(ALWAYS), For(speed));
            // If the player component is missing, the slide is still set and only the trail stays
            // as it was.
            MainGame.me.player_component?.ForceTrailChange(Ground.GroudType.Shit);
        });
    }
}
