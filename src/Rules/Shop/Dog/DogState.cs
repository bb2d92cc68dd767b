namespace BrakmorTolvin.Rules;

/// <summary>What the dog does.</summary>
public enum DogState
{
    Idle = 0,
    Chasing = 1,
    Attacking = 2,
}
