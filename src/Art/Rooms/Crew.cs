/*
 * Turns a suit, a place and two arm functions into a Joint that also carries its Worker.
 */
namespace BrakmorTolvin.Art;

/// <summary>The people who work in the rooms.</summary>
internal static class Crew
{
    /// <param name="facing">1 looks to the right, -1 to the left.</param>
    public static Joint Worker(Scenery world, float x, float y, uint suit, int facing, Func<double, float> frontArm, Func<double,
        float> backArm, Hat hat = Hat.None, Joint? held = null, float size = .97f)
    {
        // Besides placing the worker, x goes into the look and, as a tenth, into the pose: moving
        // somebody can change both. A facing of -1 mirrors the width only.
        FolkLook look = world.People.Member(suit, hat, (int)x);
        Worker worker = new(new Stance(x, y, 0, facing * size, size), look, new(frontArm, backArm, x * .1f), held);
        return new(null, worker.Place, worker.Figure(look)) { Worker = worker };
    }

    public static Joint Worker(Scenery world, float x, float y, uint suit, int facing, float frontArm, float backArm, Hat hat = Hat.None,
        Joint? held = null, float size = .97f) =>
        Worker(world, x, y, suit, facing, _ => frontArm, _ => backArm, hat, held, size);
}
