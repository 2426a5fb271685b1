/*
 * Keeps a running record of the player's days on the console, in the game's log and, once KeepIn
 * has named one, in a file. Each note passes through BeginDay first, which sets a heading with the
 * player's state above the first entry of a new day. Notes and day names also go to the
 * milestones.
 */
using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>What he did, got and missed, day by day.</summary>
internal sealed class Diary(Milestones milestones)
{
    private static string? file;

    private readonly HashSet<string> _troubles = [];
    private string _last_day = "";

    /// <summary>What the game says besides stands in the one ending in ".log".</summary>
    public static void KeepIn(string name)
    {
        file = name;
        // Each call adds one more handler, so a second would double the lines in the log file.
        // Diary lines land there too, since Write passes them to Log.Info.
        Log.Written += static (text, level, stack) => File.AppendAllText(file + ".log", string.Create(CultureInfo.InvariantCulture, $"{Time.Now:0} {(level == LogLevel.Information ? "" : level + ": ")}{text}\n{stack}"));
    }

    public void Note(string text)
    {
        BeginDay();
        Write(string.Create(CultureInfo.InvariantCulture, $"  {Senses.Hour:0.00} {text}"));
        milestones.Reach(text);
    }

    public void BeginDay()
    {
        var day = $"Day {Senses.Day}";
        if (day == _last_day) return;
        // _last_day is set while the argument is being built, before Write runs.
        Write(string.Create(CultureInfo.InvariantCulture, $"{_last_day = day}, minute {Milestones.Minute:0}: {State}"));
        milestones.Reach(day);
    }

    public void Conclude() => Write(milestones.Table);

    /// <summary>Once a day is enough.</summary>
    public void Complain(string deed, string reason)
    {
        // The day is part of the key, so the same complaint is written again tomorrow.
        if (reason != "" && _troubles.Add($"{Senses.Day} {deed} {reason}")) Note($"couldn't {deed}: {reason}");
    }

    private static string State =>
        string.Create(CultureInfo.InvariantCulture, $"{Senses.Keeper.data.money:0.00} silver, {PlayerComponent.GetTechPointsString(" ")}, energy {Senses.Keeper.energy:0}, pockets {Senses.Keeper.data.inventory.Count(static item => !item.IsEmpty())}/{Senses.Keeper.data.inventory_size}, churchyard {Worth("dizezoviv")}, church {Worth("church")}, technologies {MainGame.me.save.unlocked_techs.Count}");

    private static string Worth(string zone) => WorldZone.GetZoneByID(zone)?.GetTotalQuality().ToString("0", CultureInfo.InvariantCulture) ?? "";

    private static void Write(string line)
    {
        Console.WriteLine(line);
        Log.Info("Diary: " + line);
        if (file is not null) File.AppendAllText(file, line + "\n");
    }
}
