/*
 * Names the one-byte tags that SaveWriter puts before a value and SaveReader.ReadTag turns back
 * into a FieldType. The numbers stand in the saves themselves, so changing or reusing one would
 * make existing saves fail or be misread.
 */
namespace Hollowmere;

public static partial class SmartSerializer
{
    /// <summary>The tag before every value. The most frequent constants are a tag alone.</summary>
    public enum FieldType : byte
    {
        NullValue = 0,
        Bool_True = 1,
        Bool_False = 2,
        Int32 = 3,
        Int64 = 4,
        Single = 5,
        Double = 6,
        Byte = 7,
        Char = 8,
        String = 9,
        String_Indexed = 10,
        String_Empty = 11,
        /// <summary>
        /// WrongTag words its message for this tag as for an undefined number: not implemented.
        /// </summary>
        Json = 12,
        Vector2 = 13,
        Vector3 = 14,
        Quaternion = 15,
        Int32_0 = 16,
        Int32_1 = 17,
        Single_0 = 18,
        Single_1 = 19,
        Vector2_00 = 20,
        Vector2_11 = 21,
        Vector3_000 = 22,
        Vector3_111 = 23,
        Quaternion_0001 = 24,
        GenericList = 100,
        Array = 101,
        ByteArray = 102,
        SmartSerialized = 250,
    }
}
