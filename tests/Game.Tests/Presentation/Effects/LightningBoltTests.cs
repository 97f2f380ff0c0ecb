using System.Numerics;
using Engine;
using Game.Tests.Screens;
using LightningBoltEffect;

namespace Game.Tests.Presentation.Effects;

public sealed class LightningBoltTests : ScreenTest
{
    [Fact]
    public void A_bolt_zigzags_between_its_endpoints_until_it_expires()
    {
        var bolt = LightningBoltEffect.LightningBoltEffect.CreateEffect(
            new Vector3(10, 100, -5), new Vector3(30, 0, -5), null, Colour.White, 0.5f, 0.2f, 1, autoRandomize: true, 0.05f, 3, 1);
        List<Segment> line = bolt.GetAllSegments().FindAll(segment => !segment.IsBranch);
        Assert.Equal(8, line.Count);
        Vector2 joint = line[3].EndPoint;
        Tick(0.3f);
        Assert.NotEqual(joint, line[3].EndPoint);
        Assert.True(Vector2.Distance(new Vector2(20, -100), line[^1].EndPoint) < 0.01f);
        Assert.Contains(bolt.GetAllSegments(), segment => segment is { IsBranch: true, Brightness: 0.5f });

        Tick(0.3f);
        Assert.True(bolt == null);
    }
}
