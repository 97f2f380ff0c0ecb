using Engine;
using Engine.Drawing;
using Hearthvale.Character;

// The portrait, and whether the figure shows.
public abstract partial class AbstractVillager
{
    /// <summary>The drop shadow under the figure.</summary>
    public SceneObject? villagerShadow;

    public CapturePeepToTexture? _avatarTextureRenderer;

    /// <summary>The portrait that was made last.</summary>
    protected Sprite? _characterTexture;

    /// <summary>Whether it is hidden inside an object or under a cover.</summary>
    protected bool isHidden;

    public event Action<Sprite?>? OnCharacterTextureChanged;

    /// <summary>Raised when the selection panel's sprite changes.</summary>
    public event Action<Sprite?>? OnSelectionSpriteChanged;

    public CapturePeepToTexture? AvatarRenderer => _avatarTextureRenderer;

    /// <summary>Whether the portrait moves with the figure.</summary>
    public bool UsesDynamicTexture
    {
        get => _avatarTextureRenderer is { IsRealTime: true };
        set
        {
            if (_avatarTextureRenderer is not null)
                _avatarTextureRenderer.IsRealTime = value;
        }
    }

    public Sprite? CharacterTexture => UsesDynamicTexture ? _avatarTextureRenderer!.RenderTexture : _characterTexture;

    /// <summary>The portrait for a photo with a floor.</summary>
    public virtual Sprite? StandingSprite => CharacterTexture;

    public string? CharacterTextureGuid => SaveData?.TextureGuid;

    public Sprite? CharacterSprite =>
        _characterTexture?.Part(new Rect(0, 0, _characterTexture.Full.Width, _characterTexture.Full.Height), new(0.5f), 1);

    public virtual Sprite? SelectionSprite => CharacterSprite;

    /// <summary>Changes the portrait, also on the family tree.</summary>
    public virtual void SetCharacterTextureData(string guid, Sprite? tex)
    {
        if (SaveData is { } data)
            data.TextureGuid = guid;
        _characterTexture = tex;
        OnCharacterTextureChanged?.Invoke(tex);
        OnSelectionSpriteChanged?.Invoke(SelectionSprite);
        GameSave.FamilyTree.HandlePictureChanged(this);
    }

    /// <summary>Shows or hides the figure with all it carries, as <see cref="isHidden"/> says.</summary>
    public void SetHidden()
    {
        bool isShown = !isHidden;
        if (AnimationController.IsActive == isShown)
            return;
        AnimationController.IsActive = isShown;
        villagerShadow.Ref()?.SetActive(isShown);
        if (isShown)
            ShowCarrying();
    }
}
