using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Things that fall from the object to the ground.
public partial class WorldGameObject
{
    private const float DROP_BEFORE_PLAYER = 80;

    /// <summary>Red, green and blue points come together, all else lands beside the object.</summary>
    public void DropItems(List<Item>? items, Direction direction = Direction.None)
    {
        if (items is not { Count: > 0 }) return;
        var place = GetDropPos();
        int Count(string id) => items.Sum(item => item.id == id ? item.value : 0);
        var (r, g, b) = (Count("r"), Count("g"), Count("b"));
        if (r + g + b > 0) TechPointsDrop.Drop(place, r, g, b);
        foreach (var item in items) if (!item.is_tech_point) DropItem(item, direction, place);
    }

    /// <summary>Without a place, at the object's own one.</summary>
    public void DropItem(Item item, Direction direction = Direction.None, Vector3 pos = default, float force = 1, bool check_walls = true)
    {
        if (pos.Length().EqualsTo(0)) pos = GetDropPos();
        if (direction == Direction.ToPlayer)
        {
            var player = MainGame.me.player.pos;
            direction = (player - new Vector2(pos.X, pos.Y)).ToDirection();
            pos = new(player - direction.ToVec() * DROP_BEFORE_PLAYER, 0);
            force = 1;
        }
        DropResGameObject.Drop(pos, item, Node.Parent, direction, force, check_walls: check_walls);
    }

    public void DropItemAndFly(Item item, Vector2 dest_point) => DropResGameObject.DropAndFly(GetDropPos(), item, Node.Parent, dest_point);

    /// <summary>One story, the better the more weight is given to silver and gold.</summary>
    public void DropStory(float bronze, float silver, float gold)
    {
        var sum = bronze + silver + gold;
        if (sum.EqualsTo(0)) return;
        var drawn = Chance.Range(0f, sum);
        var quality = gold > drawn ? 3 : silver + gold > drawn ? 2 : 1;
        DropItem(new Item($"story:{quality}", 1), Direction.ToPlayer);
    }
}
