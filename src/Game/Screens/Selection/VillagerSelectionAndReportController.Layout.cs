using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;

public sealed partial class VillagerSelectionAndReportController
{
    private const float Width = 656, ThoughtHeight = 68;

    private static readonly Vector2 s_atPortrait = new(50, 60), s_besideGuide = new(316, 148);

    private GameHUD HUD = null!;
    private Portrait _peepPreview = null!, _petPreview = null!;
    private Panel _sheet = null!, _nobody = null!;
    private Transform selectionHolder = null!;
    private Label selectedName = null!, selectedCareer = null!, ageText = null!, messageText = null!, dealerSayText = null!;
    private Label _invitationText = null!;
    private Chip selectedSkill = null!;
    private Button _thought = null!;
    private RectTransform _invitation = null!, _details = null!, _sayBubble = null!;
    private StateAnimator messageAnimator = null!;

    internal static VillagerSelectionAndReportController Make(GameHUD hud)
    {
        VillagerSelectionAndReportController panel = Kit.Make<VillagerSelectionAndReportController>("SelectedPerson");
        panel.HUD = hud;
        return panel.Layout().Pin(0.5f, 0, -96, 22, Width, 84);
    }

    private VillagerSelectionAndReportController Layout()
    {
        selectionHolder = MakeMarker();
        _sheet = Kit.Paper(Theme.Paper, 24, 5).Fill();
        _sheet.Owner.Add<NarrowWindow>().Adapt = (this.Rect(), Width);
        return this.With(
            _sheet,
            Face(),
            _invitation = Kit.Group(
                    (_invitationText = Kit.Text("uiHudNobody", 18)).Fill(122, 0, 120, 0)).Fill(),
            _details = Details(),
            Kit.Arrow(-1, () => StepByArrow(HandlePreviousVillager)).Pin(1, 0.5f, -67, 0, 38, 42),
            Kit.Arrow(1, () => StepByArrow(HandleNextVillager)).Pin(1, 0.5f, -19, 0, 38, 42),
            SayBubble());
    }

    /// <summary>What is in hand stays there: the portrait takes it for whoever is shown.</summary>
    private static void StepByArrow(Action step)
    {
        InventoryBar.SelectedClickable?.IgnoreClick();
        step();
    }

    private Button Face()
    {
        Button button = Kit.Make<Button>("PortraitButton").WithSound();
        button.Clicked = HandlePortrait;
        Block area = button.Owner.Add<Block>();
        area.Colour = Colour.Clear;
        return button.With(
            _nobody = Kit.Surface(Surfaces.Get("nobody", () => new Surface(
                new SurfaceLayer(Theme.Ink, 51.5f, new Padding(-2.5f)),
                new SurfaceLayer(Theme.Paper, 49),
                new SurfaceLayer(Theme.Empty, 46, new Padding(3)))),
                Kit.Picture("population").Middle(62, 62)).Fill(),
            _peepPreview = Kit.Portrait(49).Fill().Hidden(),
            _petPreview = Kit.Portrait(49, Theme.HeadOf(Accent.Garden), isWholeFigure: true).Fill().Hidden()).At(3, -15, 98, 98);
    }

    // Name, age, occupation and condition at the left, the thought beside them. The longest occupation just fits.
    private RectTransform Details() => Kit.Group(
        Kit.Row(6,
            selectedName = Kit.Text("", 21),
            Kit.Text("·", 18, Theme.Soft).LeastWidth(6),
            ageText = Kit.Text("", 18, Theme.Soft).LeastWidth(26)).Tooltip(selectedName).At(118, 10, 190, 26),
        (selectedCareer = Kit.Text("", 16, Theme.Soft)).At(118, 36, 194, 20),
        selectedSkill = Kit.Chip().Tooltip("uiHudSick").At(116, 57, 100, 25),
        _thought = Thought().Hidden()).Fill();

    private Button Thought()
    {
        Button line = Kit.Make<Button>("StatusLine").WithSound();
        line.Clicked = HandleVillagerMessage;
        Block area = line.Owner.Add<Block>();
        area.Colour = Colour.Clear;
        messageText = Kit.Paragraph("", 16.5f);
        messageText.VerticalAlign = 0.5f;
        messageText.Format = messageText.Format with { LineHeight = 1.25f };
        Button dismiss = Kit.Close(HandleCloseMessage).Tooltip("uiHudDismiss");
        dismiss.Face().Colour = Theme.Soft;
        return line.With(
            Kit.Tray().Fill(),
            messageText.Fill(8, 0, 16, 0),
            dismiss.Pin(1, 1, 8, 10, 42, 42).Scaled(0.55f)).Fill(312, 8, 118, 8);
    }

    /// <summary>The panel grows upwards with a long thought.</summary>
    private void FitThought()
    {
        const float Margin = 6;
        float more = MathF.Max(0, messageText.PreferredHeight + Margin - ThoughtHeight);
        if (_sheet.Rect().OffsetMax.Y == more)
            return;
        _thought.Fill(312, 8 - more, 118, 8);
        _sheet.Fill(0, -more);
    }

    private RectTransform SayBubble()
    {
        Panel bubble = Kit.Bubble(out dealerSayText, 86, 29);
        RectTransform holder = _sayBubble = Kit.Group(bubble.Fill()).Named("SayBubble").Pin(0, 1, -36, 60, 334, 88);
        holder.Pivot = new Vector2(0.26f, 0);
        PlaceBubble();
        CanvasGroup group = holder.Owner.Add<CanvasGroup>();
        group.BlocksPointer = false;
        messageAnimator = holder.Owner.Add<StateAnimator>().AddOpenAndClose(0.25f, Show)
            .Add("Reopening", 0.25f, t => Show(0.85f + 0.15f * t))
            .OnTrigger("Opened", "Reopening", "Reopen").OnTrigger("Opening", "Reopening", "Reopen").Then("Reopening", "Opened");
        return holder;

        void Show(float open)
        {
            group.Alpha = open;
            float size = 0.8f + 0.2f * Utils.Spring01(open);
            holder.LocalScale = new Vector3(size, size, 1);
        }
    }

    private void PlaceBubble() => _sayBubble.AnchoredPosition = TutorialWindowController.IsAboveSelection ? s_besideGuide : s_atPortrait;

    /// <summary>At night it shows whoever is selected, also far from all lamps.</summary>
    private static void AddLight(Transform marker)
    {
        const float Height = 40;
        var owner = new SceneObject("Light", marker);
        owner.Transform.LocalPosition = new Vector3(0, Height / marker.LocalScale.Y, 0);
        owner.Add(new LightSource { _radius = 120, _strength = 0.65f, _isMovable = true });
    }

    // The ring around the selected character's feet.
    private static Transform MakeMarker()
    {
        SpriteRenderer ring = new SceneObject("SelectionMarker").Add<SpriteRenderer>();
        ring.Transform.LocalScale = new Vector3(0.25f, 0.25f, 1);
        ring.SortingOrder = -1;
        ring.Owner.Layer = Layers.Find("TransparentFX");
        AddLight(ring.Transform);
        return ring.Transform;
    }
}
