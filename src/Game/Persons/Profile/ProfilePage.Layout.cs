using Engine;
using Engine.Interface;

public abstract partial class ProfilePage
{
    /// <summary>Creates a closed page over the house, with all its components awake.</summary>
    protected static T Make<T>(Transform? parent, Func<T, Component> layout) where T : ProfilePage, new()
    {
        Canvas canvas = Kit.Canvas(typeof(T).Name, order: 8);
        canvas.Owner.SetActive(false);
        if (parent is not null)
            canvas.Transform.SetParent(parent, keepWorldPlace: false);
        T page = canvas.Owner.Add<T>();
        Component view = layout(page);
        page._view = view.Owner.GetOrAdd<CanvasGroup>();
        canvas.With(page._dim = Kit.Dim(Dimness), view);
        return page;
    }

    /// <summary>The photo with its name, which can be changed there.</summary>
    protected Photo Portrait(float angle, Colour? tape, float foot, params ReadOnlySpan<Component?> background)
    {
        _previewImage = Kit.Picture();
        Photo photo = Kit.Photo("", foot, angle, tape, background).Named("Photo");
        photo.View.With(
            _previewImage.Fill(0, 44, 0, 18),
            (_condition = Kit.Chip()).At(12, 12, 100, 27));
        peepNameField = Kit.Make<InputField>("Name");
        peepNameField.CharacterLimit = NameField.Longest;
        Block area = peepNameField.Owner.Add<Block>();
        area.Colour = Colour.Clear;
        peepNameField.Label = Kit.Text("", 29, align: Engine.Text.TextAlign.Centre);
        return photo.With(peepNameField.With(
            peepNameField.Label.Fill(44, 0, 44, 0),
            Kit.Picture("edit").Pin(1, 0.5f, -12, 0, 32, 32)).Bottom(50, (foot - 50) / 2, 20, 8).Tooltip("uiProfileName"));
    }

    /// <summary>A need's bar and icon, 34 units high.</summary>
    internal static RectTransform Need(string name, Colour colour, out ProgressBar bar, float width) =>
        Kit.Group(
            Kit.Picture("need-" + name).Pin(0, 0.5f, -2, 0, 34, 34),
            (bar = Kit.Bar(colour, 13)).Pin(0, 0.5f, 40, 0, width - 40, 13)).PreferredSize(width, 34)
            .Tooltip($"uiProfile{char.ToUpperInvariant(name[0])}{name[1..]}");
}
