namespace BrakmorTolvin.Core;

/// <summary>How a shared picture is stored.</summary>
public enum SocialSharingFileTypes
{
    PNG,
    JPG,
}
