/*
 * Builds the clickable portrait with name plate that stands for one record on the tree. Create
 * assembles the parts and binds the button to OnTap, which decides at the moment of the click what
 * happens. Normally it opens the info card; between Offer and Withdraw it calls the given action
 * instead.
 */
using Engine;
using Engine.Interface;
using Engine.Text;
using UI;

namespace Screens;

/// <summary>A person or pet on the tree. A click opens their card, or picks them while they are on offer as the next head.</summary>
public sealed class FamilyTreeFace : Component
{
    public const float Width = 80, Height = 90;

    private const float Radius = 33, NameWidth = 78;

    /// <summary>Persons stand further apart than pets, so that a long name has room.</summary>
    private const float LongNameWidth = 110;

    private static readonly Colour s_ofTheDead = Colour.Parse("#DDD6E2");

    private Panel _highlight = null!;
    private Label _role = null!;
    /// <summary>
    /// Null while the face is not on offer; both the highlight and the effect of a click depend on
    /// it.
    /// </summary>
    private Action? _chosen;
    private int _generation;

    public IDisplayableRecord Record { get; private set; } = null!;

    public static FamilyTreeFace Create(IDisplayableRecord record, int generation)
    {
        Button button = Kit.Make<Button>("Face").WithSound();
        button.Owner.Add<Block>().Colour = Colour.Clear;
        FamilyTreeFace face = button.Owner.Add<FamilyTreeFace>();
        face.Record = record;
        face._generation = generation;
        button.Clicked = face.OnTap;

        bool isWholeFigure = record is PetRecord or VillagerRecord { IsBaby: true };
        Portrait portrait = Kit.Portrait(Radius, BackgroundOf(record), isWholeFigure);
        PeepAvatarHolder.Attach(portrait.Face, portrait.Waiting, record);
        Label name = Kit.Text("", 16, align: TextAlign.Centre);
        // Only the first word goes on the plate, so "Anna Maria" becomes "Anna"; a blank name
        // becomes "?".
        name.Text = record.Name.Trim().Split(' ')[0] is { Length: > 0 } first ? first : "?";
        // The plate is 12 wider than the text, within limits. A text of 90 gives a person 102, and
        // one of 120 is cut to 110. For a pet both limits are 78, so its plate has a fixed width.
        float nameWidth = Math.Clamp(name.Measure().Preferred.X + 12, NameWidth, record is PetRecord ? NameWidth : LongNameWidth);
        bool isDead = IsDead(record);
        string tooltip = isDead ? Utils.Localize("uiTreeDead").Replace("[name]", record.Name, StringComparison.Ordinal) : record.Name;
        // Must be attached before the next statement, which fetches it to switch it off where it
        // would only repeat a name that fits.
        face.Tooltip(tooltip);
        // The plate says it already.
        face.Owner.Get<Tooltip>()!.Enabled = tooltip != name.Text || name.PreferredWidth > nameWidth;
        // The highlight and role are kept in fields because SetOffer changes them later. The
        // highlight reaches 13 beyond the portrait on each side, 92 against 66, and starts hidden.
        return face.With(
            face._highlight = Kit.Tray(Theme.Mustard, Radius + 13).Pin(0.5f, 1, 0, 13, 2 * Radius + 26, 2 * Radius + 26).Hidden(),
            portrait.Pin(0.5f, 1, 0, 0, 2 * Radius, 2 * Radius),
            isDead ? Kit.Picture("mood-PassedAway").Pin(0.5f, 1, 27, 9, 36, 36) : null,
            Kit.Surface(Surfaces.Inked(Theme.Paper, 11, 2), name.Fill(2, 0, 2, 0)).Pin(0.5f, 0, 0, 0, nameWidth, 22),
            face._role = Kit.Text("", 15, align: TextAlign.Centre).Bottom(20, -22, -4, -4));
    }

    /// <param name="role">A few words on what they would become, unless the row says it.</param>
    /// <param name="chosen">Called on a click.</param>
    public void Offer(string role, Action chosen) => SetOffer(role, chosen);

    public void Withdraw() => SetOffer("", null);

    private void SetOffer(string role, Action? chosen)
    {
        _chosen = chosen;
        _role.Text = role;
        // Follows the action, not the text: an offer with an empty role is still highlighted.
        _highlight.Owner.SetActive(chosen is not null);
    }

    private void OnTap()
    {
        // While on offer, a click must not open the card as well.
        if (_chosen is not null)
        {
            _chosen();
            return;
        }

        FamilyTreeInfo card = ScreenManager.Instance.GetScreenInstance<FamilyTreeInfo>();
        // The card gets its record before it opens.
        card.SetData(Record, _generation);
        card.Open();
    }

    private static bool IsDead(IDisplayableRecord record) => record is VillagerRecord { isDead: true } or PetRecord { isDead: true };

    /// <summary>
    /// The order of the cases matters, since death overrides the colours of persons and pets alike.
    /// A person's colour depends on whether the id is even, so it stays the same each time the tree
    /// is built: 12 gives Post, 13 gives Shop.
    /// </summary>
    private static Colour BackgroundOf(IDisplayableRecord record) => record switch
    {
        _ when IsDead(record) => s_ofTheDead,
        VillagerRecord person => Theme.HeadOf(person.uniqueID % 2 == 0 ? Accent.Post : Accent.Shop),
        _ => Theme.HeadOf(Accent.Family),
    };
}
