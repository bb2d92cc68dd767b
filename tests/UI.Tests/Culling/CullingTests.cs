/*
 * Checks which points and props count as visible from a camera. The first test turns a camera
 * among random points and compares what the culling group has reported through its events with a
 * plain search over all points. The second places props through a collector, moves the camera of
 * the pooling manager, and looks at which pooled objects are active under the manager's child.
 */
using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI.Tests;

public sealed class CullingTests : CanvasTest
{
    [Fact]
    public void Points_are_told_of_once()
    {
        // The fixed seed gives the same points in each run, so a failure can be repeated.
        var random = new RandomSource(3);
        Vector3[] points = [.. Enumerable.Range(0, 2000).Select(_ => new Vector3(random.Next(-90f, 90f), random.Next(-90f, 90f),
            random.Next(-90f, 90f)))];
        var group = new KDCullingGroup();
        HashSet<int> seen = [];
        // Add returns false for a point that is already in the set, and Remove for one that isn't,
        // so being told twice fails at once.
        group.OnBecomeVisible += point => Assert.True(seen.Add(point));
        group.OnBecomeInvisible += point => Assert.True(seen.Remove(point));
        group.UpdateCullSettings(2, 60);
        group.SetPoints(points);
        var planes = new Plane[6];
        for (int turn = 0; turn < 300; turn++)
        {
            // The camera steps along x from 0 to 19 and jumps back, while it turns by .1 radians,
            // nearly five full circles in 300 turns.
            var camera = new CullingCamera(new Vector3(turn % 20, 0, 0), Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn * .1f));
            camera.GetFrustumPlanes(planes);
            group.ProcessFrame(camera.Position, planes);
            // The radius of 2 widens both limits: a point may be 60 + 2 away and up to 2 behind a
            // plane. The sixth plane is not asked.
            Assert.Equal(
                Enumerable.Range(0, points.Length).Where(point => Vector3.Distance(points[point], camera.Position) <= 62
                    && planes.Take(5).All(plane => Plane.DotCoordinate(plane, points[point]) >= -2)),
                seen.Order());
        }

        // Without this, the test could end with nothing in view and prove little.
        Assert.NotEmpty(seen);
    }

    [Fact]
    public void Props_are_shown_where_the_camera_looks_and_used_again()
    {
        var picture = new Picture("Tree", new Box(-1, -1, 1, 1), static _ => { });
        SceneObject tree = new("Tree") { Active = false };
        tree.Add<Sprite>(sprite => sprite.Picture = picture);
        StaticProp template = tree.Add<StaticProp>(static prop => prop.CullingGroupID = 3);
        SceneObject place = new("Props");
        StaticPropPoolingManager manager = place.Add<StaticPropPoolingManager>();
        // The group has no name, only a range of 50, which is where "Undefined 3 (50)" comes from.
        manager.Database.CullingGroupDataSet[3] = new(null, 50);
        // Anchors are relative to the collector at 100, so the props stand at 100, 110, 600 and
        // 610.
        StaticPropCollector collector = new SceneObject("Forest") { Position = new Vector2(100, 0) }.Add<StaticPropCollector>(collector =>
            collector.Collection = new StaticPropCollection
            {
                StaticPropGroupList =
                {
                    new(template, [.. new[] { 0, 10, 500, 510 }.Select(static x =>
                        new StaticPropCollection.Anchored("", new Vector3(x, 0, 0), Vector3.One, Quaternion.Identity))]),
                },
            });
        // No camera has been set yet, so the child for the group exists but holds no props.
        RunFrame();
        Assert.Empty(place.Children[0].Children);
        Assert.Equal("Undefined 3 (50)", place.Children[0].Name);
        Look(100);
        Assert.Equal([100f, 110f], Shown());
        Look(600);
        Assert.Equal([600f, 610f], Shown());
        // Four props were shown in turn, yet there are two objects: those from the first place
        // were used again at the second.
        Assert.Equal(2, place.Children[0].Children.Count);
        collector.Enabled = false;
        Look(600);
        Assert.Empty(place.Children[0].Children);

        void Look(float x)
        {
            manager.CullingCamera = new CullingCamera(new Vector3(x, 0, 30), Quaternion.Identity);
            RunFrame();
        }

        IEnumerable<float> Shown() => place.Children[0].Children.Where(static item => item.Active).Select(static item => item.Position.X).Order();
    }
}
