using Engine;
using Engine.Interface;
using Screens;

namespace UI.Store;

/// <summary>A slip over the sign of a store that tells what was just bought, for those who hear no sound.</summary>
internal sealed class Receipt : Component
{
    private const float Height = 56, MostWidth = 760;
    private const double Seconds = 3;

    private AbstractScreen _store = null!;
    private double _end;

    /// <param name="text">In the player's language.</param>
    public static void Show(AbstractScreen store, string text)
    {
        store.Owner.GetInChildren<Receipt>()?.Remove();
        Receipt receipt = Kit.Make<Receipt>("Receipt");
        receipt._store = store;
        receipt._end = Clock.UnscaledNow + Seconds;
        Label words = Kit.Text(text, 20);
        Panel slip = Kit.Paper(Theme.Paper, 20, 5,
            Kit.Picture("check").Pin(0, 0.5f, 16, 1, 32, 32),
            words.Fill(58, 0, 20, 0));
        slip.TakesPointer = false;
        slip.Owner.Add<Appearing>();
        float width = MathF.Min(words.PreferredWidth + 80, MostWidth);
        store.Overlay(receipt.With(slip.Fill()).Pin(0.5f, 1, 0, -50, width, Height));
    }

    /// <summary>What comes over the store, such as a letter about a service, speaks for itself.</summary>
    protected override void OnFrame()
    {
        if (Clock.UnscaledNow > _end || AlertPop.IsOpen || ScreenManager.Instance.TopScreen != _store)
            Remove();
    }

    private void Remove() => Destroy(Owner);
}
