using System.Globalization;
using ContentBuilder.Building;
using Newtonsoft.Json.Linq;

namespace ContentBuilder.Tables;

/// <summary>Live events, family trips, furniture sets and prize draws.</summary>
internal static class EventTables
{
    // Events name absolute dates, so the calendar is written out year by year.
    private const int FirstYear = 2026, LastYear = 2046;

    /// <summary>Fields of an event that refer to a name, with its kind.</summary>
    private static readonly (string Field, string Kind)[] s_names =
    [
        ("toastIcon", "sprite"), ("imageUrl", "sprite"), ("titleLoc", "text key"),
        ("buttonLoc", "text key"), ("imageSubtitleLoc", "text key"),
        ("familyTripId", "trip"), ("collectionId", "collection"), ("rewardId", "item"), ("shopId", "page"), ("salePackageId", "item"),
        ("achievementId", "goal"),
    ];

    public static void Read(TableCatalog catalog, ILookup<string, string> tripFinds)
    {
        ReadHappenings(catalog);
        ReadCalendar(catalog);
        ReadTrips(catalog, tripFinds);
        ReadSets(catalog);
        ReadDraws(catalog);
    }

    private static void ReadHappenings(TableCatalog catalog)
    {
        const string File = "tables/happenings.json";
        List<JObject> happenings = catalog.Content.ReadJson<List<JObject>>(File);
        foreach (JObject one in happenings)
        {
            string id = (string?)one["id"] ?? throw new ContentException(File, one.Path, "the id is missing");
            catalog.Define("happening", id);
            foreach ((string field, string kind) in s_names)
                catalog.Need(kind, (string?)one[field] ?? "", File, $"\"{id}\"");
            one["onForWholeEvent"] = one["from"] is null;
            Rename(one, "from", "percentageStart", 0);
            Rename(one, "to", "percentageEnd", 1);
        }

        catalog.AddTitleData("EventInstances", happenings, File);
    }

    private static void Rename(JObject record, string from, string to, int otherwise)
    {
        record[to] = record[from] ?? otherwise;
        record.Remove(from);
    }

    private static void ReadCalendar(TableCatalog catalog)
    {
        Sheet sheet = catalog.Read("calendar.tsv", "id", "from", "to", "happenings");
        foreach (SheetRow row in sheet.Rows)
            foreach (string happening in row.List("happenings"))
                catalog.Need("happening", happening, row);

        var events =
            from year in Enumerable.Range(FirstYear, LastYear - FirstYear + 1)
            from row in sheet.Rows
            let start = Day(row, "from", year)
            let end = Day(row, "to", year)
            select new
            {
                id = $"{row["id"]}{year}",
                minVersion = 0,
                startDate = start,
                // The last day belongs to the event.
                endDate = (end < start ? Day(row, "to", year + 1) : end).AddDays(1),
                eventInstanceIds = row.List("happenings"),
            };
        catalog.AddTitleData("Events", events.ToArray(), sheet.File);
    }

    private static DateTime Day(SheetRow row, string column, int year) =>
        DateTime.TryParseExact($"{year}-{row.Text(column)}", "yyyy-MM-dd", CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out DateTime day)
            ? day
            : throw row.Fault($"\"{column}\" must be a month and a day such as 04-18, not \"{row[column]}\"");

    private static void ReadTrips(TableCatalog catalog, ILookup<string, string> finds)
    {
        const string File = "tables/trips.json";
        List<Trip> trips = catalog.Content.ReadJson<List<Trip>>(File);
        foreach (Trip trip in trips)
        {
            catalog.Define("trip", trip.Id);
            catalog.AddText(trip.Id + "Points", trip.Points, File, $"\"{trip.Id}\"");
            foreach (string picture in (string[])[trip.PointIcon, trip.Picture])
                catalog.Need("sprite", picture, File, $"\"{trip.Id}\"");
            foreach (string reward in trip.Rewards.Values)
                catalog.Need("item", reward, File, $"\"{trip.Id}\"");
        }

        catalog.AddTitleData("TripEventData", trips.Select(trip => trip.Record(finds[trip.Id])).ToArray(), File);
    }

    private static void ReadSets(TableCatalog catalog)
    {
        Sheet sheet = catalog.Read("furniture-sets.tsv", "id", "pieces", "reward", "trip");
        foreach (SheetRow row in sheet.Rows)
            foreach (string piece in row.List("pieces").Append(row.Text("reward")))
                catalog.Need("item", piece, row);

        catalog.AddTitleData("FurnitureSets", sheet.Rows.Select(row => new
        {
            id = row.Text("id"),
            isEnabled = true,
            icon = row["reward"],
            minVersion = 0,
            itemsInSet = row.List("pieces"),
            reward = row["reward"],
            familyTrip = row.Flag("trip"),
        }).ToArray(), sheet.File);
    }

    private static void ReadDraws(TableCatalog catalog)
    {
        Sheet sheet = catalog.Read("draws.tsv", "draw", "prize", "amount", "pool", "weight", "new");
        foreach (SheetRow row in sheet.Rows)
            if (row.Text("prize") is not ("CN" or "NOREWARD"))
                catalog.Need("item", row["prize"], row);

        ILookup<bool, IGrouping<string, SheetRow>> draws = sheet.Rows.GroupBy(row => row.Text("draw"))
            .ToLookup(draw => draw.Key.Contains("LottoPoolData", StringComparison.Ordinal));
        foreach (IGrouping<string, SheetRow> lotto in draws[true])
            catalog.AddTitleData(lotto.Key, new { LottoPools = new[] { Pool("0", lotto) } }, sheet.File);
        catalog.AddTitleData("RafflePool", draws[false].Select(raffle => Pool(raffle.Key, raffle)).ToArray(), sheet.File);
        foreach (IGrouping<string, SheetRow> raffle in draws[false])
            catalog.Define("raffle", raffle.Key);
    }

    private static object Pool(string id, IEnumerable<SheetRow> prizes) => new
    {
        PoolId = id,
        LottoItems = prizes.Select(row => new
        {
            RewardItemId = row["prize"],
            AmountToGive = row.Int("amount"),
            AmountInPool = row.Int("pool"),
            Weight = row.Int("weight"),
            OnlyNew = row.Flag("new"),
        }),
    };
}
