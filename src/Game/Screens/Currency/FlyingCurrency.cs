/*
 * Flies coin pictures between a currency counter and the place of a gain or purchase, with input
 * locked meanwhile. Show builds the component, sets its amount and end points and fills in the
 * hidden pictures. Enabling it takes the lock and starts two routines: Fly moves the coins each
 * frame, then releases the lock and destroys the object, while Rattle repeats the sound. Removal
 * releases the lock too, so an early end doesn't leave input locked.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;

/// <summary>Coins that fly to their counter or away from it. The player waits until they have landed.</summary>
public partial class FlyingCurrency : Component
{
    private const int Icons = 32;
    private const float Size = 40, Swing = 0.2f, SoundPause = 0.3f;

    private readonly List<Image> m_currencyTransforms = [];
    private readonly List<float> m_swings = [];
    private Vector2 m_startPos, m_endPos;
    private int m_amount;
    private bool m_flyingCounted;

    /// <param name="currencyHolder">The counter; if null, nothing is shown.</param>
    /// <param name="target">Where the currency was gained or spent.</param>
    /// <param name="convertForHolder">Whether the coins belong to the world, and pass behind the interface.</param>
    public static void Show(
        string currency,
        int amount,
        bool spend,
        SceneObject? currencyHolder,
        SceneObject? target,
        bool convertForHolder)
    {
        if (currencyHolder == null || target == null)
            return;
        World.Compose(() =>
        {
            RectTransform root = Kit.Group().Named("FlyingCurrency").Fill();
            EffectLayer.Get(!convertForHolder).With(root);
            FlyingCurrency flying = root.Owner.Add<FlyingCurrency>();
            // Widened to long first, because Math.Abs(int.MinValue) throws on int; 2147483648 is
            // then cut to int.MaxValue.
            flying.m_amount = (int)Math.Min(Math.Abs((long)amount), int.MaxValue);
            flying.m_startPos = EffectLayer.PlaceOf(currencyHolder!);
            flying.m_endPos = EffectLayer.PlaceOf(target!);
            // Spending flies from the counter to the target, gaining the other way.
            if (!spend)
                (flying.m_startPos, flying.m_endPos) = (flying.m_endPos, flying.m_startPos);
            flying.Fill(Kit.FindPicture("currency-" + currency.ToUpperInvariant()));
        });
    }

    protected override void OnEnabled()
    {
        // Counted once even if enabled again, so that the single unlock in ReleaseInput matches
        // it.
        if (!m_flyingCounted)
            GameSystem.InputLock();
        m_flyingCounted = true;
        StartRoutine(Fly());
        StartRoutine(Rattle());
    }

    protected override void OnRemoved() => ReleaseInput();

    private void Fill(Sprite? coin)
    {
        for (int i = 0; i < Icons; i++)
        {
            m_currencyTransforms.Add(Kit.Picture(coin).Middle(Size, Size).Hidden());
            m_swings.Add(RandomController.GetFloat(-Swing, Swing));
            this.With(m_currencyTransforms[i]);
        }
    }

    private IEnumerator Fly()
    {
        const float Spacing = 1f / (Icons - 1);
        int count = Math.Clamp(m_amount, 1, Icons);
        // Runs from 1 to 2, at two units a second: 4 coins give 1.5 (0.75 s), 8 or more give 2 (1
        // s).
        float length = 1 + MathF.Min(m_amount / 8f, 1);
        double start = Clock.Now;
        for (float t = 0; t < length; t = 2 * (float)(Clock.Now - start))
        {
            int moves = (int)(t / (8 * Spacing));
            for (int i = 0; i < count; i++)
            {
                // Each coin starts 1/31 after the one before. Past t = 1 the shares gain 2 -
                // length, so at the end even the 32nd stands at 2 - 31/31 = 1.
                float share = Math.Clamp(t <= 1 ? t - i * Spacing : t - i * Spacing + 2 - length, 0, 1);
                // The path belongs to slot i while the pictures rotate through the slots. Adding
                // count keeps the index from going negative: slot 0 after one move of 5 coins is
                // -1, then 4.
                Place(m_currencyTransforms[((i - moves) % count + count) % count], m_swings[i], share);
            }

            yield return null;
        }

        ReleaseInput();
        Destroy(Owner);
    }

    private void Place(Image coin, float swing, float share)
    {
        coin.Owner.SetActive(true);
        // Control point of a quadratic curve, off the midpoint by swing / 2 of the distance: over
        // 400 units a swing of 0.2 puts it 40 aside, and the curve bows out by 20.
        Vector2 way = m_endPos - m_startPos, side = new(-way.Y, way.X), bend = (m_startPos + m_endPos) / 2 + side * (swing / 2);
        float t = Utils.Smooth01(share), left = 1 - t;
        coin.Rect.AnchoredPosition = m_startPos * (left * left) + bend * (2 * left * t) + m_endPos * (t * t);
        coin.Scaled(0.5f + 0.5f * (1 - MathF.Abs(2 * share - 1)));
    }

    private static IEnumerator Rattle()
    {
        while (true)
        {
            SoundController.PlayEffect("Money Flying", 0.5f, 0, 1);
            yield return Wait.For(SoundPause);
        }
    }

    private void ReleaseInput()
    {
        if (!m_flyingCounted)
            return;
        m_flyingCounted = false;
        GameSystem.InputUnlock();
    }
}
