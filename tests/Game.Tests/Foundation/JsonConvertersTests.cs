using System.Numerics;
using Engine;
using Newtonsoft.Json;
using Tessel.Utility;

namespace Game.Tests.Foundation;

public class JsonConvertersTests
{
    public static TheoryData<object, string> Forms => new()
    {
        { new Vector2(0.00001f, 1f / 3), """{"x":1E-05,"y":0.333333343}""" },
        { new Vector3(1, 2.5f, -3), """{"x":1.0,"y":2.5,"z":-3.0}""" },
        { new Colour(1, 0.5f, 0), """{"a":1.0,"r":1.0,"g":0.5,"b":0.0}""" },
        { new List<Vector2> { new(0, 1), new(2, 3) }, """[{"x":0.0,"y":1.0},{"x":2.0,"y":3.0}]""" },
        { new Vector2[] { new(4, 5) }, """[{"x":4.0,"y":5.0}]""" },
        { new IntRange(-2, 5), "\"-2:5\"" },
    };

    [Theory]
    [MemberData(nameof(Forms))]
    public void Engine_values_have_one_JSON_format(object value, string json)
    {
        Assert.Equal(json, JsonConvert.SerializeObject(value));
        Assert.Equal(value, JsonConvert.DeserializeObject(json, value.GetType()));
    }

    [Fact]
    public void A_matrix_keeps_all_its_numbers()
    {
        var matrix = new Matrix4x4(1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16);
        string json = JsonConvert.SerializeObject(matrix);
        Assert.StartsWith("{\"m00\":1.0,\"m01\":2.0", json);
        Assert.Equal(matrix, JsonConvert.DeserializeObject<Matrix4x4>(json));
    }

    [Theory]
    [InlineData(0, 90, 0)]
    [InlineData(30, 200, 75)]
    [InlineData(90, 40, 0)]
    [InlineData(300, 10, 350)]
    public void A_rotation_is_restored_from_its_Euler_angles(float x, float y, float z)
    {
        Quaternion turn = JsonConvert.DeserializeObject<Quaternion>($$$"""{"eulerAngles":{"x":{{{x}}},"y":{{{y}}},"z":{{{z}}}}}""");
        Quaternion again = JsonConvert.DeserializeObject<Quaternion>(JsonConvert.SerializeObject(turn));
        Assert.Equal(1, MathF.Abs(Quaternion.Dot(turn, again)), 0.0001f);
    }

    [Theory]
    [InlineData("""{"x":1}""", typeof(Vector2))]
    [InlineData("""{"x":1,"y":"far"}""", typeof(Vector2))]
    [InlineData("\"4\"", typeof(IntRange))]
    [InlineData("4", typeof(IntRange))]
    public void Broken_values_are_refused(string json, Type type) =>
        Assert.ThrowsAny<JsonException>(() => JsonConvert.DeserializeObject(json, type));
}
