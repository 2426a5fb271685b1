/*
 * Switches one logo's node on or off, with the ampersand after it only when the caller asks.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One expansion's logo.</summary>
public sealed class DLCLogoElement : Behaviour
{
    [Content] private Node? _ampersand_go;

    public void Show(bool is_ampersand_to_show)
    {
        _ampersand_go.Alive()?.SetActive(is_ampersand_to_show);
        Node.SetActive(true);
    }

    public void Hide() => Node.SetActive(false);
}
