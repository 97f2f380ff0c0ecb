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

    public static void Read(TableCatalog book, ILookup<string, string> tripFinds)
    {
        ReadHappenings(book);
        ReadCalendar(book);
        ReadTrips(book, tripFinds);
        ReadSets(book);
        ReadDraws(book);
    }

    private static void ReadHappenings(TableCatalog book)
    {
        const string File = "tables/happenings.json";
        List<JObject> happenings = book.Content.ReadJson<List<JObject>>(File);
        foreach (JObject one in happenings)
        {
            string id = (string?)one["id"] ?? throw new ContentException(File, one.Path, "the id is missing");
            book.Define("happening", id);
            foreach ((string? field, string? kind) in s_names)
                book.Need(kind, (string?)one[field] ?? "", File, $"\"{id}\"");
            one["onForWholeEvent"] = one["from"] is null;
            Rename(one, "from", "percentageStart", 0);
            Rename(one, "to", "percentageEnd", 1);
        }

        book.AddTitleData("EventInstances", happenings, File);
    }

    private static void Rename(JObject record, string from, string to, int otherwise)
    {
        record[to] = record[from] ?? otherwise;
        record.Remove(from);
    }

    private static void ReadCalendar(TableCatalog book)
    {
        Sheet sheet = book.Read("calendar.tsv", "id", "from", "to", "happenings");
        foreach (SheetRow row in sheet.Rows)
            foreach (string happening in row.List("happenings"))
                book.Need("happening", happening, row);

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
        book.AddTitleData("Events", events.ToArray(), sheet.File);
    }

    private static DateTime Day(SheetRow row, string column, int year) =>
        DateTime.TryParseExact($"{year}-{row.Text(column)}", "yyyy-MM-dd", CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out DateTime day)
            ? day
            : throw row.Fault($"\"{column}\" must be a month and a day such as 04-18, not \"{row[column]}\"");

    private static void ReadTrips(TableCatalog book, ILookup<string, string> finds)
    {
        const string File = "tables/trips.json";
        List<Trip> trips = book.Content.ReadJson<List<Trip>>(File);
        foreach (Trip trip in trips)
        {
            book.Define("trip", trip.Id);
            book.AddText(trip.Id + "Points", trip.Points, File, $"\"{trip.Id}\"");
            foreach (string reward in trip.Rewards.Values)
                book.Need("item", reward, File, $"\"{trip.Id}\"");
        }

        book.AddTitleData("TripEventData", trips.Select(trip => trip.Record(finds[trip.Id])).ToArray(), File);
    }

    private static void ReadSets(TableCatalog book)
    {
        Sheet sheet = book.Read("furniture-sets.tsv", "id", "pieces", "reward", "trip");
        foreach (SheetRow row in sheet.Rows)
            foreach (string? piece in row.List("pieces").Append(row.Text("reward")))
                book.Need("item", piece, row);

        book.AddTitleData("FurnitureSets", sheet.Rows.Select(row => new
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

    private static void ReadDraws(TableCatalog book)
    {
        Sheet sheet = book.Read("draws.tsv", "draw", "prize", "amount", "pool", "weight");
        foreach (SheetRow row in sheet.Rows)
            if (row.Text("prize") is not ("CN" or "NOREWARD"))
                book.Need("item", row["prize"], row);

        ILookup<bool, IGrouping<string, SheetRow>> draws = sheet.Rows.GroupBy(row => row.Text("draw"))
            .ToLookup(draw => draw.Key.Contains("LottoPoolData", StringComparison.Ordinal));
        foreach (IGrouping<string, SheetRow>? lotto in draws[true])
            book.AddTitleData(lotto.Key, new { LottoPools = new[] { Pool("0", lotto) } }, sheet.File);
        book.AddTitleData("RafflePool", draws[false].Select(raffle => Pool(raffle.Key, raffle)).ToArray(), sheet.File);
        foreach (IGrouping<string, SheetRow>? raffle in draws[false])
            book.Define("raffle", raffle.Key);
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
        }),
    };
}
