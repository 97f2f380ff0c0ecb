using System.Numerics;
using Engine;
using Engine.Drawing;
using Metadata;

namespace Hearthvale;

/// <summary>The envelope that blinks above the computer while mail waits.</summary>
public sealed class EmailNotificationProp : Component
{
    private const float _blinkDuration = 0.7f;
    private const float Width = 34;
    private const int Order = 10;

    private static readonly Vector3 s_aboveDesk = new(50, 72, 0);

    private SpriteRenderer _emailIcon = null!;
    private float _elapsed;

    public static void AddTo(Transform computer)
    {
        var owner = new SceneObject("Envelope", computer);
        SpriteRenderer icon = owner.Add<SpriteRenderer>();
        icon.SortingOrder = Order;
        icon.IsSelfLit = true;
        icon.Sprite = SpriteCache.Find("mail");
        if (icon.Sprite is { } sprite)
        {
            float size = Width / sprite.Full.Width;
            owner.Transform.LocalScale = new Vector3(size, size, 1);
            owner.Transform.LocalPosition = s_aboveDesk - new Vector3(sprite.Full.Centre * size, 0);
        }

        owner.Add<EmailNotificationProp>();
    }

    /// <param name="message">The e-mail that is read next.</param>
    public void HandleEmailAdded(EmailMessage message)
    {
        if (GameController.IsOwnedHouse())
            Owner.SetActive(DataStorage.CanBeReadHere(message));
    }

    // It keeps listening while its object is inactive.
    protected override void OnWake()
    {
        _emailIcon = Owner.Get<SpriteRenderer>()!;
        _emailIcon.Enabled = false;
        EventManager.Game.EmailAdded += HandleEmailAdded;
        EventManager.Game.VillagersReady += ShowWaitingMail;
    }

    protected override void OnStart() => ShowWaitingMail();

    protected override void OnRemoved()
    {
        EventManager.Game.EmailAdded -= HandleEmailAdded;
        EventManager.Game.VillagersReady -= ShowWaitingMail;
    }

    protected override void OnFrame()
    {
        _elapsed += Clock.Delta;
        if (_elapsed <= _blinkDuration)
            return;
        _elapsed = 0;
        _emailIcon.Enabled = !_emailIcon.Enabled;
    }

    private void ShowWaitingMail() => HandleEmailAdded(DataStorage.GetMailHere());
}
