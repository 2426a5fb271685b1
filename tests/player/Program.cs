// Somebody plays the game as it comes, by keys alone. He writes his diary on the console, and in the end what went wrong.
using Hollowmere;
using Hollowmere.Engine;
using Hollowmere.Tests;

// The first argument has to be a known temper; the others are wishes of the form name=value.
if (args is not [var name, .. var wishes] || !Temper.All.TryGetValue(name, out var temper)) return Explain();
var (language, luck) = ("en", 0);
foreach (var wish in wishes)
    switch (wish.Split('=', 2))
    {
        // This makes a changed copy, so the temper kept in the table stays as it was.
        case ["days", var days]: temper = temper with { Days = int.Parse(days) }; break;
        case ["luck", var seed]: luck = int.Parse(seed); break;
        case ["pace", "human"]: Pace.IsHuman = true; break;
        case ["language", var code]: language = code; break;
        case ["diary", var file]: Diary.KeepIn(file); break;
        case ["bookmarks", var folder]: Bookmarks.Folder = folder; break;
        case ["from", var morning]: Bookmarks.Begin = morning; break;
        // An unknown wish ends the run before any game is begun. A number that can't be read
        // throws instead.
        default: return Explain();
    }

// One above Error keeps errors off the console too; the game object collects them meanwhile.
Log.ConsoleLevel = LogLevel.Error + 1;                 // what counts of it comes at the end
var ears = new Ears();
using var game = new NewGame();
Bookmarks.Open();
// 0 stands for no seed, so luck=0 is the same as leaving it out.
if (luck != 0) Chance.Seed(luck);
GameSettings.me.language = language;
GameSettings.me.ApplyLanguageChange();
var life = new Life(Plan.Read(temper.Plan), temper.InWrongOrder, temper.LeavesEveryNight);
life.LiveUntil(temper.Days);
// Faults come from three sources: the temper's judgement of the life, the ears, and the first 20
// errors of the game.
string[] faults = [.. temper.FindFaults(life), .. ears.Faults, .. game.Errors.Take(20)];
foreach (var fault in faults) Console.WriteLine("FAULT: " + fault);
// The whole folder of saves goes, whether there were faults or not.
Directory.Delete(UserData.Folder, recursive: true);
// The exit code is 0 without faults, 1 with some, and 2 when the arguments were not understood.
return faults.Length == 0 ? 0 : 1;

static int Explain()
{
    Console.WriteLine($"""
        <who> [days=8] [luck=2] [pace=human] [diary=FILE] [bookmarks=FOLDER] [from=FOLDER/day-05] [language=ru]
        who        {string.Join(", ", Temper.All.Keys)}
        days       until which day he plays
        luck       another number, another life
        pace       human: he reads, hesitates and looks about as a newcomer does, and ends with a table of the first hour
        diary      writes it there as well, and into FILE.log what the game says meanwhile
        bookmarks  keeps the game of each morning in a folder
        from       goes on from such a morning
        language   the one that he reads
        """);
    return 2;
}
