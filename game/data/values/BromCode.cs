/*
 * Turns small scripts into statements and runs them on bags of numbers. FromString splits the text
 * into lines and Parse sorts each into an equation, a call or a plain expression; they pile up in
 * one list that Run walks in order, as often as wanted. Equations write to the bag given to Run or
 * to a named one, and calls go to the caller's delegate. An equation or call that can't be carried
 * out is logged and skipped, and the next ones still run.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Statements of job steps, one a line: "hp += 5", "chest.money = 3" or "npc.talk(a, b)".</summary>
public sealed partial class BromCode
{
    public delegate void CallDelegate(string obj, string method_name, string[] pars);

    private readonly List<BromCodeItem> _equations = [];

    public BromCode()
    {
    }

    public BromCode(string code) => FromString(code);

    [GeneratedRegex(@"^([^ =\+\*\-\/]+) *([\+\*\-\/]?=) *(.+)$")]
    private static partial Regex EquationPattern { get; }

    /// <summary>
    /// For "npc.talk(a, b)" the groups are "npc", "talk" and "a, b"; for "talk(a)" the first group
    /// is empty.
    /// </summary>
    [GeneratedRegex(@"^([^\.]*?)\.?([^\.\(\)]+)\((.*)\)$")]
    private static partial Regex MethodPattern { get; }

    /// <summary>Adds the statements of a text to those already here.</summary>
    public void FromString(string code)
    {
        foreach (var raw_line in code.Split('\n'))
        {
            var line = raw_line.Trim('\r', ' ', '\t').Replace('\r', ' ').Replace('\t', ' ').Replace("  ", " ");
            if (line != "") _equations.Add(Parse(line));
        }
    }

    /// <summary>
    /// dlg and objects may be null as long as no statement needs them.
    /// </summary>
    public void Run(GameRes res, CallDelegate? dlg, Dictionary<string, GameRes>? objects = null)
    {
        foreach (var item in _equations)
        {
            if (item.code_type == BromCodeItem.CodeType.Equation) RunEquation(item, res, objects);
            else if (item.code_type == BromCodeItem.CodeType.FunctionCall) Call(item, dlg);
        }
    }

    private static BromCodeItem Parse(string line)
    {
        if (EquationPattern.Match(line) is { Success: true } equation)
        {
            // The texts stand in the order of EquationType, so "+=" at index 1 becomes Plus;
            // reordering either one breaks the cast. code_type stays at its default, Equation.
            return new BromCodeItem
            {
                var_name = equation.Groups[1].Value,
                eq_type = (BromCodeItem.EquationType)Array.IndexOf(["=", "+=", "-=", "*=", "/="], equation.Groups[2].Value),
                value = equation.Groups[3].Value,
            };
        }
        if (MethodPattern.Match(line) is { Success: true } method)
        {
            // Empty brackets give one empty parameter, not none, because splitting an empty text
            // yields one piece.
            return new BromCodeItem
            {
                code_type = BromCodeItem.CodeType.FunctionCall,
                var_name = method.Groups[1].Value,
                value = method.Groups[2].Value,
                pars = [.. method.Groups[3].Value.Split(',').Select(par => par.Trim(' '))],
            };
        }
        return new BromCodeItem { code_type = BromCodeItem.CodeType.Expression, value = line };
    }

    private static void RunEquation(BromCodeItem item, GameRes res, Dictionary<string, GameRes>? objects)
    {
        if (!float.TryParse(item.value, CultureInfo.InvariantCulture, out var number))
        {
            Log.Error($"Syntax error in: {item}");
            return;
        }
        var name = item.var_name;
        // Only this method's own reference is switched to the found bag, so the next statement
        // starts from Run's bag again.
        if (name.Contains('.') && !FindTarget(ref name, ref res, objects)) return;
        // A name not yet in the bag counts as 0, so "wood += 5" makes it 5 and "wood *= 5" stores
        // 0.
        var before = res.Get(name);
        res.Set(name, item.eq_type switch
        {
            BromCodeItem.EquationType.Plus => before + number,
            BromCodeItem.EquationType.Minus => before - number,
            BromCodeItem.EquationType.Multiply => before * number,
            BromCodeItem.EquationType.Divide => before / number,
            _ => number,
        });
    }

    /// <summary>Splits "object.value" and finds the object's bag.</summary>
    private static bool FindTarget(ref string name, ref GameRes res, Dictionary<string, GameRes>? objects)
    {
        // Exactly one dot is accepted; "a.b.c" fails.
        if (name.Split('.') is not [var object_name, var value_name])
        {
            Log.Error($"Syntax error at variable name: {name}");
            return false;
        }
        if (objects == null)
        {
            Log.Error("Objects is null");
            return false;
        }
        if (!objects.TryGetValue(object_name, out var found))
        {
            Log.Error($"Object \"{object_name}\" not found!");
            return false;
        }
        // Both references change only after every check has passed.
        name = value_name;
        res = found;
        return true;
    }

    private static void Call(BromCodeItem item, CallDelegate? dlg)
    {
        if (dlg == null) Log.Error("Delegate is null");
        else dlg(item.var_name, item.value, item.pars);
    }
}
