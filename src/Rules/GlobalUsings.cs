global using BrakmorTolvin.Adverts;
global using BrakmorTolvin.Core;
global using BrakmorTolvin.Engine;
global using BrakmorTolvin.Rules;
global using GameTable = System.Collections.Generic.List<System.Collections.Generic.Dictionary<string, object?>>;
global using GameTables = System.Collections.Generic.Dictionary<
    string, System.Collections.Generic.List<System.Collections.Generic.Dictionary<string, object?>>>;
// What the JSON reader gives for an object, and the tables of the game data: rows that map a column's name to its value.
global using ValueMap = System.Collections.Generic.Dictionary<string, object?>;
