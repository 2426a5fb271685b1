namespace Hollowmere;

public sealed partial class SmartExpression
{
    /// <summary>Evaluates the text on samples without touching the world. Says what is wrong with it, or nothing.</summary>
    public string? FindMistake(WorldGameObject wgo, List<Item> items)
    {
        if (_expression == "" || _simplified) return null;
        (_wgo, _items) = (wgo, items);
        FunctionBook.current = this;
        try
        {
            var result = new Expression(_expression, FunctionBook.trial_parser).Evaluate();
            result.ToBoolean();
            return result.Kind == ValueKind.Text || IsFinite(result.ToFloat()) ? null : "the result is no finite number";
        }
        catch (Exception error)
        {
            return error.Message;
        }
        finally
        {
            FunctionBook.current = null;
            (_wgo, _items) = (null, null);
        }
    }
}
