/*
 * Shows the family's total fame, its latest rise and the known careers of one category. Show fills
 * the header and then asks the manager to announce the progress. The answer comes back through an
 * event to ShowProgress, which picks a tab and has SwitchCurrentCategory build the rows. The page
 * must be enabled before Show is called, because OnEnabled subscribes to that event.
 */
using System.Collections;
using Engine;
using Heritage;

namespace Screens;

/// <summary>The page of the family tree that lists the careers that the family is known for, by category.</summary>
public sealed partial class FamePage : Component
{
    private const float SecondsBetweenRows = 0.05f;

    private HeritageDataHandler _handler = null!;
    private CareerCategoryContainer? _progress;

    public void Show(HeritageDataManager heritage)
    {
        _total.Text = Utils.NumberFormat(heritage.heritageData.GetTotalFame());
        CareerChangeDetails? change = heritage.heritageData.careerChanges.LastOrDefault();
        _note.Owner.SetActive(change is null);
        _change.Owner.SetActive(change is not null);
        if (change is not null)
            _change.Show(change);
        // Nothing is announced if there is no progress and no career table to start from, and then
        // the list stays as it was.
        heritage.GetUserHeritageProgress();
    }

    public void SwitchCurrentCategory(int category)
    {
        // No progress yet, or a tab without a category, gives an empty list and so the empty text.
        List<Career> known = _progress?.Categories.ElementAtOrDefault(category)?.Careers.FindAll(IsKnown) ?? [];
        _empty.Owner.SetActive(known.Count == 0);
        // Stops the reveal of the previous category, which would otherwise go on beside the new
        // one.
        StopAllRoutines();
        _list.Refill(known.DistinctBy(career => career.Name).Index(), row => CareerDisplayEntry.Create(row.Item, row.Index).Hidden());
        StartRoutine(RevealRows());
    }

    protected override void OnEnabled()
    {
        // Kept so that OnDisabled unsubscribes from the same handler.
        _handler = HeritageDataManager.Instance.heritageData;
        _handler.UserHeritageProgressUpdated += ShowProgress;
    }

    protected override void OnDisabled() => _handler.UserHeritageProgressUpdated -= ShowProgress;

    private void ShowProgress(CareerCategoryContainer progress)
    {
        _progress = progress;
        _tabs.Show(s_tabs);
        // FindIndex gives -1 when no category has a known career; Math.Max turns that into the
        // first tab.
        _tabs.Open = Math.Max(0, progress.Categories.FindIndex(category => category.Careers.Exists(IsKnown)));
        SwitchCurrentCategory(_tabs.Open);
    }

    private static bool IsKnown(Career career) => career.Fame != 0;

    private IEnumerator RevealRows()
    {
        // Copied first, because the children may change during the waits between rows.
        foreach (Transform row in _list.Transform.Children.ToArray())
        {
            row.Owner.SetActive(true);
            yield return Wait.For(SecondsBetweenRows);
        }
    }
}
