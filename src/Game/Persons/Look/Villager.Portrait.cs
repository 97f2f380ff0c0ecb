using Engine.Drawing;
using Hearthvale.Character;

/// <content>The portrait's face. The stored picture has the usual one; others are drawn when the panel first needs them.</content>
public partial class Villager
{
    /// <summary>By mood; null while it is drawn. A new look needs new ones, and until then the face on show stays.</summary>
    private Dictionary<string, Sprite?> _faces = [], _lastFaces = [];

    private string _moodOfPortrait = "";

    private Sprite? PictureNow => FindFace(Wellbeing.FaceOf(this)) ?? _characterTexture;

    public override void SetCharacterTextureData(string guid, Sprite? tex)
    {
        // In another mood, the old clothes would come back for a moment.
        _faces.Remove(_moodOfPortrait, out Sprite? shown);
        ForgetFaces();
        _lastFaces = new() { [_moodOfPortrait] = shown };
        _moodOfPortrait = "";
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

    private Sprite? FindFace(string mood) => _faces.GetValueOrDefault(mood) ?? _lastFaces.GetValueOrDefault(mood);

    private void ForgetFaces()
    {
        Release(_faces);
        Release(_lastFaces);
        _faces = [];
    }

    private static void Release(Dictionary<string, Sprite?> faces)
    {
        foreach (Sprite? face in faces.Values)
            face?.Release();
    }
}
