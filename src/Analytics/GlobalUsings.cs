global using BrakmorTolvin.Core;
global using BrakmorTolvin.Engine;
