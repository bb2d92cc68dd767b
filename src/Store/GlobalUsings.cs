global using BrakmorTolvin.Core;
global using BrakmorTolvin.Engine;
// What the JSON reader gives for an object.
global using ValueMap = System.Collections.Generic.Dictionary<string, object?>;
