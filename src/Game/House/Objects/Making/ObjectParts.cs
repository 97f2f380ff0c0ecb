using System.Numerics;
using Engine;

/// <summary>Builds an object's parts from its design: sprites, points for persons and pets, and props.</summary>
internal static class ObjectParts
{
    /// <summary>Props with behaviour of their own.</summary>
    private static readonly Dictionary<string, Func<Prop>> s_props = new()
    {
        [Breakdowns.Cable.Sign] = static () => new PropMalfunctionCableTV(),
        [Breakdowns.Computer.Sign] = static () => new PropMalfunctionComputer(),
        [Breakdowns.Internet.Sign] = static () => new PropMalfunctionInternet(),
        ["DreidelSpinning"] = static () => new PropDreidel { speed = 24 },
        ["BubblesOn"] = static () => new AnimatedProp(),
        ["TVOn"] = static () => new PropTV(),
        ["LampLight"] = static () => new PropLamp(),
        ["Fridge"] = static () => new PropFridge(),
        ["BreadAndCans"] = static () => new BreadAndCansProp(),
        ["WaterRipple"] = static () => new PropWaterRipple(),
    };

    /// <summary>States that take the place of another while they last.</summary>
    private static readonly Dictionary<string, string> s_replaced = new()
    {
        ["BallsInPlay"] = "BallsRacked",
        ["PhoneRinging"] = "quiet",
        ["BallFlying"] = "BatsOnTable",
        ["PresentsOpened"] = "PresentsWrapped",
    };

    /// <summary>To be called while the scene or a template is built, before anything wakes.</summary>
    public static ObjectLook AddLook(InteractiveObject thing, ObjectDesign design)
    {
        var look = ObjectLook.Add(thing.Owner, design);
        thing.mySprite = look.Whole;
        thing.onProp = design.OnProp;
        for (int i = 0; i < design.Props.Count; i++)
            thing.props.Add(AddProp(look, design.Props[i], i));
        foreach (Prop prop in thing.props.OfType<Prop>())
            if (s_replaced.TryGetValue(prop.id, out string? replaced))
                prop.oppositeDecal = look.FindPicture(replaced)?.Owner;
        thing.props.OfType<PropFridge>().FirstOrDefault()?.fridgeBreadsAndCans = thing.props.OfType<BreadAndCansProp>().FirstOrDefault();
        PropDesign? fire = design.Props.FirstOrDefault(static state => state.NeedsNobody);
        Prop? flames = thing.props.Find(prop => prop?.id == fire?.Id);
        if (flames is not null)
            thing.Owner.Add(new OpenFire { Thing = thing, Look = look, Flames = flames, IsForNight = fire!.Burns == Burning.afterDark });
        ThingSound.AddTo(look.Holder, design);
        foreach (LightDesign light in design.Lights)
            LightMaker.Add(light, (thing.props.Find(prop => prop?.id == light.Prop) ?? flames)?.Transform ?? look.Holder.Transform);
        float height = look.Whole.Sprite?.Drawn.MaxY ?? 0;
        thing.Owner.Add(new Standing
        {
            Corner = new Vector2(design.Footprint.Y, 0),
            Size = design.Footprint,
            Top = height,
            Cover = design.Cover,
            HangsOnWall = design.OnWall,
        });
        return look;
    }

    /// <summary>Adds the points for persons and pets, given for the facing "SE".</summary>
    public static void AddPlaces(InteractiveObject thing, ObjectDesign design)
    {
        thing.objectType = design.ObjectType;
        thing.standPoints = [.. design.StandPoints.Select(point => point.At)];
        thing.sitPoints = [.. design.Seats.Select(seat => seat.At)];
        thing.semaphores = [.. design.Slots];
        thing.petSleepPoints = Points("petSleep");
        thing.petScatchPoints = Points("petScratch");
        thing.petGuardPoints = Points("petGuard");
        thing.petHidePoints = Points("petHide");

        List<Vector2> Points(string name) => [.. design.Points.GetValueOrDefault(name, [])];
    }

    /// <summary>Makes a usable object a drop target, and sets the thought shown while a person is held over it.</summary>
    /// <param name="decidesItself">Whether its class chooses a plan itself.</param>
    public static void AddInterest(InteractiveObject thing, bool decidesItself)
    {
        thing.isPointOfInterest = decidesItself || thing.hotSpotPlanID.Length > 0 || thing.hotSpotPetPlanID.Length > 0
            || thing.Owner.Get<Hotspot>() is not null;
        string thought = $"Observe{thing.ObjectType.TrimEnd('1', '2')}";
        if (Utils.Localize(thought) != thought)
            thing.observeString = thought;
    }

    /// <summary>Gives a standalone prop the sprites of the design's first prop.</summary>
    public static void AddPicture(Prop prop, ObjectDesign look)
    {
        PropDesign state = look.Props.Count > 0 ? look.Props[0] : new PropDesign("");
        prop.isTimed = state.Seconds > 0;
        prop.timer = state.Seconds;
        var picture = PropPicture.Add(prop, state, 0);
        picture.Show(look.Front.Props.GetValueOrDefault(state.Id) ?? new PropPictures([look.Front.Sprite], 0));
        prop.TakePicture(picture);
    }

    private static Prop AddProp(ObjectLook look, PropDesign design, int place)
    {
        // Candles burn on in a power cut.
        Prop prop = design.Burns == Burning.never && s_props.TryGetValue(design.Id, out Func<Prop>? make) ? make() : new Prop();
        prop.id = design.Id;
        prop.propType = design.Type;
        prop.startActive = design.StartActive;
        prop.isTimed = design.Seconds > 0;
        prop.timer = design.Seconds;
        new SceneObject(design.Id, look.Holder.Transform).Add(prop);
        ThingSound.AddTo(prop, look.Design.ObjectType);
        var picture = PropPicture.Add(prop, design, place);
        look.Add(design.Id, picture);
        prop.TakePicture(picture);
        return prop;
    }
}
