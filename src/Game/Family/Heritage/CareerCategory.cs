/*
 * Groups careers under one heading, both in the career table and in the family's progress.
 */
namespace Heritage;

public sealed class CareerCategory
{
    /// <summary>
    /// Compared with exact case against the table's names, so keep the capital S in "WorkShop".
    /// </summary>
    public const string Kitchen = "Kitchen", Office = "Office", Workshop = "WorkShop";

    public string? Name;
    public string? ID;
    public List<Career> Careers = [];
}
