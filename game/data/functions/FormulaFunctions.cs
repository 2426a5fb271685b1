using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// A family of functions that formulas can call. Deriving from this class is all it takes: every family is found.
/// "Asks" answers with a value, "Does" acts; what takes an object gets that of the formula, and isn't called without one.
/// </summary>
public abstract class FormulaFunctions
{
    public abstract IEnumerable<FormulaFunction> all { get; }

    protected static Parameter<float> number { get; } = new(static (argument, v) => argument.EvaluateAsFloat(v));
    protected static Parameter<bool> condition { get; } = new(static (argument, v) => argument.EvaluateAsBoolean(v));
    protected static Parameter<string> text { get; } = new(static (argument, v) => argument.EvaluateAsString(v));

    protected static GameSave save => MainGame.me.save;
    protected static WorldGameObject player => SmartExpression.player;
    protected static BaseCharacterComponent carrier => player.components.character;

    /// <summary>The formula that is being evaluated.</summary>
    protected static SmartExpression formula => FunctionBook.current!;

    /// <summary>The id of something that must exist.</summary>
    protected static Parameter<string> Id(Target names) => new(text.Read, names);

    protected static FormulaFunction Asks(string name, Func<Value> answer) => new(name, (_, _) => answer());

    protected static FormulaFunction Asks(string name, Func<WorldGameObject, Value> answer) => new(name, (_, _) => FindObject() is { } wgo ? answer(wgo) : false);

    protected static FormulaFunction Asks<A>(string name, Parameter<A> first, Func<A, Value> answer) =>
        new(name, (a, v) => answer(first.Read(a[0], v)), first);

    protected static FormulaFunction Asks<A>(string name, Parameter<A> first, Func<WorldGameObject, A, Value> answer) =>
        new(name, (a, v) => FindObject() is { } wgo ? answer(wgo, first.Read(a[0], v)) : false, first);

    protected static FormulaFunction Asks<A, B>(string name, Parameter<A> first, Parameter<B> second, Func<A, B, Value> answer) =>
        new(name, (a, v) => answer(first.Read(a[0], v), second.Read(a[1], v)), first, second);

    protected static FormulaFunction Asks<A, B, C>(string name, Parameter<A> first, Parameter<B> second, Parameter<C> third, Func<A, B, C, Value> answer) =>
        new(name, (a, v) => answer(first.Read(a[0], v), second.Read(a[1], v), third.Read(a[2], v)), first, second, third);

    protected static FormulaFunction Asks<A, B, C, D>(string name, Parameter<A> first, Parameter<B> second, Parameter<C> third, Parameter<D> fourth, Func<A, B, C, D, Value> answer) =>
        new(name, (a, v) => answer(first.Read(a[0], v), second.Read(a[1], v), third.Read(a[2], v), fourth.Read(a[3], v)), first, second, third, fourth);

    protected static FormulaFunction Does(string name, Action act) => Asks(name, () =>
    {
        act();
        return true;
    });

    protected static FormulaFunction Does(string name, Action<WorldGameObject> act) => Asks(name, wgo =>
    {
        act(wgo);
        return true;
    });

    protected static FormulaFunction Does<A>(string name, Parameter<A> first, Action<A> act) => Asks(name, first, a =>
    {
        act(a);
        return true;
    });

    protected static FormulaFunction Does<A, B>(string name, Parameter<A> first, Parameter<B> second, Action<A, B> act) => Asks(name, first, second, (a, b) =>
    {
        act(a, b);
        return true;
    });

    /// <summary>What is kept must be a number: one that isn't would spoil all that is ever reckoned with it.</summary>
    protected static float Storable(float value) =>
        float.IsFinite(value) ? value : throw new NotFiniteNumberException("The result is no finite number and isn't stored.", value);

    protected static WorldGameObject? FindObject()
    {
        if (formula._wgo == null) Log.Error($"WGO is null while evaluating expression: {formula}");
        return formula._wgo;
    }
}
