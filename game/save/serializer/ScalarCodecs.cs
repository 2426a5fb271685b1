using System.Numerics;
using Hollowmere.Engine;
using FieldType = Hollowmere.SmartSerializer.FieldType;

namespace Hollowmere;

internal sealed class StringCodec : ValueCodec<string>
{
    public override void Write(SaveWriter writer, in string? value)
    {
        switch (value?.Length)
        {
            case null:
                writer.WriteTag(FieldType.NullValue);
                break;
            case 0:
                writer.WriteTag(FieldType.String_Empty);
                break;
            case <= SmartSerializer.MAX_POOLED_LENGTH:
                writer.WriteTag(FieldType.String_Indexed);
                writer.WriteInt32(writer.IndexOf(value));
                break;
            default:
                writer.WriteTag(FieldType.String);
                writer.WriteStringBody(value);
                break;
        }
    }

    protected override string? Read(SaveReader reader, FieldType tag) => tag switch
    {
        FieldType.String_Indexed => reader.ReadIndexedString(),
        FieldType.String_Empty => "",
        FieldType.String => reader.ReadStringBody(),
        _ => throw SaveReader.WrongTag(tag, typeof(string)),
    };
}

internal sealed class Int32Codec : ValueCodec<int>
{
    public override void Write(SaveWriter writer, in int value)
    {
        if (value == 0) writer.WriteTag(FieldType.Int32_0);
        else if (value == 1) writer.WriteTag(FieldType.Int32_1);
        else
        {
            writer.WriteTag(FieldType.Int32);
            writer.WriteInt32(value);
        }
    }

    protected override int Read(SaveReader reader, FieldType tag) => tag switch
    {
        FieldType.Int32_0 => 0,
        FieldType.Int32_1 => 1,
        FieldType.Int32 => reader.ReadInt32(),
        _ => throw SaveReader.WrongTag(tag, typeof(int)),
    };
}

internal sealed class Int64Codec : ValueCodec<long>
{
    public override void Write(SaveWriter writer, in long value)
    {
        writer.WriteTag(FieldType.Int64);
        writer.WriteInt64(value);
    }

    protected override long Read(SaveReader reader, FieldType tag) =>
        tag == FieldType.Int64 ? reader.ReadInt64() : throw SaveReader.WrongTag(tag, typeof(long));
}

internal sealed class BooleanCodec : ValueCodec<bool>
{
    public override void Write(SaveWriter writer, in bool value) => writer.WriteTag(value ? FieldType.Bool_True : FieldType.Bool_False);

    protected override bool Read(SaveReader reader, FieldType tag) => tag switch
    {
        FieldType.Bool_True => true,
        FieldType.Bool_False => false,
        _ => throw SaveReader.WrongTag(tag, typeof(bool)),
    };
}

internal sealed class SingleCodec : ValueCodec<float>
{
    public override void Write(SaveWriter writer, in float value)
    {
        if (value == 0) writer.WriteTag(FieldType.Single_0);
        else if (value == 1) writer.WriteTag(FieldType.Single_1);
        else
        {
            writer.WriteTag(FieldType.Single);
            writer.WriteSingle(value);
        }
    }

    protected override float Read(SaveReader reader, FieldType tag) => tag switch
    {
        FieldType.Single_0 => 0,
        FieldType.Single_1 => 1,
        FieldType.Single => reader.ReadSingle(),
        _ => throw SaveReader.WrongTag(tag, typeof(float)),
    };
}

internal sealed class DoubleCodec : ValueCodec<double>
{
    public override void Write(SaveWriter writer, in double value)
    {
        writer.WriteTag(FieldType.Double);
        writer.WriteDouble(value);
    }

    protected override double Read(SaveReader reader, FieldType tag) =>
        tag == FieldType.Double ? reader.ReadDouble() : throw SaveReader.WrongTag(tag, typeof(double));
}

internal sealed class ByteCodec : ValueCodec<byte>
{
    public override void Write(SaveWriter writer, in byte value)
    {
        writer.WriteTag(FieldType.Byte);
        writer.WriteByte(value);
    }

    protected override byte Read(SaveReader reader, FieldType tag) =>
        tag == FieldType.Byte ? reader.ReadByte() : throw SaveReader.WrongTag(tag, typeof(byte));
}

internal sealed class CharCodec : ValueCodec<char>
{
    public override void Write(SaveWriter writer, in char value)
    {
        writer.WriteTag(FieldType.Char);
        writer.WriteText([value]);
    }

    protected override char Read(SaveReader reader, FieldType tag) =>
        tag == FieldType.Char ? reader.ReadChar() : throw SaveReader.WrongTag(tag, typeof(char));
}

internal sealed class Vector2Codec : ValueCodec<Vector2>
{
    public override void Write(SaveWriter writer, in Vector2 value)
    {
        if (value == Vector2.Zero) writer.WriteTag(FieldType.Vector2_00);
        else if (value == Vector2.One) writer.WriteTag(FieldType.Vector2_11);
        else
        {
            writer.WriteTag(FieldType.Vector2);
            writer.WriteSingle(value.X);
            writer.WriteSingle(value.Y);
        }
    }

    protected override Vector2 Read(SaveReader reader, FieldType tag) => tag switch
    {
        FieldType.Vector2_00 => Vector2.Zero,
        FieldType.Vector2_11 => Vector2.One,
        FieldType.Vector2 => new Vector2(reader.ReadSingle(), reader.ReadSingle()),
        _ => throw SaveReader.WrongTag(tag, typeof(Vector2)),
    };
}

internal sealed class Vector3Codec : ValueCodec<Vector3>
{
    public override void Write(SaveWriter writer, in Vector3 value)
    {
        if (value == Vector3.Zero) writer.WriteTag(FieldType.Vector3_000);
        else if (value == Vector3.One) writer.WriteTag(FieldType.Vector3_111);
        else
        {
            writer.WriteTag(FieldType.Vector3);
            writer.WriteSingle(value.X);
            writer.WriteSingle(value.Y);
            writer.WriteSingle(value.Z);
        }
    }

    protected override Vector3 Read(SaveReader reader, FieldType tag) => tag switch
    {
        FieldType.Vector3_000 => Vector3.Zero,
        FieldType.Vector3_111 => Vector3.One,
        FieldType.Vector3 => new Vector3(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle()),
        _ => throw SaveReader.WrongTag(tag, typeof(Vector3)),
    };
}

internal sealed class QuaternionCodec : ValueCodec<Quaternion>
{
    public override void Write(SaveWriter writer, in Quaternion value)
    {
        if (value.IsIdentity)
        {
            writer.WriteTag(FieldType.Quaternion_0001);
            return;
        }
        writer.WriteTag(FieldType.Quaternion);
        writer.WriteSingle(value.X);
        writer.WriteSingle(value.Y);
        writer.WriteSingle(value.Z);
        writer.WriteSingle(value.W);
    }

    protected override Quaternion Read(SaveReader reader, FieldType tag) => tag switch
    {
        FieldType.Quaternion_0001 => Quaternion.Identity,
        FieldType.Quaternion => new Quaternion(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle()),
        _ => throw SaveReader.WrongTag(tag, typeof(Quaternion)),
    };
}

/// <summary>Small and unsigned integers have no tag. Such a field is reported and stays at its default.</summary>
internal sealed class UnsupportedCodec<T> : ValueCodec<T>
{
    public override void Write(SaveWriter writer, in T? value)
    {
        Log.Error($"Unsupported serialization type: {typeof(T).Name}");
        writer.WriteTag(FieldType.NullValue);
    }

    protected override T Read(SaveReader reader, FieldType tag) => throw SaveReader.WrongTag(tag, typeof(T));
}
