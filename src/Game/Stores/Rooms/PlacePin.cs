using System.Numerics;
using Engine;
using Engine.Interface;

namespace UI.Store;

/// <summary>The button of one place on the house plan.</summary>
public sealed class PlacePin : Component
{
    private const float Radius = 18;

    private Button _button = null!;
    private string _place = "";

    /// <param name="placeBefore">Where something has to be built first; null if it is open.</param>
    /// <param name="isBuilt">Whether something stands there that could be changed.</param>
    /// <param name="missing">
    /// What the household has yet to reach before it can build any of its rooms, which it may look at; or null.
    /// </param>
    public void Show(string? placeBefore, bool isBuilt, string? missing)
    {
        bool isLocked = placeBefore is not null;
        _button.Interactable = !isLocked;
        _button.Owner.Get<Tooltip>()!.Text = isLocked
            ? Utils.Localize("uiHousePlanLocked").Replace("[place]", NameOf(_place)).Replace("[first]", NameOf(placeBefore!))
            : missing is null ? NameOf(_place) : $"{NameOf(_place)}: {missing}";
        _button.Face().SetIcon(Kit.FindPicture(isLocked || missing is not null ? "lock" : isBuilt ? "hub-renovate" : "plus"));
    }

    public void Highlight(bool isChosen) => _button.Face().Colour = isChosen ? Theme.Coral : Theme.Paper;

    /// <param name="at">Where its foot stands.</param>
    public static PlacePin Create(string place, Vector2 at, Action clicked)
    {
        var pin = new PlacePin { _place = place, _button = Kit.Round("plus", Theme.Paper, Radius, clicked).Tooltip(NameOf(place)) };
        pin._button.Owner.Name = KeyOf(place);
        Kit.Group(
            Kit.Tray(Theme.Ink, 3).At(Radius - 3, Radius, 6, Radius + 14),
            pin._button.At(0, 0, 2 * Radius, 2 * Radius)).At(at.X - Radius, at.Y - 2 * Radius - 14, 2 * Radius, 2 * Radius).Owner.Add(pin);
        return pin;
    }

    /// <summary>The name of a place, not of the room that stands there.</summary>
    internal static string NameOf(string place) => Utils.Localize(KeyOf(place));

    private static string KeyOf(string place) => "uiRooms" + place;
}
