using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>An id, or with some chance another one.</summary>
public sealed class ChancedStringValue
{
    [Names(Target.Object)][Content] private string _id = "";
    [Names(Target.Object)][Content] private string _id2 = "";
    [Content] private SmartExpression? _expression;
    [Content] private bool _chanced;

    public ChancedStringValue()
    {
    }

    /// <summary>Always the same id.</summary>
    public ChancedStringValue(string id) => _id = id;

    /// <summary>All that can come of it.</summary>
    public IEnumerable<string> possible_ids => new[] { _id, _id2 }.Where(static id => id != "");

    public string GetValue(WorldGameObject? wgo, WorldGameObject? character)
    {
        if (_expression == null || !_chanced) return _id;
        return _expression.EvaluateFloat(wgo, character) * 100 >= Chance.Range(0, 100) ? _id : _id2;
    }
}
