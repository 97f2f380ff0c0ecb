using System.Collections;
using Engine;
using Engine.Interface;

namespace Screens;

/// <summary>A window that introduces a person with a live picture and a name that the player may edit.</summary>
public abstract class PersonCardScreen : AbstractScreen
{
    /// <summary>Set by the layout.</summary>
    protected InputField _nameText = null!;

    /// <summary>Set by the layout.</summary>
    protected Image _preview = null!;

    private string oldName = "";

    public string GetNewName() => _nameText.Text.Trim();

    /// <summary>Reverts a name that can't be taken. Whoever only clears the field isn't told off.</summary>
    public void OnNameInput()
    {
        if (_nameText.Text == oldName)
            return;
        if (!string.IsNullOrWhiteSpace(_nameText.Text) && NameField.Accepts(_nameText))
            oldName = _nameText.Text;
        else
            _nameText.SetSilently(oldName);
    }

    /// <summary>Whoever is writing a name only ends that, and sends nobody away.</summary>
    public sealed override void OnBackPressed()
    {
        if (_nameText.IsWriting)
            Focus.Current = null;
        else
            GoBack();
    }

    protected abstract void GoBack();

    protected override void OnWake()
    {
        base.OnWake();
        _nameText.EndEdit = _ => OnNameInput();
    }

    /// <summary>Begins the card of a person. Its buttons now decide about somebody whom the player has yet to see.</summary>
    protected void ShowName(Villager person)
    {
        _nameText.SetSilently(oldName = person.Name);
        PointerEvents.IgnoreDoubleClick();
    }

    protected void ShowPicture(Villager person)
    {
        person.SetBodyForAdoption();
        ScreenManager.Instance.StartRoutine(ShowPreview(person));
    }

    protected void HidePicture() => _preview.Colour = Colour.Clear;

    // Waits until the new figure is posed before showing its preview.
    private IEnumerator ShowPreview(Villager person)
    {
        HidePicture();
        for (int i = 0; i < 2; i++)
            yield return null;
        if (person == null || this == null)
            yield break;

        person.UsesDynamicTexture = true;
        _preview.Sprite = person.CharacterTexture;
        _preview.Colour = Colour.White;
    }
}
