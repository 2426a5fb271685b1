using Hollowmere;

namespace Kestrune.Port;

/// <summary>Seam: the port layer's own texts, so far in two languages.</summary>
public static class AndroidPortText
{
    public static string Get(string portuguese, string english) => NQL.cur_lng?.id == "pt-br" ? portuguese : english;
}
