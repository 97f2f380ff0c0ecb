/// <summary>A plain thing in somebody's hands.</summary>
public class CarriedObject : InteractiveObject
{
    public string m_objectType = "CarriedObject";

    public override string ObjectType => m_objectType;
}
