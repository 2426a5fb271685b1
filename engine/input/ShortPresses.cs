namespace Hollowmere.Engine;

/// <summary>
/// Joins what a frame finds held of one button with the presses counted since the frame before, so that one that was over
/// before the frame began is held for that frame. Counting runs a little ahead of finding, never behind it.
/// </summary>
public struct ShortPresses
{
    private const int MostOwed = 4;         // a slow frame may swallow a few, but no flood comes afterwards

    private int owed;                       // counted, and not yet held in any frame; -1 when it was found before it was counted
    private bool found, held;

    public bool IsHeld(bool down, int counted)
    {
        if (down) owed = found ? 0 : owed - 1;
        bool makeUp = !down && owed > 0 && !held;       // two short ones need a frame between them
        if (makeUp) owed--;
        owed = Math.Clamp(owed + counted, 0, MostOwed);
        (found, held) = (down, down || makeUp);
        return held;
    }
}
