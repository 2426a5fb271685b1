namespace Hollowmere;

/// <summary>Counts the events of its start keys.</summary>
public sealed class AchievementDefinition : QuestDefinition
{
    public int counter = 1;
}
