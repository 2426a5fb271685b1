using static Hollowmere.Studio.Paint.Palette;

namespace Hollowmere.Studio.Paint;

/// <summary>Everyone who walks about. A new villager is one line here.</summary>
public static class Cast
{
    public static Look Player { get; } = new(Slate, Wood, Wood, Gold) { Hat = Hat.Felt, HatCloth = Plum };

    public static IReadOnlyDictionary<string, Look> Villagers { get; } = new Dictionary<string, Look>
    {
        ["goodwife"] = new(Red, Wood, Gold, Bone) { Hat = Hat.Kerchief, HatCloth = Bone, Skirt = true, Apron = Bone, Mood = Mood.Merry },
        ["smith"] = new(Earth, Slate, Stone, Red) { Apron = Wood, Cut = Hair.Bun, Mood = Mood.Stern, Girth = 1.15f },
        ["priest"] = new(Stone, Wood, Bone, Bone) { Skirt = true, Beard = true, Cut = Hair.Bald },
        ["innkeeper"] = new(Leaf, Wood, Wood, Bone) { Apron = Bone, Girth = 1.2f, Cut = Hair.Bald, Mood = Mood.Merry },
        ["merchant"] = new(Plum, Slate, Coal, Gold) { Hat = Hat.Cap, HatCloth = Red, Beard = true, Girth = 1.1f },
        ["guard"] = new(Red, Slate, Wood, Metal) { Hat = Hat.Helmet, HatCloth = Metal, Mood = Mood.Stern },
        ["farmer"] = new(Green, Earth, Wood, Red) { Hat = Hat.Straw, HatCloth = Gold, Mood = Mood.Merry },
        ["carter"] = new(Wood, Slate, Stone, Green) { Hat = Hat.Felt, HatCloth = Earth, Beard = true, Mood = Mood.Tired },
        ["maid"] = new(Slate, Wood, Clay, Bone) { Skirt = true, Apron = Bone, Cut = Hair.Bun, Mood = Mood.Merry },
        ["widow"] = new(Coal, Coal, Stone, Coal) { Hat = Hat.Hood, HatCloth = Coal, Skirt = true, Mood = Mood.Tired },
        ["witch"] = new(Plum, Coal, Stone, Green) { Hat = Hat.Pointed, HatCloth = Coal, Skirt = true, Cut = Hair.Long, Mood = Mood.Sly },
        ["bishop"] = new(Red, Coal, Bone, Gold) { Hat = Hat.Mitre, HatCloth = Red, Skirt = true, Girth = 1.2f, Mood = Mood.Stern },
        ["inquisitor"] = new(Coal, Coal, Coal, Red) { Hat = Hat.Felt, HatCloth = Coal, Mood = Mood.Stern, Cut = Hair.Long },
        ["astrologer"] = new(Slate, Coal, Bone, Gold) { Hat = Hat.Pointed, HatCloth = Slate, Skirt = true, Beard = true },
        ["monk"] = new(Earth, Earth, Wood, Earth) { Skirt = true, Cut = Hair.Bald, Mood = Mood.Calm },
        ["cultist"] = new(Coal, Coal, Coal, Plum) { Hat = Hat.Hood, HatCloth = Coal, Skirt = true, Mood = Mood.Sly },
        ["bard"] = new(Gold, Red, Clay, Green) { Hat = Hat.Cap, HatCloth = Green, Mood = Mood.Merry },
        ["beggar"] = new(Earth, Earth, Stone, Earth) { Hat = Hat.Hood, HatCloth = Earth, Beard = true, Mood = Mood.Tired },
        ["child"] = new(Red, Wood, Gold, Green) { Cut = Hair.Wild, Mood = Mood.Merry, Size = .78f },
        ["girl"] = new(Green, Wood, Clay, Bone) { Skirt = true, Cut = Hair.Long, Mood = Mood.Merry, Size = .78f },
        ["noble"] = new(Plum, Coal, Gold, Gold) { Hat = Hat.Felt, HatCloth = Red, Cut = Hair.Long, Mood = Mood.Sly },
        ["worker"] = new(Earth, Slate, Wood, Wood) { Skin = Leaf, Cut = Hair.Wild, Mood = Mood.Tired },          // has died and found it no excuse
        ["skeleton"] = new(Coal, Bone, Bone, Bone) { Skin = Bone, Cut = Hair.Bald, Mood = Mood.Hollow },
        ["ghost"] = new(Wisp, Wisp, Wisp, Wisp) { Skin = Wisp, Skirt = true, Cut = Hair.Long },
    };

    public static void List(Album album)
    {
        AddMoves(album, "player", Player);
        foreach (var direction in Enum.GetValues<Direction>())
        {
            string name = $"player_{Word(direction)}";
            AddFrames(album, name + "_carry_idle", Player, direction, [.. Pose.Idle.Select(pose => pose with { ArmsUp = true })]);
            AddFrames(album, name + "_carry_walk", Player, direction, [.. Pose.Walk.Select(pose => pose with { ArmsUp = true })]);
            AddFrames(album, name + "_pray", Player, direction, Pose.Pray);
            AddFrames(album, name + "_roll", Player, direction, Pose.Roll);
            AddFrames(album, name + "_fall", Player, direction, Pose.Fall);
            foreach (var tool in Enum.GetValues<Tool>())
            {
                AddFrames(album, $"{name}_{Word(tool)}", Player, direction, Pose.Use(tool, direction));
                if (tool != Tool.Rod) AddFrames(album, $"worker_{Word(direction)}_{Word(tool)}", Villagers["worker"], direction, Pose.Use(tool, direction));
            }
            AddFrames(album, $"smith_{Word(direction)}_hammer", Villagers["smith"], direction, Pose.Use(Tool.Hammer, direction));
            AddFrames(album, $"farmer_{Word(direction)}_shovel", Villagers["farmer"], direction, Pose.Use(Tool.Shovel, direction));
            foreach (string fighter in (string[])["guard", "skeleton"])
            {
                AddFrames(album, $"{fighter}_{Word(direction)}_sword", Villagers[fighter], direction, Pose.Use(Tool.Sword, direction));
                AddFrames(album, $"{fighter}_{Word(direction)}_fall", Villagers[fighter], direction, Pose.Fall);
            }
        }
        foreach (var (name, look) in Villagers) AddMoves(album, name, look);
    }

    private static void AddMoves(Album album, string name, Look look)
    {
        foreach (var direction in Enum.GetValues<Direction>())
        {
            AddFrames(album, $"{name}_{Word(direction)}_idle", look, direction, Pose.Idle);
            AddFrames(album, $"{name}_{Word(direction)}_walk", look, direction, Pose.Walk);
            for (int i = 0; i < Leg.Moments; i++)
            {
                int moment = i;
                album.Add($"{name}_{Word(direction)}_leg_{i}", () => Leg.Paint(look, direction, moment));
            }
        }
    }

    private static void AddFrames(Album album, string name, Look look, Direction direction, IReadOnlyList<Pose> poses)
    {
        for (int i = 0; i < poses.Count; i++)
        {
            var pose = poses[i];
            album.Add($"{name}_{i}", () => Body.Paint(look, direction, pose));
        }
    }

    private static string Word(Enum name) => name.ToString().ToLowerInvariant();
}
