namespace Hollowmere;

/// <summary>A change to the world that a feast or an old save asks for.</summary>
public interface IHasExecute
{
    void Execute();
}
