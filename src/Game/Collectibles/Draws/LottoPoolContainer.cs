/// <summary>The table of a lotto.</summary>
public sealed class LottoPoolContainer
{
    public List<LottoPool> LottoPools = [];
}
