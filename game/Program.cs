using Hollowmere.Engine;

return Host.Run("Hollowmere", () => Scenes.Load("logo_scene"));
