namespace Hollowmere;

/// <summary>Measures bags whose names are item ids and whose values are amounts.</summary>
public static class ResTools
{
    /// <summary>How many places the amount takes in an inventory.</summary>
    public static int CellsUsedForRes(GameResAtom res_atom, out int stack_count)
    {
        stack_count = GameBalance.me.GetDataOrNull<ItemDefinition>(res_atom.type)?.stack_count ?? 0;
        return stack_count > 0 ? (int)Math.Ceiling(res_atom.value / (double)stack_count) : 0;
    }

    public static int UsedInventoryCellCount(GameRes res) => res.ToAtomList().Sum(atom => CellsUsedForRes(atom, out _));

    /// <summary>The amounts cut into stacks, the full ones first.</summary>
    public static List<GameResAtom> ToUnstackedAtomList(GameRes res)
    {
        var stacks = new List<GameResAtom>();
        foreach (var atom in res.ToAtomList())
        {
            if (CellsUsedForRes(atom, out var stack_count) <= 0) continue;
            var left = atom.value;
            for (; left >= stack_count; left -= stack_count) stacks.Add(new GameResAtom(atom.type, stack_count));
            if (left > 0) stacks.Add(new GameResAtom(atom.type, left));
        }
        return stacks;
    }

    /// <summary>What each stack that is not full could still take.</summary>
    public static List<GameResAtom> ListOfResAtomsUntilFullStack(GameRes res)
    {
        var missing = new List<GameResAtom>();
        foreach (var atom in ToUnstackedAtomList(res))
        {
            CellsUsedForRes(atom, out var stack_count);
            if (stack_count - atom.value > 0) missing.Add(new GameResAtom(atom.type, stack_count - atom.value));
        }
        return missing;
    }

    /// <summary>The printed form of a bag as plain text.</summary>
    public static string ParseResForCraft(string res_srt) => res_srt.Replace("[GameRes: ", "").Replace("]", "").Replace("=", " ");
}
