/*
 * Runs one studio tool for each call, chosen by the shape of the command line: the first word
 * names the tool and the rest are its arguments. Most tools write their result and fall through to
 * exit code 0. Only "floors" without a file and "check" decide the exit code themselves. DrawMap,
 * at the end, sorts out the loose arguments of "map".
 */
using System.Globalization;
using Hollowmere.Studio;
using Hollowmere.Studio.Check;
using Hollowmere.Studio.Floors;
using Hollowmere.Studio.Map;
using Hollowmere.Studio.Paint;
using Hollowmere.Studio.Sound;

// Must come before any parsing: DrawMap reads its numbers with float.Parse, which follows the
// current culture, and "1.5" would be read differently where the comma is the decimal sign.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;         // a number is written the same everywhere
switch (args)
{
    case ["paint"]: Catalogue.PaintAll(Workspace.Content); break;
    case ["paint", "fonts"]: Catalogue.PaintFonts(Workspace.Content); break;
    case ["paint", "phone"]: Catalogue.PaintPhone(Workspace.Content); break;
    case ["paint", "moods"]: Catalogue.PaintMoods(Workspace.Content); break;
    // Takes what the cases above left over, so "paint fonts phone" lands here with both words as
    // albums. It has to stay below them, as it would match them too.
    case ["paint", .. var albums]: Catalogue.Paint(Workspace.Content, albums); break;
    case ["sheet", var file]: ContactSheet.Save(file, pattern: "", scale: 1); break;
    case ["sheet", var file, var pattern]: ContactSheet.Save(file, pattern, scale: 2); break;
    case ["eastern"]: EasternFonts.CutAll(Workspace.Content); break;
    case ["sound", .. var names]: SoundStudio.Run(Workspace.Content, names); break;
    case ["map", var file, .. var wishes]: DrawMap(file, wishes); break;
    case ["floors"]: return FloorStudio.Run(Workspace.Content);
    case ["floors", var file]: RoomPicture.Save(file); break;
    case ["strew", .. var anew]: Strewing.Run(Workspace.Content, anew); break;
    case ["read", var story]: ReadAloud.Print(story, "en"); break;
    case ["read", var story, var language]: ReadAloud.Print(story, language); break;
    case ["check"]:
        var unwritten = new List<string>();
        var notices = new List<string>();
        // Fills both lists while it returns the findings, so they can be printed only afterwards.
        var findings = ContentCheck.Run(unwritten, notices);
        foreach (var notice in notices) Console.WriteLine(notice);
        foreach (var finding in findings) Console.WriteLine(finding);
        if (unwritten.Count > 0) Console.WriteLine($"scripts still to be written: {string.Join(", ", unwritten.Order())}");
        var verdict = notices.Count == 0 ? "the content is in order" : $"the content is in order, but for {notices.Count} texts to translate";
        Console.WriteLine(findings.Count == 0 ? verdict : $"{findings.Count} findings");
        // Only findings make the check fail. With no findings and 3 notices it names the 3 texts
        // and still returns 0; a single finding returns 1.
        return findings.Count == 0 ? 0 : 1;
    // Also reached by a known word with the wrong number of arguments, such as "sheet" without a
    // file.
    default:
        Console.WriteLine("""
            paint [albums]             paint all sprites and fonts into content/, or only some of its atlases, "fonts", "phone" or "moods"
            eastern                    cut the fonts of Japanese, Chinese and Korean
            sound [names]              play all sounds and music into content/, or those that begin so
            map <out.png> [places/village] [12] [x,y,width,height] [marks]
                                       the world or a place from above: pixels a tile, a part of it, what blocks the way
            floors                     write the rooms below from their plans, and find where passages can enter them
            floors <out.png>           show these rooms: their size, what is there only sometimes, and the ways in
            strew [hay reeds]          take away the plants on which something new stands, and let the named ones grow anew
            check                      look for mistakes in the game's data
            read <story> [language]    a story as a script to read aloud
            sheet <out.png> [pattern]  show all sprites, or those whose names match, enlarged
            """);
        break;
}
return 0;

// The wishes may come in any order, as each is known by its form: a comma marks the part, a slash
// the place, digits alone the pixels. What fits no form is ignored.
static void DrawMap(string file, string[] wishes)
{
    // "10,20,30,40" becomes x 10, y 20, width 30, height 40. Fewer than four numbers throw below;
    // further ones are ignored.
    var part = wishes.FirstOrDefault(w => w.Contains(','))?.Split(',').Select(float.Parse).ToArray();
    MapPicture.Save(file, wishes.FirstOrDefault(w => w.Contains('/')) ?? MapPicture.World,
        float.Parse(wishes.FirstOrDefault(w => w.All(char.IsDigit)) ?? "12"), part is null ? null : new(part[0], part[1], part[2], part[3]), wishes.Contains("marks"));
}
