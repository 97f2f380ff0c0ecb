/// <summary>What all of the family's letters have in common.</summary>
internal static class LetterText
{
    public static string AnyText(string[] keys) => Utils.Localize(keys[RandomController.GetInt(keys.Length, 0)]);

    public static string Paragraphs(params string[] texts) => string.Join("\n\n", texts);

    /// <summary>Puts greeting, ending and signature around the body.</summary>
    public static string Compose(string head, string body, string[] salutations, Villager writer) => Paragraphs(
        head + AnyText(GameSettings.emailGreetings),
        body,
        AnyText(GameSettings.emailEndings),
        $"{AnyText(salutations)}\n{writer.FirstName}");
}
