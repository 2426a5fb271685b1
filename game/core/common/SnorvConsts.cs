/*
 * Gives the rest of the game shared fixed numbers: sizes, speeds, physics layers and the version.
 * Most are compile-time constants, and derived ones are computed from their base, so a changed
 * layer number or tile size carries through to its masks and halves. A layer is a bit position,
 * while a mask is an int with the bits of its layers set, and the two must not be swapped.
 */
using System.Numerics;

namespace Hollowmere;

/// <summary>Constants of the whole game.</summary>
public static class SnorvConsts
{
    public enum GameSaveSerializer
    {
        JSON = 0,
        Binary = 1,
    }

    /// <summary>
    /// Thousandths of the version: 1413 becomes 1.413 in VERSION. The float type matters, since an
    /// int here would make that division drop the fraction and give 1.
    /// </summary>
    public const float VERSION_INT = 1413;
    /// <summary>
    /// The f keeps this a float division; 1 / 60 in whole numbers would be 0.
    /// </summary>
    public const float FIXED_DELTA_TIME = 1 / 60f;
    public const float SLEEP_TIME_SCALE = 10;

    /// <summary>World units of a tile.</summary>
    public const int GRID_SIZE = 96;
    public const int GRID_SIZE_HALF = GRID_SIZE / 2;
    public static readonly Vector2 GRID_SIZE_VECTOR2 = new(GRID_SIZE);

    public const float INTERACTIVE_DROPS_RADUIS = 1.8f;
    public const float INTERACTIVE_DROPS_MAGNET_SPEED_K = 1.3f;
    public const float DROPS_MAGNET_RADIUS = 270;
    public const float TECHPOINT_COLLECT_DELAY = 0.7f;
    public const float TECH_POINTS_MAGNET_RADIUS = 200;

    public const int DEFAULT_LAYER = 0;
    public const int INTERACTION_LAYER = 8;
    public const int CHAR_LAYER = 9;
    public const int DOCKS_LAYER = 11;
    public const int LIGHT_LAYER = 12;
    public const int WIDGET_LAYER = 13;
    public const int DROP_LAYER = 14;
    /// <summary>
    /// A single layer number despite the plural, so it needs a shift before it can serve as a mask.
    /// </summary>
    public const int COMBAT_LAYERS = 15;
    public const int VISUAL_FX = 16;
    public const int CAMERA_BOUNDS_LAYER = 17;
    public const int GROUND_LAYER = 18;
    public const int ZONES_LAYER = 19;
    public const int GD_ZONES_LAYER = 21;
    public const int GD_LOGICS_LAYER = 22;
    public const int BUILD_COLLIDERS_LAYER = 23;
    public const int BUILD_IGNORE_LAYER = 28;

    /// <summary>
    /// Layer 0 gives mask 1, so whatever is left on the default layer counts as a wall.
    /// </summary>
    public const int WALLS_MASK = 1 << DEFAULT_LAYER;
    public const int CHAR_MASK = 1 << CHAR_LAYER;
    public const int DROPS_MASK = 1 << DROP_LAYER;
    /// <summary>
    /// Shifts bind tighter than |, so no brackets are needed. Bits 0, 8, 9 and 16 give 1 + 256 +
    /// 512 + 65536 = 66305.
    /// </summary>
    public const int OBJ_MASK = WALLS_MASK | 1 << INTERACTION_LAYER | CHAR_MASK | 1 << VISUAL_FX;
    public const int BUILD_COLLIDERS_MASK = 1 << BUILD_COLLIDERS_LAYER;
    public const int WIDGET_MASK = 1 << WIDGET_LAYER;

    /// <summary>
    /// For comparison with a squared distance: 1.8 * 1.8 = 3.24.
    /// </summary>
    public const float INTERACTIVE_DROPS_RADUIS_SQR = INTERACTIVE_DROPS_RADUIS * INTERACTIVE_DROPS_RADUIS;
    public static readonly float PLAYER_SPEED = 3.3f;
    public const int BODY_DURABILITY_THAT_COUNTS_AS_100 = 90;
    public const float ZOMBIE_RESURRECT_PERCENTAGE = 0.9f;

    // Texts write these, and the icons stand in their place.
    public const string RAT_SPEED_ICON = "(speed)";
    public const string RAT_OBEDIENCE_ICON = "(obedience)";

    /// <summary>What the start-up prints and saves carry.</summary>
    public static float VERSION => VERSION_INT / 1000;

    // The game reads none of these: whoever changes one changes nothing. The keeper leaps, and a fade takes as long as CameraTools says.
    public const bool DEMO_BUILD = false;
    public const bool ALPHA_BUILD = false;
    public const int DLC_STORIES_VERSION_INT = 1200;
    public static readonly Vector2 GRID_SIZE_VECTOR2_08 = new(GRID_SIZE * 0.8f);
    public const int CAMERA_BOUNDS_MASK = 1 << CAMERA_BOUNDS_LAYER;
    public const int ZONES_MASK = 1 << ZONES_LAYER;
    public const int PROJECTILE_MASK = WALLS_MASK | CHAR_MASK | 1 << VISUAL_FX;
    public const int BUILD_IGNORE_LAYER_MASK = 1 << BUILD_IGNORE_LAYER;
    public static bool editor_updates_allowed = true;
    public static readonly bool DYAK = true;
    public static readonly float PI2 = MathF.Tau;
    public static readonly float PI_DIV_2 = 1.5707964f;
    public const bool FORCE_MOBS_LAYER = true;
    public const bool REALTIME_UPDATE_GRAPH_FOR_MOBS = true;
    public const bool SHOW_AUTOCRAFT_ONLY_IF_PLAYER_IS_NEAR = false;
    public const GameSaveSerializer GAME_SERIALIZER = GameSaveSerializer.Binary;
    public const bool DASH_AVAILABLE = false;
    public const bool CRAFT_TASK_SYSTEM = true;
    public const bool BUILD_FOR_TRAILER = false;
    public const float CAMERA_FADE_TIME = 2;
}
