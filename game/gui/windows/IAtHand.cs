namespace Hollowmere;

/// <summary>A window for something that the player has before him. It closes when he dies.</summary>
public interface IAtHand;
