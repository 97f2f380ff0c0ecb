using System.Numerics;
using Engine;
using Engine.Interface;

namespace Screens;

public sealed partial class FamilyTreeScreenItem
{
    private const float Width = 1044, Top = 40, LineHeight = FamilyTreeFace.Height + 14;
    private const float FirstParent = 126, SecondParent = 238, FirstChild = 354, Step = 112, FirstPet = 902, SecondPetPlace = 986;
    private const int ChildrenInLine = 5;

    /// <summary>From a child's middle to the edge of the area for all of them.</summary>
    private const float ChildrenMargin = 57;

    private const string Bough = "M0,4 Q240,-10 480,-2 Q740,6 950,-12";
    private const string Leaves = "M240,-4 q2,-22 24,-24 q0,22 -24,24 Z M944,-12 q2,-22 22,-24 q0,22 -22,24 Z";

    private static readonly Shape s_bough = new(
        new ShapeLayer(Theme.Ink, Bough, Line: 15), new ShapeLayer(Theme.Walnut, Bough, Line: 10),
        new ShapeLayer(Theme.Ink, Leaves, 2), new ShapeLayer(Theme.Leaf, Leaves));

    /// <summary>The living first.</summary>
    private IEnumerable<PetRecord> Pets => _familyRecord.pets.OrderBy(static pet => pet.isDead);

    private float Height => Top + LineHeight * (LineOfChild(_children.Count - 1) + 1);

    private string KeyOfChildren => _children.Count == 1 ? "uiTreeChild" : "uiTreeChildren";

    private static int LineOfChild(int index) => index / ChildrenInLine;

    /// <summary>The middle of the child's upper edge.</summary>
    private static Vector2 PlaceOfChild(int index) =>
        new(FirstChild + index % ChildrenInLine * Step, Top + LineOfChild(index) * LineHeight);

    /// <summary>The lower edge of a child, seen from the top of the next row.</summary>
    private Vector2 AnchorOfChild(int index) => PlaceOfChild(index) + new Vector2(0, FamilyTreeFace.Height - Height);

    private RectTransform Contents() => Kit.Group(
            _vine is { } vine ? FamilyTreeBranch.Create(vine.Child, vine.Heir) : null,
            AreaOfChildren(),
            Kit.Shape(s_bough).At(52, Top + 36, 0, 0),
            Kit.Surface(Surfaces.Inked(Theme.Paper, 19), Kit.Title($"{_generation}", 19).Fill()).At(32, Top + 20, 38, 38),
            Face(_familyRecord.parent1, FirstParent, Top),
            Face(_familyRecord.parent2, SecondParent, Top),
            _familyRecord.parent2 is null ? null : Kit.Medal("heart", Theme.Paper, 12).At(FirstParent + 44, Top + 24, 24, 24))
        .With([.. _children.Select((child, i) => Face(child, PlaceOfChild(i).X, PlaceOfChild(i).Y))])
        .With(
            Face(Pets.FirstOrDefault(), FirstPet, Top),
            SecondPet())
        .Fill();

    private Panel? AreaOfChildren()
    {
        if (_children.Count == 0)
            return null;
        float width = (Math.Min(_children.Count, ChildrenInLine) - 1) * Step + 2 * ChildrenMargin;
        _overChildren = Kit.Note(KeyOfChildren, 16, Theme.Soft).Top(20, 0, 14, 3);
        return Kit.Tray(Theme.Paper.WithAlpha(0.7f), 18, _overChildren)
            .At(FirstChild - ChildrenMargin, Top - 36, width, Height - Top + 30);
    }

    private Component? SecondPet() => _familyRecord.pets.Count > 2
        ? Kit.Button($"+{_familyRecord.pets.Count - 1}", Theme.Sand, OpenMorePets).At(SecondPetPlace - 31, Top + 8, 62, 50)
        : Face(Pets.ElementAtOrDefault(1), SecondPetPlace, Top);

    private FamilyTreeFace? Face(IDisplayableRecord? record, float centre, float top) =>
        record is null ? null : FaceOf(record).At(centre - FamilyTreeFace.Width / 2, top, FamilyTreeFace.Width, FamilyTreeFace.Height);
}
