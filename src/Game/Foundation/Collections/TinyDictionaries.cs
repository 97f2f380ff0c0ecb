using Engine;
using Engine.Drawing;
using Engine.Rigs;

namespace TinyDictionary;

public class StringStringPair : Pair<string, string>;
public class StringIntPair : Pair<string, int>;
public class StringColorPair : Pair<string, Colour>;
public class StringSlotStringPair : Pair<string, string>;
public class StringGameObjectPair : Pair<string, SceneObject>;
public class StringSpritePair : Pair<string, Sprite>;
public class StringSpriteRendererPair : Pair<string, SpriteRenderer>;
public class StringAnimationClipPair : Pair<string, AnimationClip>;
public class PlatformGameObjectPair : Pair<PlatformEnumFlags, SceneObject>;

public class StringString : TinyDictionary<string, string, StringStringPair>;
public class StringInt : TinyDictionary<string, int, StringIntPair>;
public class StringColor : TinyDictionary<string, Colour, StringColorPair>;

/// <summary>Prefixes by the name of a slot.</summary>
public class StringSlotString : TinyDictionary<string, string, StringSlotStringPair>;
public class StringGameObject : TinyDictionary<string, SceneObject, StringGameObjectPair>;

public class StringSprite : TinyDictionary<string, Sprite, StringSpritePair>;
public class StringSpriteRenderer : TinyDictionary<string, SpriteRenderer, StringSpriteRendererPair>;
public class StringAnimationClip : TinyDictionary<string, AnimationClip, StringAnimationClipPair>;

/// <summary>An object for each group of platforms.</summary>
public class PlatformGameObject : TinyDictionary<PlatformEnumFlags, SceneObject, PlatformGameObjectPair>
{
    /// <summary>Content is authored for tablets, so every build reports that platform.</summary>
    public static PlatformEnumFlags GetCurrentPlatform() => PlatformEnumFlags.Android;

    public SceneObject? GetForPlatform(PlatformEnumFlags plat, SceneObject? defaultObject) =>
        list?.Find(pair => (pair.key & plat) != 0)?.item ?? defaultObject;
}
