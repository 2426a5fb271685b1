namespace Hollowmere;

// What the player may say, and what has been said often enough.
public partial class GameSave
{
    public void UnlockPhrase(string phrase)
    {
        if (!unlocked_phrases.Contains(phrase)) unlocked_phrases.Add(phrase);
    }

    public void AddPhraseToBlackList(string phrase)
    {
        if (!black_list_of_phrases.Contains(phrase)) black_list_of_phrases.Add(phrase);
    }
}
