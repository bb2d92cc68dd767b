global using BrakmorTolvin.Core;
global using BrakmorTolvin.Engine;
global using ValueMap = System.Collections.Generic.Dictionary<string, object?>;
