using System.Reflection;
using System.Runtime.CompilerServices;

namespace Hollowmere.Engine;

/// <summary>
/// Has the program's methods compiled on a thread beside the frames, so that the first window, blow or storm
/// doesn't wait for it. Where they were compiled before (a published copy) little is left to do.
/// </summary>
public static class CompileAhead
{
    private const BindingFlags All = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    internal static void Begin(params Assembly[] assemblies) =>
        new Thread(() => Array.ForEach(assemblies, Compile)) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = "compiling" }.Start();

    public static void Compile(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
        {
            if (type.ContainsGenericParameters) continue;
            foreach (var method in type.GetMembers(All).OfType<MethodBase>())
                if (HasCode(method)) RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
    }

    private static bool HasCode(MethodBase method) =>
        !method.ContainsGenericParameters && (method.Attributes & (MethodAttributes.Abstract | MethodAttributes.PinvokeImpl)) == 0
        && (method.MethodImplementationFlags & MethodImplAttributes.CodeTypeMask) == MethodImplAttributes.IL;
}
