namespace Game.Tests.Plans;

public sealed class RepairTests(Couple house) : IClassFixture<Couple>
{
    [Theory]
    [InlineData("MalfunctionBRoomSink", "malfunctionSinkProp", "PlumbingRepair")]
    [InlineData("MalfunctionToilet", "malfunctionToiletProp", "PlumbingRepair")]
    [InlineData("MalfunctionShower", "malfunctionShowerProp", "PlumbingRepair")]
    [InlineData("MalfunctionBRoomSink", "malfunctionSinkProp", "FixingBRoomSink")]
    [InlineData("MalfunctionToilet", "malfunctionToiletProp", "FixingToilet")]
    public void Leaks_get_repaired(string type, string fault, string plan)
    {
        house.Calm();
        Assert.True(RoomManager.instance!.CreateBathroomMalfunction(type));
        Assert.NotNull(RoomManager.instance.FindMalfunctioningBathroom(fault));
        Couple.Ann.SetIdlePlan(plan, forgetPlans: true, triggerAbort: true);
        house.Until(() => RoomManager.instance.FindMalfunctioningBathroom(fault) == null && !RoomManager.instance.ActiveMalfunctions());
        Assert.Null(RoomManager.instance.FindMalfunctioningBathroom(fault));
        Assert.False(RoomManager.instance.ActiveMalfunctions());
        Assert.Equal("", string.Join('\n', house.Complaints));
    }
}
