using System.Globalization;
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// What changes with every blow is summed up for each object and shown at most twice a second.
public sealed partial class EffectBubblesManager
{
    private const int FRAMES_DELAY = 3;
    private const float PERIOD = 0.5f;
    private const float ASIDE = 44;

    private readonly List<StackedWgoBubblesData> _stacked_bubbles = [];

    public static void ShowStacked(WorldGameObject wgo, GameRes res)
    {
        if (me is not { } manager || res.IsEmpty()) return;
        if (manager._stacked_bubbles.Find(stack => stack.id == wgo.unique_id) is { } known) known.AddRes(res);
        else manager._stacked_bubbles.Add(new(wgo, res));
    }

    public static void ShowStackedHP(WorldGameObject wgo, float value) => ShowStacked(wgo, new GameRes { hp = value });
    public static void ShowStackedEnergy(WorldGameObject wgo, float value) => ShowStacked(wgo, new GameRes("energy", value));
    public static void ShowStackedSanity(WorldGameObject wgo, float value) => ShowStacked(wgo, new GameRes("sanity", value));

    public static void RemoveStacked(WorldGameObject wgo) => me?._stacked_bubbles.RemoveAll(stack => stack.id == wgo.unique_id);

    private void UpdateStacks()
    {
        for (var i = _stacked_bubbles.Count - 1; i >= 0; i--)
            if (_stacked_bubbles[i].Update(Time.Delta)) _stacked_bubbles.RemoveAt(i);
    }

    private sealed class StackedWgoBubblesData(WorldGameObject wgo, GameRes res)
    {
        public readonly long id = wgo.unique_id;
        private GameRes _res = res.Clone();
        private int _frames_delay;
        private float _period_delay;

        /// <summary>What follows in the next frames joins the same text.</summary>
        public void AddRes(GameRes more)
        {
            if (more.IsEmpty()) return;
            _res += more;
            if (_frames_delay == 0 && _period_delay < 0) (_frames_delay, _period_delay) = (FRAMES_DELAY, 0);
        }

        /// <summary>True when nothing has come for a while, or the object is gone.</summary>
        public bool Update(float delta_time)
        {
            if (wgo == null) return true;
            if (_frames_delay > 0)
            {
                if (--_frames_delay == 0) TryToShowBubble();
                return false;
            }
            _period_delay -= delta_time;
            if (_period_delay > 0) return false;
            TryToShowBubble();
            return _period_delay < -PERIOD;
        }

        /// <summary>In a fight only the keeper's own wounds bear a heart.</summary>
        private bool IsWoundOfAnother() => _res.hp <= -1 && wgo.obj_def?.IsCharacter() == true && !ReferenceEquals(wgo, MainGame.me.player);

        /// <summary>On the far side of whoever was hit, so that nothing rises over the keeper's face.</summary>
        private Vector3 BesideThePlayer()
        {
            var side = MainGame.me.player.Alive() is { } player && player.pos.X > wgo.pos.X ? -1 : 1;
            return wgo.bubble_pos + new Vector3(side * ASIDE, -ASIDE / 2, 0);
        }

        private void TryToShowBubble()
        {
            if (_res.IsEmpty()) return;
            if (IsWoundOfAnother()) ShowImmediately(BesideThePlayer(), ((int)-_res.hp).ToString(CultureInfo.InvariantCulture), BubbleColor.Relation);
            else ShowImmediately(wgo, _res);
            _res.Clear();
            _period_delay = Time.Scale * PERIOD;
        }
    }
}
