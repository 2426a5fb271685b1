using Hollowmere;

namespace Fishing;

/// <summary>A fish that lives in some water, and how much it wants to bite just now.</summary>
public readonly record struct FishWithWeight(FishDefinition fish, float weight);
