/*
 * Builds the set All of references between the game's files, from the assembly and the portable
 * PDB beside it. The constructor first maps methods and types to source files, then reads each
 * mapped method's signature and code, and last the base types, interfaces and fields of the types.
 * Whatever is found goes through Name, which takes types apart, to Add, which keeps only
 * references that cross from one file to another. The maps must be complete before the reading
 * starts, because a target's file is looked up in them.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Hollowmere.Tests;

/// <summary>
/// Which file of the game names what of which other, read from the compiled program and what it keeps for a debugger. Constants
/// leave no trace there, and a field counts to the main file of its class.
/// </summary>
internal sealed class References
{
    /// <summary>
    /// DeclaredOnly keeps inherited members out, which would otherwise be counted again for each
    /// derived type.
    /// </summary>
    private const BindingFlags OWN = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;
    /// <summary>
    /// The low 24 bits of a metadata token are its row number. The other value is the first byte of
    /// an instruction whose code has two bytes.
    /// </summary>
    private const int ROW = 0xffffff, TWO_BYTES = 0xfe;

    private static readonly Guid declared_in = new("932E74BC-DBA9-4478-8D46-0F32A7BAB3D3");
    private static readonly Module program = typeof(MainGame).Module;
    /// <summary>
    /// OpCode.Value is a signed short, so two-byte codes are negative. The cast to ushort makes ceq
    /// 0xFE01 instead of -511, which is the key that GetNamed puts together.
    /// </summary>
    private static readonly Dictionary<int, OpCode> codes = typeof(OpCodes).GetFields().Select(static field => (OpCode)field.GetValue(null)!).ToDictionary(static code => (int)(ushort)code.Value);

    private readonly Dictionary<MethodBase, string> _files = [];
    /// <summary>
    /// The main file of each type, by its generic definition where it has one.
    /// </summary>
    private readonly Dictionary<Type, string> _homes = [];

    public HashSet<(string From, string To, string Name)> All { get; } = [];

    public References()
    {
        using var debug = MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(Path.ChangeExtension(program.Assembly.Location, ".pdb")));
        var types = program.Assembly.GetTypes();
        foreach (var type in types) FindFiles(type, debug.GetMetadataReader());
        foreach (var (method, file) in _files) ReadMethod(method, file);
        foreach (var type in types) ReadShape(type);
    }

    /// <summary>
    /// Fills both maps for one type. A type without any known file gets no home, and GetHome then
    /// goes on to the type around it.
    /// </summary>
    private void FindFiles(Type type, MetadataReader debug)
    {
        var (files, bodiless) = (new List<string>(), new List<MethodBase>());
        foreach (var method in type.GetMethods(OWN).Concat<MethodBase>(type.GetConstructors(OWN)))
            if (GetFile(method, debug) is { } file) files.Add(_files[method] = file);
            else bodiless.Add(method);
        if (files.Count == 0) files.AddRange(GetFiles(type, debug));
        if (files.Count == 0) return;
        var name = type.Name.Split('`')[0];
        // Of a class in several files the one named like the class is its home, or else the one
        // with the most methods.
        _homes[type] = files.Find(file => Path.GetFileNameWithoutExtension(file) == name) ?? files.CountBy(static file => file).MaxBy(static file => file.Value).Key;
        // Abstract methods and those of delegates have no lines of their own, but their signatures
        // still name types, so they are read as part of the type's home. Other methods without a
        // file stay out of the map and are not read.
        foreach (var method in bodiless.Where(static method => method.IsAbstract || method.DeclaringType!.IsSubclassOf(typeof(Delegate)))) _files[method] = _homes[type];
    }

    /// <summary>Of a type without any code the compiler notes only where it is declared.</summary>
    private static List<string> GetFiles(Type type, MetadataReader debug)
    {
        var files = new List<string>();
        foreach (var note in debug.GetCustomDebugInformation(MetadataTokens.EntityHandle(type.MetadataToken)).Select(debug.GetCustomDebugInformation))
        {
            if (debug.GetGuid(note.Kind) != declared_in) continue;
            // The note is a row of compressed integers, each the row number of a document, so it
            // is read until no bytes remain.
            for (var rows = debug.GetBlobReader(note.Value); rows.RemainingBytes > 0;)
                if (GetPath(MetadataTokens.DocumentHandle(rows.ReadCompressedInteger()), debug) is { } file) files.Add(file);
        }
        return files;
    }

    private static string? GetFile(MethodBase method, MetadataReader debug)
    {
        // Debug information for methods has the same row numbers as the methods themselves, so the
        // row of the token is enough to find it.
        var lines = debug.GetMethodDebugInformation(MetadataTokens.MethodDebugInformationHandle(method.MetadataToken & ROW));
        // The document is nil also when a method's lines come from several files. Then the file of
        // its first sequence point counts, and a method without points yields null.
        var document = lines.Document.IsNil ? lines.GetSequencePoints().Select(static point => point.Document).FirstOrDefault() : lines.Document;
        return document.IsNil ? null : GetPath(document, debug);
    }

    private static string? GetPath(DocumentHandle document, MetadataReader debug)
    {
        var path = debug.GetString(debug.GetDocument(document).Name).Replace('\\', '/');
        // Turns "C:\work\game\save\GameSave.cs" into "save/GameSave.cs". What lies outside the
        // game's folder, or was generated into obj, gives null.
        return path.LastIndexOf("/game/", StringComparison.Ordinal) is >= 0 and var at && !path.Contains("/obj/") ? path[(at + "/game/".Length)..] : null;
    }

    private void ReadMethod(MethodBase method, string file)
    {
        foreach (var parameter in method.GetParameters()) Name(file, parameter.ParameterType);
        if (method is MethodInfo { ReturnType: var result }) Name(file, result);
        if (method.GetMethodBody()?.GetILAsByteArray() is not { } code) return;
        // Tokens in generic code may refer to type parameters, which can be resolved only with the
        // arguments of the type and of the method.
        var of_type = method.DeclaringType is { IsGenericType: true } type ? type.GetGenericArguments() : null;
        var of_method = method.IsGenericMethod ? method.GetGenericArguments() : null;
        foreach (var token in GetNamed(code)) Name(file, program.ResolveMember(token, of_type, of_method)!);
    }

    /// <summary>The tokens of all members and types in a method's code.</summary>
    private static IEnumerable<int> GetNamed(byte[] code)
    {
        // Steps from instruction to instruction. The position must move by exactly the operand's
        // size, or operand bytes would be taken for instructions.
        for (var at = 0; at < code.Length;)
        {
            int value = code[at++];
            if (value == TWO_BYTES) value = value << 8 | code[at++];
            var operand = codes[value].OperandType;
            if (operand is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok) yield return BitConverter.ToInt32(code, at);
            // A switch holds a count and then as many targets of four bytes: with 3 targets it
            // takes 4 + 4 * 3 = 16 bytes.
            at += operand switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
                _ => 4,
            };
        }
    }

    private void ReadShape(Type type)
    {
        if (IsHidden(type) || GetHome(type) is not { } file) return;
        if (type.BaseType is { } parent) Name(file, parent);
        // GetInterfaces also returns those inherited from the base type, so these count for the
        // derived type's file too.
        foreach (var side in type.GetInterfaces()) Name(file, side);
        foreach (var field in type.GetFields(OWN)) Name(FindAccessor(type, field) ?? file, field.FieldType);
    }

    /// <summary>What stands behind "{ get; set; }" belongs to where that is written.</summary>
    private string? FindAccessor(Type type, FieldInfo field)
    {
        // The field behind a property All is called "<All>k__BackingField", and the part between
        // the brackets finds the property. For other fields null is returned and the type's home
        // is used.
        if (!field.Name.StartsWith('<') || type.GetProperty(field.Name[1..field.Name.IndexOf('>')], OWN) is not { } property) return null;
        return _files.GetValueOrDefault(property.GetMethod ?? property.SetMethod!);
    }

    /// <summary>
    /// A method counts to the file it is written in, which in a partial class may differ from the
    /// home of its type. A field falls back to that home.
    /// </summary>
    private void Name(string file, MemberInfo member)
    {
        if (member is Type type) Name(file, type);
        else if (member.Module == program && member.DeclaringType is { } owner && !IsHidden(owner)) Add(file, GetFile(member) ?? GetHome(owner), $"{owner.Name}.{member.Name}");
    }

    /// <summary>
    /// Takes arrays, references and generic types apart, so that a Dictionary&lt;string,
    /// List&lt;Item&gt;&gt; counts as naming Item.
    /// </summary>
    private void Name(string file, Type type)
    {
        if (type.HasElementType) Name(file, type.GetElementType()!);
        else if (type.IsGenericParameter) return;
        else foreach (var argument in type.GetGenericArguments().Where(static argument => !argument.IsGenericParameter)) Name(file, argument);
        if (type.Module == program && !IsHidden(type)) Add(file, GetHome(type), type.Name);
    }

    /// <summary>What the compiler makes of lambdas stands in whichever file comes first.</summary>
    private static bool IsHidden(Type type) => type.Name.StartsWith('<');

    /// <summary>
    /// A method of a constructed generic type is not the object used as key in the map. Resolving
    /// its token again leads back to the definition.
    /// </summary>
    private string? GetFile(MemberInfo member) =>
        member is MethodBase { MetadataToken: var token } && (token & ROW) != 0 ? _files.GetValueOrDefault((MethodBase)program.ResolveMethod(token)!) : null;

    private string? GetHome(Type? type)
    {
        for (; type is not null; type = type.DeclaringType)
            if (_homes.TryGetValue(type.IsGenericType ? type.GetGenericTypeDefinition() : type, out var file)) return file;
        return null;
    }

    private void Add(string from, string? to, string name)
    {
        if (to is not null && to != from) All.Add((from, to, name));
    }
}
