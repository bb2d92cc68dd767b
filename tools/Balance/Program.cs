/*
 * Runs in two roles. With a number of days or nothing, it has each player played in another
 * process, and writes the report and the chart into docs below the current folder. With a player's
 * name as second argument it is such a process, and writes one story as JSON.
 */
using System.Globalization;
using System.Text.Json;
using BrakmorTolvin.Balance;
using BrakmorTolvin.Core;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
Player? player = args.Length > 1 ? Player.All.FirstOrDefault(player => player.Name == args[1]) : null;
if (!int.TryParse(args.FirstOrDefault("180"), out int days) || days < 1 || (args.Length > 1 && player is null))
{
    Console.Error.WriteLine("Give the number of days to play, or nothing.");
    return 2;
}

if (player is not null)
{
    TextWriter console = Console.Out;
    // The starting process parses the output as JSON, so nothing that the game prints may get in
    // between.
    Console.SetOut(TextWriter.Null);
    DataFolder.Path = Directory.CreateTempSubdirectory().FullName;
    console.Write(JsonSerializer.Serialize(player.Play(days)));
    Directory.Delete(DataFolder.Path, true);
    return 0;
}

// WhenAll keeps the order of the tasks, so Zip gives each player the right story.
Story[] stories = await Task.WhenAll(Player.All.Select(player => player.PlayElsewhere(days)));
var all = Player.All.Zip(stories).ToDictionary();
string folder = Directory.CreateDirectory("docs").FullName;
string report = new Report(all, days).Write();
File.WriteAllText(Path.Combine(folder, "balance.md"), report);
File.WriteAllText(Path.Combine(folder, "balance.svg"), new Chart(all).Draw());
Console.Write(report);
return 0;
