namespace Hollowmere;

/// <summary>What the window registry prepares once at start-up.</summary>
public interface IGUIElement
{
    void Init();
}
