namespace Harness.Checks;

/// <summary>Checks that are off because somebody is at work on what they find. Delete the name when it is mended.</summary>
internal static class KnownFaults
{
    public static readonly string[] Names = [];
}
