global using BrakmorTolvin.Engine;
global using Material = BrakmorTolvin.Engine.Material;
