/// <summary>An age filter. There is no value for teens.</summary>
[Flags]
public enum AgeSelecter
{
    child = 1,
    ableAdult = 2,
    elderly = 4,
    notChild = ableAdult | elderly,
    anyAge = child | notChild,
    teen = 8,
}
