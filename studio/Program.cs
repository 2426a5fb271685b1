using Hollowmere.Studio;
using Hollowmere.Studio.Paint;

switch (args)
{
    case ["paint"]: Catalogue.PaintAll(Workspace.Content); break;
    case ["sheet", var file]: ContactSheet.Save(file, pattern: "", scale: 1); break;
    case ["sheet", var file, var pattern]: ContactSheet.Save(file, pattern, scale: 2); break;
    default:
        Console.WriteLine("""
            paint                      paint all sprites and fonts into content/
            sheet <out.png> [pattern]  show all sprites, or those whose names match, enlarged
            """);
        break;
}
