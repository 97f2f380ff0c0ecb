using Engine.Drawing;
using Hearthvale.Character;

/// <content>The portrait's face. The stored picture has the usual one; others are drawn when the panel first needs them.</content>
public partial class Villager
{
    /// <summary>By mood; null while it is drawn. A new look needs new ones.</summary>
    private Dictionary<string, Sprite?> _faces = [];

    private string _moodOfPortrait = "";

    private Sprite? PictureNow => _faces.GetValueOrDefault(Wellbeing.FaceOf(this)) ?? _characterTexture;

    public override void SetCharacterTextureData(string guid, Sprite? tex)
    {
        ForgetFaces();
        base.SetCharacterTextureData(guid, tex);
    }

    /// <summary>Keeps the portrait's face up to date, for whoever is on show.</summary>
    internal void ShowFaceInPortrait()
    {
        string mood = Wellbeing.FaceOf(this);
        if (mood == _moodOfPortrait || status is null)
            return;
        _moodOfPortrait = mood;
        if (mood.Length == 0 || _faces.ContainsKey(mood))
        {
            RefreshPanel();
            return;
        }

        Dictionary<string, Sprite?> faces = _faces;
        faces[mood] = null;
        StaticAvatarManager.DrawFace(status, mood, picture =>
        {
            if (faces != _faces)
            {
                picture.Release();
                return;
            }

            faces[mood] = picture;
            RefreshPanel();
        });
    }

    private void ForgetFaces()
    {
        foreach (Sprite? face in _faces.Values)
            face?.Release();
        _faces = [];
        _moodOfPortrait = "";
    }
}
