/// <summary>A line that a person or an object wants to see on the screen.</summary>
public partial class StatusReport;
