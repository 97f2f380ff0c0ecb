using CheatsMenu.Attributes;
using Engine;
using Engine.Interface;
using Engine.Text;

namespace Screens;

/// <summary>The intro for a new family: a few slides, each with a sentence.</summary>
public partial class IntroScreenAnimated : AnimatedScreenBase
{
    private readonly string[] _clips = ["intro-1", "intro-2", "intro-3"];
    private readonly StageCast _newcomers = new();

    /// <summary>Fades the stage in for each slide.</summary>
    private StateAnimator animationQueue = null!;

    private Label _sentence = null!;
    private int index;
    private Action? _introClosed;

    protected override string SceneName => _clips[index];

    private protected override StageCast Cast => _newcomers;

    [Cheat("Show Intro Screen Animated", "ScreenManager")]
    public static void CheatShow() => ScreenManager.Instance.GetScreenInstance<IntroScreenAnimated>().Open();

    public void SetData(Action onClosed) => _introClosed = onClosed;

    public override void Close()
    {
        base.Close();
        Action? closed = _introClosed;
        _introClosed = null;
        closed?.Invoke();
    }

    protected override void Layout()
    {
        LayOut(_sentence = Kit.Paragraph("uiIntro1", 25, s_words, TextAlign.Centre).At(220, 562, 840, 84));
        this.With(Kit.Close(Close).Pin(1, 1, -24, -24, 42, 42));
        animationQueue = Owner.Add<StateAnimator>();
        animationQueue.IsUnscaled = true;
        foreach (string clip in _clips)
            animationQueue.Add(clip, 0.6f, LightUp);
    }

    protected override void GoOn()
    {
        Log.Info("moving the iterator up one");
        if (index >= _clips.Length - 1)
        {
            Close();
            return;
        }

        index++;
        Perform(SceneName, Cast);
        _sentence.Text = Utils.Localize("uiIntro" + (index + 1))!;
        animationQueue.Play(SceneName);
    }

    private void LightUp(float share)
    {
        _targetImage.Colour = Theme.Mix(Theme.Night, Colour.White, share);
        _sentence.Colour = s_words.WithAlpha(share);
    }
}
