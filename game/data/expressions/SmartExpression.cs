using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// A formula in a definition or an item: evaluated as a number, a condition, a chance or an action.
/// A failing one is logged and counts as 1, true or nothing, so that broken content doesn't stop the game.
/// </summary>
public sealed partial class SmartExpression
{
    private const float SMALLEST_CHANCE = 0.01f;

    private static readonly Dictionary<string, SmartExpression> _known = [];
    private static readonly List<SmartExpression> _holding = [];

    [Content] private string _expression = "";
    [Content] private bool _simplified;
    [Content] private float _simpified_float;
    private Expression? _exp;
    private WorldGameObject? _character;                // of the latest evaluation; no function asks for it yet
    private bool _holds;

    /// <summary>The number of an empty text.</summary>
    public float default_value;

    /// <summary>The object of the latest evaluation.</summary>
    internal WorldGameObject? _wgo { get; private set; }

    /// <summary>The items of the latest action on items.</summary>
    internal List<Item>? _items { get; private set; }

    public static WorldGameObject player => MainGame.me.player;

    public bool has_expression => _expression != "";

    /// <summary>Whether it reads what its object remembers, and so means nothing without one.</summary>
    public bool AsksItsObject => _expression.Contains("WGOpar(");

    public bool HasNoExpresion() => _expression == "";

    public string GetRawExpressionString() => _expression;

    /// <summary>An expression from what an author writes, shorthand included; nothing from an empty text.</summary>
    public static SmartExpression? ParseExpression(string? text)
    {
        if (string.IsNullOrEmpty(text)) return null;
        var expression = new SmartExpression();
        expression.FromString(ParseRegex(text));
        return expression;
    }

    /// <summary>The same for a formula of the content that is kept as a text and asked again and again: it is read once.</summary>
    public static SmartExpression? Of(string? text) =>
        string.IsNullOrEmpty(text) ? null : _known.TryGetValue(text, out var known) ? known : _known[text] = ParseExpression(text)!;

    /// <summary>Each holds on to the object that it was last asked for, and with it to the whole world of that game.</summary>
    public static void ForgetObjects()
    {
        _known.Clear();
        foreach (var formula in _holding) (formula._wgo, formula._character, formula._items, formula._holds) = (null, null, null, false);
        _holding.Clear();
    }

    /// <summary>Takes a text without shorthand.</summary>
    public void FromString(string text)
    {
        _expression = text.Replace("&quot;", "\"");
        _exp = null;
        _simplified = float.TryParse(_expression, NumberStyles.Any, CultureInfo.InvariantCulture, out _simpified_float);
    }

    public void CheckExpressionInit()
    {
        if (_exp == null && !_simplified) _exp = new Expression(_expression, FunctionBook.parser);
    }

    public float EvaluateFloat(WorldGameObject? wgo = null, WorldGameObject? character = null)
    {
        if (_expression == "") return default_value;
        if (_simplified) return _simpified_float;
        if (!Run(wgo, character, out var result)) return 1;
        var number = result.Kind == ValueKind.Text ? (float)result.ToDecimal() : result.ToFloat();
        if (IsFinite(number)) return number;
        Log.Error($"Error in expression: the result is no finite number\n{_expression}");
        return 1;
    }

    public bool EvaluateBoolean(WorldGameObject? wgo = null, WorldGameObject? character = null)
    {
        if (_expression == "") return true;
        if (_simplified) return _simpified_float > 0;
        return !Run(wgo, character, out var result) || result.ToBoolean();
    }

    public bool EvaluateChance(WorldGameObject? wgo = null, WorldGameObject? character = null)
    {
        var chance = EvaluateFloat(wgo, character);
        return chance >= SMALLEST_CHANCE && chance > Chance.Draw;
    }

    /// <summary>As an action.</summary>
    public void Evaluate(WorldGameObject? wgo = null, WorldGameObject? character = null)
    {
        if (_expression != "" && !_simplified) Run(wgo, character, out _);
    }

    /// <summary>As an action on a list of items; the objects stay those of the evaluation before.</summary>
    public void Evaluate(List<Item>? items)
    {
        if (_expression == "" || _simplified) return;
        _items = items;
        if (!_holds) Hold();
        Run(out _);
    }

    public override string ToString() => _expression;

    /// <summary>As a decimal number can be, so not beyond its range either.</summary>
    private static bool IsFinite(float number) => Math.Abs(number) < (float)decimal.MaxValue;

    private bool Run(WorldGameObject? wgo, WorldGameObject? character, out Value result)
    {
        _wgo = wgo;
        _character = character;
        if (!_holds && (wgo ?? character) is not null) Hold();
        return Run(out result);
    }

    private void Hold()
    {
        _holds = true;
        _holding.Add(this);
    }

    /// <summary>False when the evaluation failed. Only a missing object is passed on to the caller.</summary>
    private bool Run(out Value result)
    {
        CheckExpressionInit();
        var outer = FunctionBook.current;
        FunctionBook.current = this;
        try
        {
            result = _exp!.Evaluate();
            return true;
        }
        catch (CalcwrightException error) when (error.GetBaseException() is not NullReferenceException)
        {
            Log.Error($"Error in expression: {error.InnerException!.GetType().Name}: {error.Message}\n{_expression}");
            result = default;
            return false;
        }
        finally
        {
            FunctionBook.current = outer;
        }
    }
}
