namespace Hollowmere;

/// <summary>Names the template of a part that changes with its stage, such as a gravestone.</summary>
public class WOPPrefabName
{
    public string part_1 = "";
    public int stage;
    public string part_2 = "";
    public bool need_herb;

    public string GetName() => part_1 == "" || stage <= 0 ? part_1 : $"{part_1}{stage}{part_2}";

    public bool EqualsTo(WOPPrefabName? other) =>
        other is not null && (part_1, stage, part_2, need_herb) == (other.part_1, other.stage, other.part_2, other.need_herb);
}
