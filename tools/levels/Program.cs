using System.Globalization;
using System.Reflection;
using Talmoria;
using Talmoria.Levels;

const string Usage = """
    levels check                            checks the level tables of all restaurants that can be played
    levels prove 1 [LEVEL]                    plays the levels of a restaurant at all tiers with three skills
    levels show LEVEL [TIER] [SKILL] [out.png]  lets the bot play in a window, or takes a picture
      --at 30                                 the moment of the picture, in seconds
    """;

Assembly.Load("Talmoria");
var options = new WindowOptions { Title = "Talmoria: the bot plays", ForgetsData = true };
var others = options.Read(args);
switch (others)
{
    case ["check"]: return Check.Run();
    case ["prove", "1", .. var rest]: return Proof.Run(rest.Length > 0 ? int.Parse(rest[0], CultureInfo.InvariantCulture) : 0);
    case ["show", var level, .. var rest]: return Show.Run(options, int.Parse(level, CultureInfo.InvariantCulture), rest);
    default:
        Console.WriteLine(Usage);
        return 1;
}
