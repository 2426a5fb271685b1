using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The place for news in the main menu. There are none, so it stays hidden.</summary>
public sealed class NewsGUI : Behaviour
{
    public static string update_url = "";

    /// <summary>The newest version that the news know.</summary>
    public static float last_ver;

    public void Init() => Hide();
    public void Open() => Hide();
    public void Hide() => Node.SetActive(false);
}
