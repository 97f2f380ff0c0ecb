/*
 * Gives each platform its own bit, so one value can combine several.
 */
namespace TinyDictionary;

[Flags]
public enum PlatformEnumFlags
{
    None = 0,
    Windows = 1,
    OSX = 2,
    Linux = 4,
    iOS = 8,
    Android = 16,
    WebGL = 32,
    Windows10 = 64,
    Amazon = 128,
}
