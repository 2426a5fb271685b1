/*
 * Describes jobs, their steps and the characters who do them, as plain data without methods. Steps
 * and characters refer to a job by its id, so renaming one means changing both.
 */
namespace Hollowmere;

public sealed class JobDefinition : BalanceBaseObject
{
    public enum JobType
    {
        /// <summary>
        /// Numbering starts at 1, so a type that was never set equals no named job.
        /// </summary>
        DigGrave = 1,
    }

    public int time_len;
    public int real_time;
    public JobType type;
}

/// <summary>One step of a job.</summary>
public sealed class JobAtomDefinition : BalanceBaseObject
{
    public string action = "";
    public string target = "";
    public string location = "";
    [Names(Target.Job)] public string job = "";
    public int time;
    public int anim;
    public BromCode code = new();
    public BromLogicExpression condition = new();
}

/// <summary>Which jobs a character can do, and how fast.</summary>
public sealed class CharDefinition : BalanceBaseObject
{
    [Names(Target.Job)] public List<string> jobs_can_do = [];
    public float time_k = 1;
    public GameRes perc_vector = new();
}
