using Engine;
using Engine.Drawing;

// The more socks there are, the larger the pile.
public partial class SockPileInterObject
{
    private const int SocksPerPicture = 5;

    private SceneObject? _look;

    public Sprite[] sockPiles = [];

    public SpriteRenderer? sockRenderer;

    public void checkSockCount()
    {
        if (LaundryBasket.ChosenBasket is { } basket)
        {
            DisablePile();
            basket.SetFull(numOfSocks > 0);
        }
        else if (numOfSocks > 0)
        {
            EnablePile(Math.Min(numOfSocks / SocksPerPicture, sockPiles.Length - 1));
        }
        else
        {
            DisablePile();
        }
    }

    public void EnablePile(int size)
    {
        Show(true);
        sockRenderer.Ref()?.Sprite = sockPiles.ElementAtOrDefault(size);
    }

    public void DisablePile()
    {
        Show(false);
        LaundryBasket.ChosenBasket?.SetFull(false);
    }

    internal override void TakeLook(ObjectLook look)
    {
        _look = look.Holder;
        if (look.FindPicture("socks") is { } socks)
        {
            sockRenderer = socks.Renderer;
            sockPiles = socks.Frames;
        }
    }

    /// <summary>Nobody is dropped on a pile that isn't there.</summary>
    private void Show(bool isThere)
    {
        _look.Ref()?.SetActive(isThere);
        Owner.Get<PolygonCollider>()?.Enabled = isThere;
    }
}
