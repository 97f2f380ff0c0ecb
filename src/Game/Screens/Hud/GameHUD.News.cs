/*
 * Keeps the HUD's badges and its mail and phone notices up to date. Event handlers and SetHUD
 * decide what is shown, and BlinkIcons, called every frame, flashes the faces of the notices.
 */
using Engine;
using Metadata;

/// <content>Badges and notification icons.</content>
public sealed partial class GameHUD
{
    private const float _blinkDuration = 0.7f;

    private float _elapsedTime;

    /// <summary>
    /// Only sets marks. They are cleared when the matching menu is viewed, and SetHUD clears the
    /// store's outside the main house.
    /// </summary>
    private void ShowBadges()
    {
        if (GameController.IsMainHouse() && HvEventSystem.IsAnyUnopened<HvEventSystem.TimeLimitedFurnitureStoreEventInstance>())
            _storeNotification.ShowMark();
        if (HvEventSystem.IsAnyUnopened<HvEventSystem.TimeLimitedAchievementEventInstance>()
            || HvEventSystem.IsAnyUnopened<HvEventSystem.TimeLimitedCollectionEventInstance>()
            || FurnitureSetsManager.HasGift)
            _menuNotification.ShowMark();
    }

    private void HandleFurnitureSetChanged(FurnitureSetsManager.UserSetProgress set) => ShowBadges();

    private void HandleScreenViewed(string screen)
    {
        if (screen == "MenuMenu")
            _menuNotification.Count = 0;
        else if (screen == "StoreMenu")
            _storeNotification.Count = 0;
    }

    private void HandleEmailAdded(EmailMessage message)
    {
        if (!GameController.IsOwnedHouse())
            return;
        // Read before the change, so that the alert sounds only when the icon appears, not for
        // further mail while it is showing.
        bool wasShown = _emailIcon.ActiveSelf;
        bool shows = DataStorage.CanBeReadHere(message);
        _emailIcon.SetActive(shows);
        if (shows && !wasShown)
            SoundController.Play("EmailAlert1");
    }

    private void HandlePhoneStatusChanged(bool isPhoneRinging) => _phoneIcon.SetActive(isPhoneRinging && GameController.IsMainHouse());

    /// <summary>Mail and calls blink until somebody answers.</summary>
    private void BlinkIcons()
    {
        if (!_emailIcon.ActiveSelf && !_phoneIcon.ActiveSelf)
            return;
        _elapsedTime += Clock.Delta;
        if (_elapsedTime <= _blinkDuration)
            return;
        _elapsedTime = 0;
        // The phone copies the email's state instead of flipping its own, which keeps both in
        // step. Each state lasts just over 0.7 s.
        bool isLit = !_emailFace.ActiveSelf;
        _emailFace.SetActive(isLit);
        _phoneFace.SetActive(isLit);
    }
}
