/*
 * Holds the shape of one record of the picture: Capture fills a Snapshot, which contains the
 * camera, sprite and fog records, and PlainJson turns it into a file. Texts and arrays begin empty
 * rather than null, so a value that was not found is written as an empty one.
 */
using System.Numerics;

#pragma warning disable IDE1006 // The files call their members by exactly these names.

namespace Kestrune.Port;

public sealed partial class VisualRecoveryDiagnostics
{
    /// <summary>
    /// Renaming a field changes the files, and whoever reads them must follow.
    /// </summary>
    public sealed class Snapshot
    {
        public string version = "", utc = "", graphicsApi = "", graphicsDevice = "", nearestObject = "";
        public bool playerControlEnabled, playerLocallyControlled, workTargetAvailable, carryingItem, gameStarted, introActive, blackOverlayActive;
        public float overlayAlpha, introTime;
        public int introState;
        public CameraState[] cameras = [];
        public SpriteState[] sprites = [];
        public string activeMenu = "";
        /// <summary>
        /// Null means that there is no fog effect at all; one that exists but rests has active set
        /// to false.
        /// </summary>
        public FogState? fog;
    }

    /// <summary>The viewport is x, y, width and height.</summary>
    public sealed class CameraState
    {
        public string name = "", output = "";
        /// <summary>
        /// The depth is the camera's place in the drawing order, not a distance.
        /// </summary>
        public float depth, near, far, size;
        public int mask;
        public Vector3 position;
        public float[] viewport = [];
        public string[] effects = [];
        public EffectState[] effectStates = [];
    }

    public sealed class EffectState
    {
        /// <summary>
        /// The second texture is the one that a colour grading blends towards; for other effects it
        /// stays empty.
        /// </summary>
        public string type = "", shader = "", texture = "", blendTexture = "";
        public bool supported, dx11;
        public float amount;
    }

    public sealed class FogState
    {
        public bool active, shaderSupported;
        public string shader = "", mask = "", noise1 = "", noise2 = "", noise3 = "";
        public float amount;
    }

    /// <summary>The colour is red, green, blue and alpha.</summary>
    public sealed class SpriteState
    {
        public string name = "", sprite = "", shader = "";
        public bool active, enabled, shaderSupported;
        public int layer, sortingOrder;
        public Vector3 position, center, size;
        public float[] color = [];
    }
}
