global using BrakmorTolvin.Core;
global using BrakmorTolvin.Engine;
global using ValueMap = System.Collections.Generic.Dictionary<string, object?>;

// The engine and the stores are one world per process, so the tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
