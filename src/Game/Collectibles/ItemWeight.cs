public class ItemWeight
{
    public string name = "";
    public int weight;
}
