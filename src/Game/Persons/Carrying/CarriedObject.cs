/// <summary>A simple carried object.</summary>
public class CarriedObject : InteractiveObject
{
    public string m_objectType = "CarriedObject";

    public override string ObjectType => m_objectType;
}
