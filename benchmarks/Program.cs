using System.Globalization;
using BrakmorTolvin.Benchmarks;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;

(string Name, Action Run)[] groups =
[
    ("engine", EngineFigures.Run),
    ("text", TextFigures.Run),
];

string? wanted = args.FirstOrDefault();
if (wanted is not null && groups.All(group => group.Name != wanted))
{
    Console.Error.WriteLine($"There is no group \"{wanted}\"; there are {string.Join(", ", groups.Select(static group => group.Name))}.");
    return 2;
}

foreach ((string name, Action run) in groups)
{
    if (wanted is null || wanted == name)
    {
        run();
    }
}

return 0;
