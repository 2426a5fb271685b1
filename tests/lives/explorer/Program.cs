// Somebody tries out everything that hands can do, in any order, and asks whether the game bears it.
using System.Diagnostics;
using Hollowmere.Engine;
using Hollowmere.Tests.Exploration;

// Without any wishes: luck 1, a hundred rounds, no limit of time, and an end at the first fault.
var (luck, rounds, minutes, faults) = (1, 100, double.MaxValue, 1);
string? morning = null, deeds = null, log = null;
// Split only at the first equals sign, so a value may hold more of them.
foreach (var wish in args)
    switch (wish.Split('=', 2))
    {
        case ["luck", var number]: luck = int.Parse(number); break;
        case ["rounds", var number]: rounds = int.Parse(number); break;
        // A limit of time lifts the limit of rounds. The wishes are read in order, so "rounds"
        // written after "minutes" sets one again.
        case ["minutes", var number]: (minutes, rounds) = (double.Parse(number), int.MaxValue); break;
        case ["faults", var number]: faults = int.Parse(number); break;
        case ["from", var folder]: morning = folder; break;
        case ["log", var file]: log = file; break;
        // The name of a file that exists is read; anything else is taken as the deeds themselves.
        case ["deeds", var list]: deeds = File.Exists(list) ? File.ReadAllText(list) : list; break;
        default: return Explain();
    }

// One above the highest level used here, so that errors of the game don't mix with the report on
// the console.
Log.ConsoleLevel = LogLevel.Error + 1;
// Started before the beginning is made, so the minutes include that time.
var time = Stopwatch.StartNew();
using var beginning = new Beginning(morning);
var explorer = new Explorer(beginning, luck);
if (deeds is not null)
{
    if (log is not null) Log.Written += (text, level, stack) => File.AppendAllText(log, $"{level}: {text}\n{stack}");
    // Takes the same "; " between deeds that a report prints, so a reported list can be given back
    // as it stands.
    var fault = explorer.Replay(deeds.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries));
    Console.WriteLine(fault?.ToString() ?? "All is well.");
    return fault is null ? 0 : 1;
}
Console.WriteLine($"luck={luck}");
var found = 0;
// The limits are looked at between rounds, so a round that has begun is played to its end even
// when the minutes run out.
for (var round = 0; round < rounds && time.Elapsed.TotalMinutes < minutes && found < faults; round++) if (!explorer.Play()) found++;
Console.WriteLine($"{explorer.Deeds} deeds in {time.Elapsed.TotalSeconds:0} seconds, {(found == 0 ? "and all is well" : $"{found} faults")}.");
// The exit code is 0 when all is well, 1 after a fault and 2 for a wish that isn't understood.
return found == 0 ? 0 : 1;

static int Explain()
{
    Console.WriteLine("""
        [luck=7] [rounds=100 | minutes=30] [faults=3] [from=FOLDER/day-05] [deeds="at furnace; work" | deeds=FILE] [log=FILE]
        luck     another number, other deeds
        rounds   how many times he begins anew
        minutes  he goes on for so long instead
        faults   he stops after so many
        from     he begins on that morning, and else in a parish that has everything
        deeds    he does these, and no others
        log      keeps what the game says meanwhile
        """);
    return 2;
}
