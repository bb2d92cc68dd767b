global using BrakmorTolvin.Core;
global using BrakmorTolvin.Engine;
global using BrakmorTolvin.Talvex;
