namespace Heritage;

/// <summary>All careers: the table as designed, or the family's progress in it.</summary>
public sealed class CareerCategoryContainer
{
    public string? Name;
    public List<CareerCategory> Categories = [];

    public IEnumerable<Career> AllCareers() => Categories.SelectMany(category => category.Careers);
}
