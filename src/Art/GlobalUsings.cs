global using BrakmorTolvin.Engine;
global using SkiaSharp;
global using static BrakmorTolvin.Art.Colours;
global using static BrakmorTolvin.Art.Shapes;
global using static BrakmorTolvin.Art.Timing;
