/// <summary>One saved value as JSON text.</summary>
public partial class SaveValue;
