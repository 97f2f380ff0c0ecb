/*
 * Turns rotations into JSON objects and back. WriteJson stores the quaternion's components
 * together with the angles that ToAngles derives from it; ReadJson rebuilds the rotation through
 * FromAngles if the angles are there, and from the components otherwise. The two helpers have to
 * stay inverse to each other: x is pitch, y is yaw and z is roll in both.
 */
using System.Numerics;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tessel.JsonConverters;

/// <summary>Rotations as four components plus Euler angles in degrees for hand editing. The angles take precedence.</summary>
public sealed class QuaternionConverter : JsonConverter<Quaternion>
{
    /// <summary>
    /// Degrees in one radian, about 57.3: multiplying by it gives degrees, dividing gives radians.
    /// </summary>
    private const float Degrees = 180 / MathF.PI;

    public override Quaternion ReadJson(
        JsonReader reader,
        Type objectType,
        Quaternion existingValue,
        bool hasExistingValue,
        JsonSerializer serializer)
    {
        if (reader.TokenType != JsonToken.StartObject)
            throw new JsonSerializationException($"A rotation was expected at \"{reader.Path}\".");

        var members = JObject.Load(reader);
        // If the member is missing, null or no object, the pattern fails and the components count.
        if (members["eulerAngles"] is JObject angles)
            return FromAngles(new Vector3(angles.Number("x"), angles.Number("y"), angles.Number("z")));
        return new Quaternion(Optional("x"), Optional("y"), Optional("z"), Optional("w"));

        // A component that was left out reads as 0, so {"w":1} alone is the identity rotation.
        float Optional(string name) => members.ContainsKey(name) ? members.Number(name) : 0;
    }

    public override void WriteJson(JsonWriter writer, Quaternion value, JsonSerializer serializer)
    {
        Vector3 angles = ToAngles(value);
        writer.WriteStartObject();
        writer.WriteNumber("w", value.W);
        writer.WriteNumber("x", value.X);
        writer.WriteNumber("y", value.Y);
        writer.WriteNumber("z", value.Z);
        writer.WritePropertyName("eulerAngles");
        VectorConverter.WriteVector(writer, angles.X, angles.Y, angles.Z);
        writer.WriteEndObject();
    }

    private static Quaternion FromAngles(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y / Degrees, degrees.X / Degrees, degrees.Z / Degrees);

    private static Vector3 ToAngles(Quaternion q)
    {
        var turn = Matrix4x4.CreateFromQuaternion(q);
        // Rounding can push the matrix element slightly past 1, for which Asin would return NaN;
        // hence the clamp.
        float pitch = MathF.Asin(Math.Clamp(-turn.M32, -1, 1));

        // Gimbal lock: only the sum of the other two angles is known, so all of it goes to the second.
        bool isSteep = MathF.Abs(turn.M32) > 0.99999f;
        // The limit is reached within about a quarter of a degree of straight up or down, where
        // M31 and M33 both approach 0 and their quotient is mostly rounding noise.
        float yaw = isSteep ? MathF.Atan2(-turn.M13, turn.M11) : MathF.Atan2(turn.M31, turn.M33);
        float roll = isSteep ? 0 : MathF.Atan2(turn.M12, turn.M22);
        return new Vector3(Whole(pitch), Whole(yaw), Whole(roll));
    }

    /// <summary>Radians as degrees from 0 to 360.</summary>
    private static float Whole(float radians) => radians < 0 ? radians * Degrees + 360 : radians * Degrees;
}
