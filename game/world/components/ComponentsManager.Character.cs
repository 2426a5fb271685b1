/*
 * Fits an object's body and layer to whether it is a character. UpdateComponentsSet calls
 * CheckCharacterStuff before it initialises the components, so they start with the right body.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// A character has a body that can be pushed; everything else stands.
public sealed partial class ComponentsManager
{
    public const int CHAR_LAYER = SnorvConsts.CHAR_LAYER;

    private const float PLAYER_MASS = 80;
    private const float PLAYER_DRAG = 50;

    public void CheckCharacterStuff(bool is_character)
    {
        if (is_character) MakeCharacter(wgo.Node.GetOrAdd<RigidBody>());
        else MakeThing();
    }

    private void MakeCharacter(RigidBody body)
    {
        // The player's values come from the constants; anyone else needs a definition here.
        body.Mass = wgo.is_player ? PLAYER_MASS : wgo.obj_def!.mass;
        body.Damping = wgo.is_player ? PLAYER_DRAG : wgo.obj_def!.drag;
        body.FixedRotation = true;
        wgo.Node.Layer = CHAR_LAYER;
    }

    private void MakeThing()
    {
        wgo.Get<RigidBody>()?.Destroy();
        // Only the character layer is corrected; a thing on another layer keeps it.
        if (wgo.Node.Layer != CHAR_LAYER) return;
        Log.Warning($"Non character obj ({wgo.Node.Name}) has Character layer, changed to Default, wgo.def.type = {wgo.obj_def!.type}, id = {wgo.obj_def.id}");
        wgo.Node.Layer = SnorvConsts.DEFAULT_LAYER;
    }
}
