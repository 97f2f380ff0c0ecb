using System.Numerics;
using Engine;
using Navigation;
using static PersonalSpace;

internal static partial class StandingRoom
{
    /// <summary>Looks for the floor on which a person can stand at what they go to.</summary>
    /// <param name="isBehind">Whether something hides the floor at the wanted place.</param>
    private sealed class CellSearch(AbstractVillager walker, Vector2 wanted, InteractiveObject? target, HvNode first, bool isBehind)
    {
        /// <summary>Floor that is free around somebody who crouches, so that no wall or table before them hides them.</summary>
        private static readonly Vector2[] s_toCrouch = [new(-24, 0), new(24, 0), new(0, 16), new(-24, -24), new(24, -24), new(0, -40)];

        /// <summary>Whoever waits in the bathroom keeps this far from the shower's edge.</summary>
        private static readonly Vector2[] s_toShower = [new(-24, 0), new(24, 0), new(0, 16), new(0, -16)];

        private readonly float _size = SizeOf(walker);
        private readonly Standing? _thing = target is AbstractVillager ? null : target.Ref()?.Owner.Get<Standing>();
        private readonly Vector2[] _seats = [.. SeatsNear(wanted, target, walker)];

        /// <summary>Where one stands to use the sink or the like for which the walker must wait.</summary>
        private readonly Vector2? _userSpot = TakingTurns.IsInUse(target, walker) ? TakingTurns.PlaceAt(target!, walker) : null;

        private SightScreen[]? _screens;

        /// <summary>What could hide the walker, other than a thing that is used from behind.</summary>
        private SightScreen[] Screens => _screens ??= [.. DepthOrder.Screens(except: IsUsedFromBehind ? _thing : null)];

        private bool IsUsedFromBehind => !isBehind && target is not BedIntObject && _thing?.Screen?.Hides(wanted, _size) == true;

        public HvNode? Find()
        {
            if (target is Pet pet)
                return FindBeside(pet) ?? first;
            return CellsAround(first).OrderBy(cell => _thing is not null && !IsAsClose(cell, _thing.Ground)).FirstOrDefault(Suits)
                ?? FindAcrossFurniture(first, Suits);
        }

        /// <summary>Whoever strokes a pet must reach it, even where chairs stand close or somebody else is with it.</summary>
        private HvNode? FindBeside(Pet pet)
        {
            Vector2 centre = pet.Position.AsVector2();
            return CellsAround(first)
                .Where(cell => IsInSameRoom(first, cell)
                    && cell.WorldPosition.AsVector2() is var place
                    && !IsWithin(FromPetAtHand, centre, place)
                    && !OthersAt(place, walker).Any()
                    && AbstractVillager.BeforeWall(centre, place) == place)
                .MinBy(Rank);

            float Rank(HvNode cell)
            {
                Vector2 place = cell.WorldPosition.AsVector2();
                if (!IsWithin(ToStroke, centre, place))
                    return Vector2.Distance(centre, place);
                bool hidesIt = place.Y < centre.Y && MathF.Abs(place.X - centre.X) < FromPetAtHand.X;
                return (Suits(cell) ? 0 : IsCrowded(place, walker) ? 4 : 2) + (hidesIt ? 1 : 0);
            }
        }

        private bool Suits(HvNode cell)
        {
            Vector2 place = cell.WorldPosition.AsVector2();
            return !cell.IsInScenery
                && !IsCrowded(place, walker)
                && (_userSpot is not { } spot || !IsNear(spot, place))
                && !IsOnPet(place, walker, target)
                && !HidesSitter(place, walker)
                && (target is not null || !IsAtBedside(place, walker))
                && !Array.Exists(Screens, screen => screen.Hides(place, _size))
                && IsIndoors(cell) == IsIndoors(first)
                && !IsInside(place)
                && !IsAwaited(place)
                && (target is not Pet || IsFree(cell, s_toCrouch))
                && !Array.Exists(_seats, seat => IsWithin(FromUser, seat, place));
        }

        /// <summary>Whether it belongs to a shower, a seat or the like that the walker has no business with.</summary>
        private bool IsInside(Vector2 place) =>
            ObjectLook.FindSeat(place) is var (thing, _) && thing.Owner != target.Ref()?.Owner
            || Array.Exists(s_toShower, offset =>
                ObjectLook.FindSeat(place + offset)?.Thing.Owner.Get<ShowerInterObject>() is { } shower && shower != target);

        /// <summary>Whether it lies at a seat of the target that somebody else has reserved and may still be on the way to.</summary>
        private bool IsAwaited(Vector2 place) =>
            target.Ref() is { } thing
            && Enumerable.Range(0, thing.SitPointCount).Any(seat =>
                !thing.WouldBeFree($"Seat{seat}", walker.Identifier) && IsNear(thing.GetSitPointInWorld(seat).AsVector2(), place));

        /// <summary>Whoever stirs a pot must reach it.</summary>
        private bool IsAsClose(HvNode cell, in GroundBox ground)
        {
            Vector2 place = cell.WorldPosition.AsVector2();
            return Vector2.Distance(ground.Nearest(place), place) < Vector2.Distance(ground.Nearest(wanted), wanted) + HvGrid.TileSize;
        }
    }
}
