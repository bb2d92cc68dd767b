using System.Globalization;
using BrakmorTolvin.Balance;
using BrakmorTolvin.Core;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args.Length > 1 || !int.TryParse(args.FirstOrDefault("45"), out int days) || days < 1)
{
    Console.Error.WriteLine("Give the number of days to play, or nothing.");
    return 2;
}

string folder = Path.Combine(Directory.GetCurrentDirectory(), "docs");
DataFolder.Path = Directory.CreateTempSubdirectory().FullName;
TextWriter console = Console.Out;
Console.SetOut(TextWriter.Null);
using (var game = new SimulatedGame())
{
    var person = new Person();
    var diary = new Diary(game.Clock, person);
    Routine.Follow(game, days, () =>
    {
        person.Act();
        diary.Write();
    });

    Directory.CreateDirectory(folder);
    string report = Report.Write(diary, days);
    File.WriteAllText(Path.Combine(folder, "balance.md"), report);
    File.WriteAllText(Path.Combine(folder, "balance.svg"), new Chart(diary.Entries).Draw());
    console.Write(report);
}

Directory.Delete(DataFolder.Path, true);
return 0;
