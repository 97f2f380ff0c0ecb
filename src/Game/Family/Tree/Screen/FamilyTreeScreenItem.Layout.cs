using System.Numerics;
using Engine;
using Engine.Interface;

namespace Screens;

public sealed partial class FamilyTreeScreenItem
{
    private const float Width = 1044, Top = 40, LineHeight = FamilyTreeFace.Height + 14;
    private const float FirstParent = 168, SecondParent = 258, FirstChild = 392, FirstPet = 906, Step = 86;
    private const int ChildrenInLine = 6;
    private const string Bough = "M0,4 Q240,-10 480,-2 Q740,6 950,-12";
    private const string Leaves = "M252,-4 q2,-22 24,-24 q0,22 -24,24 Z M944,-12 q2,-22 22,-24 q0,22 -22,24 Z";

    private static readonly Shape s_bough = new(
        new ShapeLayer(Theme.Ink, Bough, Line: 15), new ShapeLayer(Theme.Walnut, Bough, Line: 10),
        new ShapeLayer(Theme.Ink, Leaves, 2), new ShapeLayer(Theme.Leaf, Leaves));

    private float Height => Top + LineHeight * (_children.Count > ChildrenInLine ? 2 : 1);

    /// <summary>The middle of the child's upper edge. The second line is offset, so that a connector passes between two children.</summary>
    private static Vector2 PlaceOfChild(int index) => index < ChildrenInLine
        ? new Vector2(FirstChild + index * Step, Top)
        : new Vector2(FirstChild + (index - ChildrenInLine - 0.5f) * Step, Top + LineHeight);

    /// <summary>The lower edge of a child, seen from the top of the next row.</summary>
    private Vector2 AnchorOfChild(int index) => PlaceOfChild(index) + new Vector2(0, FamilyTreeFace.Height - Height);

    private RectTransform Contents() => Kit.Group(
            _heirAnchor is { } heir ? FamilyTreeBranch.Create(heir, new Vector2(FirstParent, Top)) : null,
            Kit.Shape(s_bough).At(72, Top + 36, 0, 0),
            Kit.Surface(Surfaces.Inked(Theme.Paper, 19), Kit.Title($"{_generation}", 19).Fill()).At(52, Top + 20, 38, 38),
            Face(_familyRecord.parent1, FirstParent, Top),
            Face(_familyRecord.parent2, SecondParent, Top),
            _familyRecord.parent2 is null ? null : Kit.Medal("heart", Theme.Paper, 12).At(FirstParent + 33, Top + 24, 24, 24))
        .With([.. _children.Select((child, i) => Face(child, PlaceOfChild(i).X, PlaceOfChild(i).Y))])
        .With(
            Face(_familyRecord.pets.FirstOrDefault(), FirstPet, Top),
            SecondPet())
        .Fill();

    private Component? SecondPet() => _familyRecord.pets.Count > 2
        ? Kit.Button($"+{_familyRecord.pets.Count - 1}", Theme.Sand, OpenMorePets).At(FirstPet + Step - 32, Top + 8, 62, 50)
        : Face(_familyRecord.pets.ElementAtOrDefault(1), FirstPet + Step, Top);

    private FamilyTreeFace? Face(IDisplayableRecord? record, float centre, float top) =>
        record is null ? null : FaceOf(record).At(centre - FamilyTreeFace.Width / 2, top, FamilyTreeFace.Width, FamilyTreeFace.Height);
}
