namespace Hollowmere.Engine;

/// <summary>Colours that run into each other from 0 to 1. Without times of their own they are spread evenly.</summary>
[Shared]
public sealed class Gradient
{
    public List<Color> Colors = [];
    public List<float> Times = [];

    public Color At(float time)
    {
        if (Colors.Count == 0) return Color.White;
        for (int i = 0; i < Colors.Count; i++)
        {
            float next = TimeOf(i);
            if (time >= next) continue;
            if (i == 0) return Colors[0];
            float last = TimeOf(i - 1);
            return Color.Lerp(Colors[i - 1], Colors[i], (time - last) / (next - last));
        }
        return Colors[^1];
    }

    private float TimeOf(int index) => index < Times.Count ? Times[index] : Colors.Count == 1 ? 0 : index / (Colors.Count - 1f);
}
