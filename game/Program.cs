using Hollowmere.Engine;

ContentTypes.Include(typeof(Program).Assembly);
return Host.Run("Hollowmere", () => Scenes.Load("logo"));
