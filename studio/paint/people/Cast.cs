using static Hollowmere.Studio.Paint.Palette;

namespace Hollowmere.Studio.Paint;

/// <summary>Everyone who walks about. A new villager is one line here.</summary>
public static class Cast
{
    static readonly Look player = new(Slate, Wood, Wood, Gold) { Hat = Hat.Felt, HatCloth = Plum };

    static readonly Dictionary<string, Look> villagers = new()
    {
        ["goodwife"] = new(Red, Wood, Gold, Bone) { Hat = Hat.Kerchief, HatCloth = Bone, Skirt = true, Apron = Bone, Mood = Mood.Merry },
        ["smith"] = new(Earth, Slate, Red, Wood) { Apron = Wood, Beard = true, Girth = 1.1f },
        ["priest"] = new(Stone, Wood, Bone, Bone) { Skirt = true, Beard = true, Cut = Hair.Bald },
        ["innkeeper"] = new(Leaf, Wood, Wood, Bone) { Apron = Bone, Girth = 1.2f, Cut = Hair.Bald, Mood = Mood.Merry },
        ["merchant"] = new(Plum, Slate, Coal, Gold) { Hat = Hat.Cap, HatCloth = Red, Beard = true, Girth = 1.1f },
        ["guard"] = new(Red, Slate, Wood, Metal) { Hat = Hat.Helmet, HatCloth = Metal, Mood = Mood.Stern },
    };

    public static void List(Album album)
    {
        AddMoves(album, "player", player);
        foreach (var direction in Enum.GetValues<Direction>())
        {
            string name = $"player_{Word(direction)}";
            AddFrames(album, name + "_carry_idle", player, direction, [.. Pose.Idle.Select(pose => pose with { ArmsUp = true })]);
            AddFrames(album, name + "_carry_walk", player, direction, [.. Pose.Walk.Select(pose => pose with { ArmsUp = true })]);
            foreach (var tool in Enum.GetValues<Tool>()) AddFrames(album, $"{name}_{tool.ToString().ToLowerInvariant()}", player, direction, Pose.Use(tool, direction));
        }
        foreach (var (name, look) in villagers) AddMoves(album, name, look);
    }

    static void AddMoves(Album album, string name, Look look)
    {
        foreach (var direction in Enum.GetValues<Direction>())
        {
            AddFrames(album, $"{name}_{Word(direction)}_idle", look, direction, Pose.Idle);
            AddFrames(album, $"{name}_{Word(direction)}_walk", look, direction, Pose.Walk);
        }
    }

    static void AddFrames(Album album, string name, Look look, Direction direction, IReadOnlyList<Pose> poses)
    {
        for (int i = 0; i < poses.Count; i++)
        {
            var pose = poses[i];
            album.Add($"{name}_{i}", () => Body.Paint(look, direction, pose));
        }
    }

    static string Word(Direction direction) => direction.ToString().ToLowerInvariant();
}
