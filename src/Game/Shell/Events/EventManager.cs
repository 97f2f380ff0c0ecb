using System.Numerics;

/// <summary>
/// The game's event hub. Handlers run synchronously in subscription order; subscribers must unsubscribe before they are destroyed.
/// </summary>
public static partial class EventManager
{
    public static readonly bool enableEventDebugging;

    public delegate void VoidDelegate();

    public delegate void BoolDelegate(bool value);

    public delegate void StringDelegate(string value);

    public delegate void StringIntDelegate(string text, int number);

    public delegate void StringStringStringDelegate(string first, string second, string third);

    public delegate void StringStringDelegate(string first, string second);

    public delegate void StringVector3Delegate(string text, Vector3 position);

    public delegate void DateTimeDelegate(DateTime time);

    public delegate void GameScenesGameScenesDelegate(GameScenes newScene, GameScenes oldScene);

    public delegate void StringSaveValueDictionaryListDelegate(Dictionary<string, SaveValue> data, List<string>? remove);

    public delegate void StringCurrencyValueDictionaryDelegate(Dictionary<string, CurrencyValue> data);

    public delegate void BoolBoolDelegate(bool first, bool second);

    public delegate void StringObjectDelegate(string text, object? value);

    public delegate void StringIntDictionaryDelegate(Dictionary<string, int> values);

    public delegate void StringStringDictionary(Dictionary<string, string> values);

    public delegate void StringIntCollectibleDelegate(string name, int number, Collectible collectible);

    public delegate void StringIntPlaceableDelegate(string name, int number, PlaceableInteractiveObject furniture);

    public delegate void IntDictionaryStringSaveValue(int number, Dictionary<string, SaveValue> data);

    public delegate void StringIntStringStringDelegate(string first, int number, string second, string third);

    public delegate void IntDelegate(int value);

    public delegate void IntIntDelegate(int first, int second);

    public delegate void InteractiveObjectDelegate(InteractiveObject obj);

    public delegate void VillagerDelegate(Villager villager);

    public delegate void PetDelegate(Pet pet);

    public delegate void StatusReportDelegate(StatusReport status);

    public delegate void StringVector3StringDelegate(string first, Vector3 position, string second);

    public delegate void MapTouchedDelegate(Vector3 worldPosition, Vector2 screenPosition);

    public delegate void StringIntVillagerDelegate(string text, int number, Villager villager);

    public delegate void FloatDelegate(float value);

    public delegate void StringStringStringDictionaryDelegate(string text, Dictionary<string, string> values);

    public delegate void StringBoolDelegate(string text, bool flag);

    public delegate void StringIntBoolDelegate(string text, int number, bool flag);
}
