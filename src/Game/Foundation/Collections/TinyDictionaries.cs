/*
 * Closes the generic dictionary and its pair over concrete types, so that each kind of table is a
 * non-generic class. In each dictionary the parameterless constructor passes null to the copying
 * one, which then starts with an empty list. A copy holds the same pair objects as its source, so
 * an item set through one shows in the other, while added or removed pairs don't. Only the
 * platform table has a lookup of its own, by overlapping flags instead of equal keys.
 */
using Engine;
using Engine.Drawing;
using Engine.Rigs;

namespace TinyDictionary;

public class StringStringPair : Pair<string, string>;
public class StringIntPair : Pair<string, int>;
public class StringColorPair : Pair<string, Colour>;
public class StringGameObjectPair : Pair<string, SceneObject>;
public class StringSpritePair : Pair<string, Sprite>;
public class StringSpriteRendererPair : Pair<string, SpriteRenderer>;
public class StringAnimationClipPair : Pair<string, AnimationClip>;
public class PlatformGameObjectPair : Pair<PlatformEnumFlags, ObjectTemplate>;

public class StringString(StringString? instance) : TinyDictionary<string, string, StringStringPair>(instance)
{
    public StringString() : this(null) { }
}

public class StringInt(StringInt? instance) : TinyDictionary<string, int, StringIntPair>(instance)
{
    public StringInt() : this(null) { }
}

public class StringColor(StringColor? instance) : TinyDictionary<string, Colour, StringColorPair>(instance)
{
    public StringColor() : this(null) { }
}

/// <summary>
/// Implements the interface directly, so that key and item start as empty strings; the string pairs
/// derived from Pair start with null.
/// </summary>
public class StringSlotStringPair : IPair<string, string>
{
    private string _slot = "";
    private string _prefix = "";

    public string key { get => _slot; set => _slot = value; }
    public string item { get => _prefix; set => _prefix = value; }
}

/// <summary>Prefixes by the name of a slot.</summary>
public class StringSlotString(StringSlotString? instance)
    : TinyDictionary<string, string, StringSlotStringPair>(instance)
{
    public StringSlotString() : this(null) { }
}

public class StringGameObject(StringGameObject? instance)
    : TinyDictionary<string, SceneObject, StringGameObjectPair>(instance)
{
    public StringGameObject() : this(null) { }
}

public class StringSprite(StringSprite? instance) : TinyDictionary<string, Sprite, StringSpritePair>(instance)
{
    public StringSprite() : this(null) { }
}

public class StringSpriteRenderer(StringSpriteRenderer? instance)
    : TinyDictionary<string, SpriteRenderer, StringSpriteRendererPair>(instance)
{
    public StringSpriteRenderer() : this(null) { }
}

public class StringAnimationClip(StringAnimationClip? instance)
    : TinyDictionary<string, AnimationClip, StringAnimationClipPair>(instance)
{
    public StringAnimationClip() : this(null) { }
}

/// <summary>A template for each group of platforms.</summary>
public class PlatformGameObject(PlatformGameObject? instance)
    : TinyDictionary<PlatformEnumFlags, ObjectTemplate, PlatformGameObjectPair>(instance)
{
    public PlatformGameObject() : this(null) { }

    /// <summary>Content is authored for tablets, so every build reports that platform.</summary>
    public static PlatformEnumFlags GetCurrentPlatform() => PlatformEnumFlags.Android;

    /// <summary>
    /// The first pair in list order that shares a bit with plat wins, so order matters where keys
    /// overlap. With keys 24 (iOS and Android) and then 16, Android gets the first, as 24 &amp; 16
    /// is 16. A key of None matches nothing. The default also stands in for a null list and for a
    /// matching pair whose item is null.
    /// </summary>
    public ObjectTemplate? GetForPlatform(PlatformEnumFlags plat, ObjectTemplate? defaultObject) =>
        list?.Find(pair => (pair.key & plat) != 0)?.item ?? defaultObject;
}
