namespace Hollowmere;

/// <summary>One parsed line of a <see cref="BromCode"/>.</summary>
public sealed class BromCodeItem
{
    public enum EquationType
    {
        Equal,
        Plus,
        Minus,
        Multiply,
        Divide,
    }

    public enum CodeType
    {
        Equation,
        FunctionCall,
        Expression,
    }

    /// <summary>The variable written, or the object whose function is called.</summary>
    public string var_name = "";

    /// <summary>The number, the function's name or the whole line.</summary>
    public string value = "";

    public EquationType eq_type;
    public CodeType code_type;
    public string[] pars = [];

    public override string ToString() => $"{var_name} {eq_type} {value}";
}
