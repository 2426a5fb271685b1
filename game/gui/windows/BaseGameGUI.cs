namespace Hollowmere;

/// <summary>A page of the game window.</summary>
public abstract class BaseGameGUI : BaseGUI
{
    public virtual void OpenFromGameGUI() => Open();
    public virtual void CloseFromGameGUI() => OnClosePressed();
}
