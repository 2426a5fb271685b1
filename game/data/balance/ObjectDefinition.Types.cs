/*
 * Lists the choices an object definition offers for its type, interaction, quality, drops, hints
 * and damage.
 */
namespace Hollowmere;

public sealed partial class ObjectDefinition
{
    public enum ObjType
    {
        Default,
        Mob,
        NPC,
        PorterStation,
        SoulTotem,
    }

    public enum InteractionType
    {
        None = 0,
        Craft = 1,
        RunScript = 2,
        Builder = 4,
        Chest = 5,
        Grave = 6,
    }

    public enum QualityType
    {
        Hidden,
        Shown,
        Grave,
    }

    public enum GlobalControlAccess
    {
        None,
        Ignore,
        ForceAdd,
    }

    public enum DropPoint
    {
        Auto,
        Center,
    }

    public enum HintPos
    {
        Default,
        AbovePlayer,
    }

    public enum DamageType
    {
        /// <summary>
        /// Damage casts these values to an index into damage_names, so they must run from 0 without
        /// gaps and stay below MAX_DAMAGE_TYPES; Damage_3 reads "damage_3".
        /// </summary>
        Damage_0,
        Damage_1,
        Damage_2,
        Damage_3,
        Damage_4,
        Damage_5,
        Damage_6,
        Damage_7,
        Damage_8,
        Damage_9,
    }
}
