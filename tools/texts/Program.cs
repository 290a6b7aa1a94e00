using System.Text.Json;
using Talmoria.Texts;

const string Usage = """
    texts TERM...       prints texts in all languages, with the place where players read them and the letters that fit there
    texts FILE.json     takes over texts in that form, new ones and changed ones
    """;

var texts = TextFiles.Read();
switch (args)
{
    case []:
        Console.WriteLine(Usage);
        return 1;
    case [var file] when file.EndsWith(".json", StringComparison.Ordinal):
        try
        {
            var faults = texts.Take(File.ReadAllText(file));
            foreach (var fault in faults) Console.WriteLine(fault);
            return faults.Count == 0 ? 0 : 1;
        }
        catch (Exception exception) when (exception is IOException or JsonException)
        {
            Console.Error.WriteLine($"{file} can't be read: {exception.Message}");
            return 1;
        }
    default:
        foreach (var term in args.Where(term => !texts.Has(term))) Console.Error.WriteLine($"there is no text {term}");
        Console.WriteLine(texts.Print(args));
        return args.All(texts.Has) ? 0 : 1;
}
