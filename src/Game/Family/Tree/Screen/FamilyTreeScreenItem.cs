using System.Numerics;
using Engine;
using Engine.Interface;

namespace Screens;

/// <summary>One generation on the tree: a bough with the parents, their children and the pets.</summary>
public sealed partial class FamilyTreeScreenItem : Component
{
    private readonly List<FamilyTreeFace> _faces = [];
    private FamilyRecord _familyRecord = null!;
    private List<VillagerRecord> _children = [];
    private Action<VillagerRecord>? _cloningSelector;
    private RectTransform? _content;
    private Label? _overChildren;
    private (Vector2 Child, Vector2 Heir)? _vine;
    private int _generation;

    /// <param name="record">The generation.</param>
    /// <param name="generation">Its number on the trunk.</param>
    /// <param name="cloningSelector">Given if the next head can be chosen from this row.</param>
    public static FamilyTreeScreenItem Create(FamilyRecord record, int generation, Action<VillagerRecord>? cloningSelector)
    {
        FamilyTreeScreenItem row = Kit.Make<FamilyTreeScreenItem>("Generation");
        row._familyRecord = record;
        row._generation = generation;
        row._cloningSelector = cloningSelector;
        row._children = [.. record.children.Take(GameSettings.maxChildren).OfType<VillagerRecord>()];
        row.Owner.Add<CanvasGroup>();
        return row.PreferredSize(Width, row.Height);
    }

    /// <summary>Joins the heir of this generation to the child that they were in the row above.</summary>
    public void ConnectTo(FamilyTreeScreenItem? above)
    {
        // The widow or widower of an heir without children is the first parent.
        VillagerRecord? heir = _familyRecord.Parents().FirstOrDefault(static parent => parent.prevGenerationLink != -1);
        if (heir is null || above is null)
            return;
        if (above._children.FindIndex(child => child.uniqueID == heir.uniqueID) is >= 0 and var place)
            _vine = (above.AnchorOfChild(place), new Vector2(heir == _familyRecord.parent1 ? FirstParent : SecondParent, Top));
    }

    /// <summary>The contents are made when the row is first visible.</summary>
    public void SetVisible(bool isVisible)
    {
        if (isVisible && _content is null)
            World.Compose(() => this.With(_content = Contents()));
        _content?.Owner.SetActive(isVisible);
    }

    /// <summary>Marks those who can head the next generation; a row that has none fades.</summary>
    public void HighlightAll(bool turnOn)
    {
        Owner.Get<CanvasGroup>()!.Alpha = turnOn && _cloningSelector is null ? 0.35f : 1;
        if (_cloningSelector is null)
            return;

        List<VillagerRecord> heirs = GameSave.FamilyTree.GetHeirs();
        _overChildren?.Text = Utils.Localize(turnOn && heirs.Count > 0 ? "uiTreeAsHeir" : KeyOfChildren);
        foreach (FamilyTreeFace face in _faces)
        {
            if (face.Record is not VillagerRecord person)
                continue;
            bool isParent = _familyRecord.ContainsParents(person);
            bool canFollow = isParent ? !FamilyTreeSave.IsAlive(person) : heirs.Contains(person);
            if (turnOn && canFollow)
                face.Offer(isParent ? Utils.Localize("uiTreeAsCopy") : "", () => _cloningSelector(person));
            else
                face.Withdraw();
        }
    }

    private FamilyTreeFace FaceOf(IDisplayableRecord record)
    {
        var face = FamilyTreeFace.Create(record, _generation);
        _faces.Add(face);
        return face;
    }

    private void OpenMorePets()
    {
        MorePetsPopupScreen popup = ScreenManager.Instance.GetScreenInstance<MorePetsPopupScreen>();
        popup.SetData([.. Pets], _generation);
        popup.Open();
    }
}
