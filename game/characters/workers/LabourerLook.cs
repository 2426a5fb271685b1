using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Dresses the figure of a labourer: each looks like himself, wherever he is met again.</summary>
public sealed class LabourerLook : Behaviour
{
    private const int LOOKS = 4;

    private static readonly string[] _figures = Name("people/labourer"), _faces = Name("char_npc_worker"), _lying = Name("lying_worker");

    /// <summary>He has no record yet in the moment in which he gets up.</summary>
    protected override void OnUpdate()
    {
        if (Node.GetAbove<WorldGameObject>()?.worker is not { } worker) return;
        Dress(Get<Animator>()!, worker);
        Enabled = false;
    }

    /// <summary>What he is doing goes on.</summary>
    public static void Dress(Animator figure, Worker worker)
    {
        var look = Resources.Load<StateMachine>(_figures[LookOf(worker)]);
        if (ReferenceEquals(look, figure.Machine)) return;
        var values = figure.Parameters.Select(parameter => (parameter.Name, Value: figure.GetFloat(parameter.Name))).ToList();
        figure.Machine = look;
        foreach (var (name, value) in values) figure.SetFloat(name, value);
    }

    public static Sprite? FaceOf(Worker worker) => Sprites.Get(_faces[LookOf(worker)]);

    /// <summary>Stiff as a plank, on the ground and over the keeper's head.</summary>
    public static string LyingOf(Worker worker) => _lying[LookOf(worker)];

    /// <summary>The looks come in pairs, a man's and a woman's.</summary>
    public static int LookOf(Worker worker) => (int)((2 * (worker.worker_unique_id - 1) + (IsWoman(worker) ? 1 : 0)) % LOOKS);

    private static bool IsWoman(Worker worker) => GameBalance.me.GetDataOrNull<GuestDefinition>(worker.name) is { is_woman: true };

    /// <summary>For each look.</summary>
    internal static string[] Name(string first) => [first, .. Enumerable.Range(2, LOOKS - 1).Select(number => $"{first}_{number}")];
}
