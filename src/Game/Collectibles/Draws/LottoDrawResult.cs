using Newtonsoft.Json;

/// <summary>The backend's answer to a lotto or raffle draw.</summary>
public sealed record LottoDrawResult(LottoItem Reward, int AmountConsumed, List<ServerInventoryItem>? Granted)
{
    /// <summary>Reads an answer and adds what it granted to the inventory.</summary>
    /// <returns>Null if it names no prize.</returns>
    public static LottoDrawResult? Receive(object? answer)
    {
        LottoDrawResult? result = JsonConvert.DeserializeObject<LottoDrawResult>(answer?.ToString() ?? "");
        foreach (ServerInventoryItem item in result?.Granted ?? [])
            GameSave.AddServerItemToClient(item);
        return result?.Reward is null ? null : result;
    }
}
