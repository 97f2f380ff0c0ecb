/// <summary>The prizes of one draw.</summary>
public class LottoPool
{
    public string PoolId = "";
    public List<LottoItem> LottoItems = [];
}
