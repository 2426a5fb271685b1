// Saves one game after another into a slot until somebody kills it, and says each time which day is safe.
using Hollowmere;
using Hollowmere.Engine;

UserData.Folder = args[0];
Log.ConsoleLevel = LogLevel.Error;
var stage = Node.Create("stage");
stage.SetActive(false);
MainGame.me = stage.Add<MainGame>();

var slot = new SaveSlotData { filename_no_extension = "1" };
var save = new GameSave();
for (int i = 0; i < 5000; i++) save.unlocked_crafts.Add($"craft_{i}");
for (save.day = 1; ; save.day++)
    if (PlatformSpecific.SaveSlotInfoAndData(slot, save)) Console.WriteLine(save.day);
