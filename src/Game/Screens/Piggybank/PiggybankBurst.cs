/*
 * Throws 36 sprites up from around its own origin and lets them drop. OnCreated makes them once,
 * hidden; Play gives each a place, speed and spin, and OnFrame moves the active ones and switches
 * off those that have fallen far enough. A second Play reuses the same sprites, even in
 * mid-flight.
 */
using System.Numerics;
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Flings shards of the pig and its gold about, until all have fallen out of sight.</summary>
public sealed class PiggybankBurst : Component
{
    private const int Pieces = 36;
    private const float Gravity = 1500;
    private const float OutOfSight = 700;

    private readonly (Sprite Sprite, Vector2 Speed, float Turn)[] m_pieces = new (Sprite, Vector2, float)[Pieces];

    public void Play()
    {
        for (int index = 0; index < Pieces; index++)
        {
            ref (Sprite Sprite, Vector2 Speed, float Turn) piece = ref m_pieces[index];
            piece.Sprite.Object.Active = true;
            // The index ranges for x, y, speed and spin start at 0, 50, 90 and 130 and are 36
            // long, so they don't overlap.
            piece.Sprite.Object.Position = new(Scatter.Between(index, -130, 130), Scatter.Between(index + 50, -90, 90));
            // Pieces fly away from the middle: one that starts at x -100 moves at -400 per second.
            // Negative y is upwards.
            piece.Speed = new Vector2(piece.Sprite.Object.Position.X * 4, Scatter.Between(index + 90, -1050, -300));
            piece.Turn = Scatter.Between(index + 130, -500, 500);
        }
    }

    protected override void OnCreated()
    {
        for (int index = 0; index < Pieces; index++)
        {
            m_pieces[index].Sprite = Object.Picture(0, 0, index % 3 == 0 ? Piggybank.Shard : Ingots.Single);
            m_pieces[index].Sprite.Object.Active = false;
        }
    }

    protected override void OnFrame()
    {
        for (int index = 0; index < Pieces; index++)
        {
            // Taken by ref, as a copy of the tuple would lose the new speed each frame.
            ref (Sprite Sprite, Vector2 Speed, float Turn) piece = ref m_pieces[index];
            SceneObject item = piece.Sprite.Object;
            if (item.Active)
            {
                piece.Speed.Y += Gravity * Time.Delta;
                item.Position += piece.Speed * Time.Delta;
                item.Angle += piece.Turn * Time.Delta;
                item.Active = item.Position.Y < OutOfSight;
            }
        }
    }
}
