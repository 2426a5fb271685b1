/*
 * Starts the game through Host.Run, whose result becomes the exit code.
 */
using Hollowmere;
using Hollowmere.Engine;

return Host.Run("Hollowmere", ProgramStart.Begin);
