/*
 * Checks that code outside the scene hears the main loop's events through Application.
 */
using BrakmorTolvin.Engine;
using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Core.Tests;

public sealed class ApplicationTests : EngineTest
{
    [Fact]
    public void Plain_objects_hear_of_pause_focus_and_end()
    {
        List<string> heard = [];
        Application.ApplicationPaused += paused => heard.Add("paused " + paused);
        Application.ApplicationFocused += focused => heard.Add("focused " + focused);
        Application.ApplicationQuit += () => heard.Add("quit");
        // Hiding takes the focus before it pauses, and showing undoes the two in reverse, so the
        // order of the list matters.
        MainLoop.SetHidden(true);
        MainLoop.SetHidden(false);
        MainLoop.Quit();
        Assert.Equal(["focused False", "paused True", "paused False", "focused True", "quit"], heard);
        Assert.Same(Scenes.Persistent, Scenes.Find("Application")!.Scene);
    }
}
