/*
 * Provides the mathematical functions of the language. Most just wrap a Math method through
 * RealFunction or RealPairFunction, which convert the parameters to double and return a double, so
 * a null counts as 0 and Cos(null) is 1. Abs, Sign and Ceiling look at the kind of their parameter
 * instead, to keep it or to treat decimals exactly.
 */
namespace Hollowmere;

/// <summary>A real function of one real number.</summary>
public abstract class RealFunction(string name, Func<double, double> compute) : FunctionBase(name, 1)
{
    protected override Value Evaluate(Arguments arguments) => compute(arguments[0].ToDouble());
}

/// <summary>A real function of two real numbers.</summary>
public abstract class RealPairFunction(string name, Func<double, double, double> compute) : FunctionBase(name, 2)
{
    protected override Value Evaluate(Arguments arguments) => compute(arguments[0].ToDouble(), arguments[1].ToDouble());
}

public sealed class AcosFunction() : RealFunction("Acos", Math.Acos);

public sealed class AsinFunction() : RealFunction("Asin", Math.Asin);

public sealed class AtanFunction() : RealFunction("Atan", Math.Atan);

public sealed class CosFunction() : RealFunction("Cos", Math.Cos);

public sealed class ExpFunction() : RealFunction("Exp", Math.Exp);

public sealed class FloorFunction() : RealFunction("Floor", Math.Floor);

public sealed class Log10Function() : RealFunction("Log10", Math.Log10);

public sealed class SinFunction() : RealFunction("Sin", Math.Sin);

public sealed class SqrtFunction() : RealFunction("Sqrt", Math.Sqrt);

public sealed class TanFunction() : RealFunction("Tan", Math.Tan);

public sealed class TruncateFunction() : RealFunction("Truncate", Math.Truncate);

public sealed class IEEERemainderFunction() : RealPairFunction("IEEERemainder", Math.IEEERemainder);

/// <summary>
/// The second parameter is the base: Log(8, 2) is 3.
/// </summary>
public sealed class LogFunction() : RealPairFunction("Log", Math.Log);

public sealed class PowFunction() : RealPairFunction("Pow", Math.Pow);

public sealed class AbsFunction() : FunctionBase("Abs", 1)
{
    /// <summary>
    /// Works on the boxed type, so the kind is kept except that ushort widens to int and uint to
    /// long. Kinds without an arm, such as Byte, ULong and Text, give null.
    /// </summary>
    protected override Value Evaluate(Arguments arguments) => arguments[0].ToObject() switch
    {
        sbyte number => Value.From(Math.Abs(number)),
        short number => Value.From(Math.Abs(number)),
        ushort number => (int)number,
        // The most negative number has no positive partner and stays as it is.
        int number => unchecked(number < 0 ? -number : number),
        long number => unchecked(number < 0 ? -number : number),
        uint number => (long)number,
        float number => Math.Abs(number),
        double number => Math.Abs(number),
        decimal number => Math.Abs(number),
        _ => default(Value),
    };
}

public sealed class SignFunction() : FunctionBase("Sign", 1)
{
    /// <summary>
    /// The result is the int -1, 0 or 1. The last arm must name Value: with a bare default the
    /// switch would have the type int, and null would turn into 0. A NaN makes Math.Sign throw
    /// ArithmeticException.
    /// </summary>
    protected override Value Evaluate(Arguments arguments) => arguments[0] switch
    {
        { Kind: ValueKind.Byte or ValueKind.ULong } => default,
        { Kind: ValueKind.Decimal } number => Math.Sign(number.ToDecimal()),
        var number when number.Kind.IsNumber() => Math.Sign(number.ToDouble()),
        _ => default(Value),
    };
}

public sealed class CeilingFunction() : FunctionBase("Ceiling", 1)
{
    /// <summary>
    /// A decimal stays a decimal and keeps its digits, while other kinds are computed in double.
    /// </summary>
    protected override Value Evaluate(Arguments arguments) => arguments[0] switch
    {
        { Kind: ValueKind.Decimal } number => Math.Ceiling(number.ToDecimal()),
        var number => Math.Ceiling(number.ToDouble()),
    };
}

public sealed class RoundFunction() : FunctionBase("Round", 2)
{
    /// <summary>
    /// Round(2.5, 0) is 2 and Round(3.5, 0) is 4. Math.Round accepts 0 to 15 digits and throws
    /// ArgumentOutOfRangeException outside that.
    /// </summary>
    protected override Value Evaluate(Arguments arguments) =>
        Math.Round(arguments[0].ToDouble(), arguments[1].ToInt(), MidpointRounding.ToEven);
}
