/*
 * Converts between bytes, streams and texts, and prepares texts for web addresses. The string
 * overload of Base64Encode goes through UTF-8, whereas StringToByteArray cuts each character to
 * one byte, so the two give different bytes beyond ASCII.
 */
using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace Hollowmere;

public static partial class NQCommon
{
    // What a web address can't hold, in the order of replacement.
    private static readonly (string Character, string Code)[] url_codes =
    [
        (" ", "%20"), ("?", "%3F"), ("&", "%26"), ("=", "%3D"), (",", "%2C"), ("'", "%27"),
        ("\"", "%22"), ("$", "%24"), ("\r", "%0D"), ("\n", "%0A"), (":", "%3A"), ("/", "%2F"),
    ];

    public static byte[] MergeByteArrays(byte[] b1, IEnumerable<byte> b2) => [.. b1, .. b2];

    public static byte[] ReadBinaryDataFromStream(Stream stream)
    {
        // The stream is disposed here, so the caller can't use it afterwards.
        using (stream)
        {
            var read = new MemoryStream();
            try
            {
                stream.CopyTo(read);
            }
            catch (Exception error)
            {
                // A failed read doesn't reach the caller: it gets the bytes copied up to then,
                // possibly none.
                Console.WriteLine(error);
            }
            return read.ToArray();
        }
    }

    /// <summary>With the letters that web addresses allow, and without "=" at the end.</summary>
    public static string Base64Encode(byte[] b) => Base64Url.EncodeToString(b);

    public static string Base64Encode(string s) => Base64Encode(Encoding.UTF8.GetBytes(s));

    public static byte[] Base64Decode(string s) => Base64Url.DecodeFromChars(s);

    /// <summary>
    /// The sum wraps on overflow and ignores order: 1, 2 and 2, 1 both give 3.
    /// </summary>
    public static int Checksum(byte[] b) => b.Aggregate(0, (sum, next) => unchecked(sum + next));

    /// <summary>The low byte of each character.</summary>
    public static byte[] StringToByteArray(string s) => [.. s.Select(character => unchecked((byte)character))];

    public static string MD5Sum(string text) =>
        Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    public static string FixURLString(string s) => s.Replace("&quot;", "\"").Replace("&#xA;", "\n");

    /// <summary>
    /// No code contains a character from the table, so a later replacement leaves earlier ones
    /// intact: "a b?" becomes "a%20b%3F".
    /// </summary>
    public static string URLEncode(string s) =>
        url_codes.Aggregate(s, (text, code) => text.Replace(code.Character, code.Code));
}
