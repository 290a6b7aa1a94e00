using System.Globalization;
using System.Reflection;
using Talmoria;
using Talmoria.Levels;

const string Usage = """
    levels check                                checks the level tables of all restaurants that can be played
    levels prove [RESTAURANT [LEVEL]]           plays the levels for all three stars with three skills, many times
    levels tension RESTAURANT [LEVEL [STAR]]    tells how many guests a usual player sees getting impatient, and how close the end is
    levels make RESTAURANT [LEVEL]              writes the level tables of a restaurant, with goals that the bot can reach
    levels balance RESTAURANT [LEVEL]           keeps who comes and what is asked for, and finds pace, patience and goals anew
      of restaurants 1 and 2, which were tuned by hand, only the level that is named
    levels raise RESTAURANT [LEVEL]             balances second and third stars so that each is harder than the one before
    levels live LEVEL [SKILL]                   tells what players, by default beginners, meet on their way to a level of the first world
    levels show RESTAURANT LEVEL [TIER] [SKILL] [out.png]   lets the bot play in a window, or takes a picture
      --at 30                                     the moment of the picture, in seconds
    """;

Assembly.Load("Talmoria");
var options = new WindowOptions { Title = "Talmoria: the bot plays", ForgetsData = true };
var others = options.Read(args);
if (others is ["prove" or "tension" or "make" or "balance" or "raise" or "show", var where, .. var which])
{
    var levels = Proof.LevelsOf(Number(where));
    if (levels.Length == 0 || (which.Length > 0 && !levels.Contains(Number(which[0]))))
    {
        Console.WriteLine($"restaurant {where} has no level {which.FirstOrDefault("at all")}");
        return 1;
    }
}
switch (others)
{
    case ["check"]: return Check.Run();
    case ["prove"]: return Proof.Run();
    case ["prove", var restaurant, .. var rest]: return Proof.Run(Number(restaurant), rest.Select(Number).FirstOrDefault());
    case ["tension", var restaurant, .. var rest]:
        return Tension.Run(Number(restaurant), rest.Select(Number).FirstOrDefault(), Math.Max(1, rest.Select(Number).ElementAtOrDefault(1)));
    case ["make", var restaurant, .. var rest]: return Maker.Run(Number(restaurant), rest.Select(Number).FirstOrDefault(), 1, false);
    case ["balance", var restaurant, .. var rest]: return Maker.Run(Number(restaurant), rest.Select(Number).FirstOrDefault(), 1, true);
    case ["raise", var restaurant, .. var rest]: return Maker.Run(Number(restaurant), rest.Select(Number).FirstOrDefault(), 2, true);
    case ["live", var level, .. var rest]: return Lives.Run(Number(level), Skill.All.FirstOrDefault(skill => rest.Contains(skill.Name), Skill.Beginner));
    case ["show", var restaurant, var level, .. var rest]: return Show.Run(options, Number(restaurant), Number(level), rest);
    default:
        Console.WriteLine(Usage);
        return 1;
}

static int Number(string word) => int.Parse(word, CultureInfo.InvariantCulture);
