using System.Numerics;
using Engine;
using Navigation;

internal static partial class StandingRoom
{
    /// <summary>Looks for the floor on which a person can stand at what they go to.</summary>
    private sealed class CellSearch
    {
        private readonly AbstractVillager _walker;
        private readonly Vector2 _wanted;
        private readonly InteractiveObject? _target;
        private readonly HvNode _first;
        private readonly float _size;
        private readonly Standing? _thing;
        private readonly Vector2[] _seats;
        private readonly SightScreen[] _screens;

        /// <param name="isBehind">Whether something hides the floor at the wanted place.</param>
        public CellSearch(AbstractVillager walker, Vector2 wanted, InteractiveObject? target, HvNode first, bool isBehind)
        {
            (_walker, _wanted, _target, _first) = (walker, wanted, target, first);
            _size = SizeOf(walker);
            _thing = target is AbstractVillager ? null : target.Ref()?.Owner.Get<Standing>();
            _seats = [.. SeatsNear(wanted, target, walker)];
            bool isUsedFromBehind = !isBehind && target is not BedIntObject && _thing?.Screen?.Hides(wanted, _size) == true;
            _screens = [.. DepthOrder.Screens(except: isUsedFromBehind ? _thing : null)];
        }

        public HvNode? Find() =>
            CellsAround(_first).OrderBy(cell => _thing is not null && !IsAsClose(cell, _thing.Ground)).FirstOrDefault(Suits)
            // Between a bed and a dresser nobody is seen.
            ?? HvGrid.Instance.FindNearestNodeAt(_first.WorldPosition, cell => IsInSameRoom(cell) && Suits(cell), AcrossFurniture);

        private bool Suits(HvNode cell)
        {
            Vector2 place = cell.WorldPosition.AsVector2();
            return !cell.IsInScenery
                && !IsCrowded(place, _walker)
                && !IsOnPet(place, _walker, _target)
                && !HidesSitter(place, _walker)
                && (_target is not null || !IsAtBedside(place, _walker))
                && !Array.Exists(_screens, screen => screen.Hides(place, _size))
                && IsUnderRoof(cell) == IsUnderRoof(_first)
                && !IsInside(cell, _target)
                && !IsAwaited(cell, _walker, _target)
                && (_target is not Pet pet || CanCrouchBeside(pet, cell))
                && !Array.Exists(_seats, seat => IsWithin(s_atThing, seat, place));
        }

        private bool IsInSameRoom(HvNode cell) => HvGrid.IsWalkablePredicate(cell)
            && HvGrid.Instance.Line(_first.WorldPosition, cell.WorldPosition).All(static passed => passed.IsWalkable);

        /// <summary>Whoever stirs a pot must reach it.</summary>
        private bool IsAsClose(HvNode cell, in GroundBox ground)
        {
            Vector2 place = cell.WorldPosition.AsVector2();
            return Vector2.Distance(ground.Nearest(place), place) < Vector2.Distance(ground.Nearest(_wanted), _wanted) + HvGrid.TileSize;
        }
    }
}
