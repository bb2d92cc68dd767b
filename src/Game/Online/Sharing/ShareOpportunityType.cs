namespace BrakmorTolvin.Game;

/// <summary>What a picture to share is about.</summary>
public enum ShareOpportunityType
{
    BRAKMOR,
    NEW_ODDBALL,
    SPACE_INVITER,
    FRIEND_COMPARER,
}
