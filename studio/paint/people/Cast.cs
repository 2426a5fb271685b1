/*
 * Names and registers the frames of the keeper, of the labourers with their tools, and of the
 * skeleton's fighting. List goes through directions and tools, takes the poses from Pose and hands
 * them to AddFrames, which stores one painting function for each pose. Names are put together from
 * person, direction, action and number, and whoever looks a frame up must spell them the same way.
 * AddMoves does the walking and standing for any look.
 */
using static Hollowmere.Studio.Paint.Palette;

namespace Hollowmere.Studio.Paint;

/// <summary>The keeper and all that he can do, and how everybody walks.</summary>
public static class Cast
{
    public static Look Player { get; } = new(Slate, Wood, Wood, Gold) { Hat = Hat.Felt, HatCloth = Plum };

    public static void List(Album album)
    {
        AddMoves(album, "player", Player);
        album.Add("transparent_2x2", () => new Picture(2, 2, 1, 1).Bake(outline: false));        // what empty hands show
        foreach (var direction in Enum.GetValues<Direction>())
        {
            string name = $"player_{Word(direction)}";
            // Copies of the common poses with the arms raised, so the shared lists stay as they
            // are.
            AddFrames(album, name + "_carry_idle", Player, direction, [.. Pose.Idle.Select(pose => pose with { ArmsUp = true })]);
            AddFrames(album, name + "_carry_walk", Player, direction, [.. Pose.Walk.Select(pose => pose with { ArmsUp = true })]);
            AddFrames(album, name + "_pray", Player, direction, Pose.Pray);
            AddFrames(album, name + "_roll", Player, direction, Pose.Roll);
            AddFrames(album, name + "_fall", Player, direction, Pose.Fall);
            foreach (var tool in Enum.GetValues<Tool>())
            {
                // The bare hand and the rod have one look, so they go under the keeper's name.
                // Other tools get a set for each make, except the sword, for which the keeper gets
                // no frames here.
                if (tool is Tool.Hand or Tool.Rod) AddFrames(album, $"{name}_{Word(tool)}", Player, direction, Pose.Use(tool, direction));
                else if (tool != Tool.Sword) AddMakes(album, tool, direction);
                // Skips the labourers only; the keeper's frames for the rod are added above.
                if (tool == Tool.Rod) continue;
                foreach (string labourer in Parish.Labourers) AddFrames(album, $"{labourer}_{Word(direction)}_{Word(tool)}", Parish.People[labourer], direction, Pose.Use(tool, direction));
            }
            foreach (string fighter in (string[])["skeleton"])
            {
                AddFrames(album, $"{fighter}_{Word(direction)}_sword", Parish.People[fighter], direction, Pose.Use(Tool.Sword, direction));
                AddFrames(album, $"{fighter}_{Word(direction)}_fall", Parish.People[fighter], direction, Pose.Fall);
            }
        }
    }

    /// <summary>The number before the name is the one that a character's skin asks for.</summary>
    private static void AddMakes(Album album, Tool tool, Direction direction)
    {
        // The number is the place in ToolMake.All plus one, as in 001_wpn_down_axe_0, so changing
        // the order of that list changes which make a number shows.
        for (int i = 0; i < ToolMake.All.Count; i++)
        {
            var make = ToolMake.All[i];
            AddFrames(album, $"{i + 1:000}_wpn_{Word(direction)}_{Word(tool)}", Player, direction, [.. Pose.Use(tool, direction).Select(pose => pose with { Make = make })]);
        }
    }

    internal static void AddMoves(Album album, string name, Look look)
    {
        foreach (var direction in Enum.GetValues<Direction>())
        {
            AddFrames(album, $"{name}_{Word(direction)}_idle", look, direction, Pose.Idle);
            AddFrames(album, $"{name}_{Word(direction)}_walk", look, direction, Pose.Walk);
            for (int i = 0; i < Leg.Moments; i++)
            {
                // The loop has one i for all its rounds. Without this copy, every function called
                // after the loop would see the final value, Leg.Moments.
                int moment = i;
                album.Add($"{name}_{Word(direction)}_leg_{i}", () => Leg.Paint(look, direction, moment));
            }
        }
    }

    private static void AddFrames(Album album, string name, Look look, Direction direction, IReadOnlyList<Pose> poses)
    {
        for (int i = 0; i < poses.Count; i++)
        {
            // Read now, not inside the function, where i would already have run past the end of
            // the list.
            var pose = poses[i];
            album.Add($"{name}_{i}", () => Body.Paint(look, direction, pose));
        }
    }

    /// <summary>
    /// The names of the enum members become part of the frame names, so renaming a member renames
    /// its frames.
    /// </summary>
    private static string Word(Enum name) => name.ToString().ToLowerInvariant();
}
