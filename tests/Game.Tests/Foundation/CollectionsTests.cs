using Engine;
using Tessel.Extensions;
using TinyDictionary;

namespace Game.Tests.Foundation;

public class CollectionsTests
{
    [Fact]
    public void TinyDictionary_neither_duplicates_nor_invents_keys()
    {
        var map = new StringInt();
        map.Add("a", 1);
        map.Add("a", 2);
        map["b"] = 3;
        Assert.Equal((1, 1, 0), (map.Count(), map["a"], map["b"]));
        map.Add("c", 1);
        map.Remove(1);
        Assert.Equal(["c"], map.Keys());
    }

    [Fact]
    public void A_template_is_chosen_by_platform()
    {
        ObjectTemplate phone = new("phone", static () => new SceneObject()), other = new("other", static () => new SceneObject());
        var map = new PlatformGameObject();
        map.Add(PlatformEnumFlags.iOS, other);
        Assert.Equal(other, map.GetForPlatform(PlatformEnumFlags.Android, other));
        map.Add(PlatformEnumFlags.Android | PlatformEnumFlags.Amazon, phone);
        Assert.Equal(phone, map.GetForPlatform(PlatformEnumFlags.Android, other));
    }

    [Fact]
    public void Reading_a_missing_key_creates_its_value_once()
    {
        var map = new DefaultDictionary<string, List<int>>(() => []);
        Assert.False(map.TryGetValue("a", out _));
        map["a"].Add(1);
        map["a"].Add(2);
        Assert.Equal([1, 2], map["a"]);
        Assert.Single(map);
    }

    [Fact]
    public void Pop_removes_the_element_from_the_list()
    {
        List<int> list = [1, 2, 3];
        Assert.Equal((3, 1), (list.Pop(), list.Pop(0)));
        Assert.Equal([2], list);
        Assert.Equal([3, 6, 9], EnumerableExtensions.Range(1, 10, 3));
        Assert.Equal(2, new[] { 1, 2, 3 }.Last(2));
    }
}
