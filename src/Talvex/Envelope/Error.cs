/*
 * Names the numbers that the backend reports as errors and the flags that a request can carry.
 * TalvexJsonResponse casts the received code straight to Error, so a number without a name here
 * still arrives as an unnamed Error value, and a switch over Error needs a default branch. The
 * flags of TalvexRequestOptions take their bits from Request.Options, which is why one enum can be
 * cast to the other without a mapping.
 */
namespace BrakmorTolvin.Talvex;

/// <summary>The error codes of the backend, spelled as it spells them.</summary>
public enum Error
{
    None = 0,
    ServiceUnavailable = 503,
    /// <summary>
    /// Also used when an answer has an "error" entry whose code is missing or 0, so that the
    /// failure isn't taken for None.
    /// </summary>
    Unknown = 1000,
    InternalError = 1001,
    InvalidSession = 1100,
    ExpiredSession = 1101,
    OldAppVersion = 1150,
    InvalidFacebookToken = 1201,
    InvalidGoogleToken = 1210,
    ChallengeNotFound = 1301,
    ChallengeUpdateError = 1302,
    UserBanned = 5005,
    EmailAlreadyExists = 20001,
    LoginIncorrect = 20002,
    EmailNotRegistered = 20003,
    AuthTokenExpired = 20004,
    UserStateConflicted = 30001,
    RewardNotValid = 30010,
    RewardAlreadyClaimed = 30011,
    GameCenterAlreadyExists = 40001,
    LoginFailed = 50001,
    BindFailed = 50002,
    CreateAccountFailed = 50003,
    UpgradeAccountFailed = 50004,
    CodeNotFound = 60001,
    CodeUsed = 60002,
    CodeExpired = 60003,
    CodeBadJSON = 70001,
    MatchInvalidMatch = 80001,
    MatchInvalidLeaderboard = 80002,
    MatchInvalidOpponent = 80003,
    MatchInvalidResult = 80004,
    MatchIncorrectHost = 80005,
    LeaderboardScoreNotANumber = 100001,
    LeaderboardInvalid = 100002,
    MessagingRecipientNotExist = 110001,
    MessagingInvalidMarkRead = 110002,
    MessagingRecipientInvalid = 110003,
    AWSError = 120001,
    EventNotFound = 130001,
    AchivementAlreadyAchieved = 190000,
    AchivementNotFound = 190001,
    AchivementMissing = 190002,

    /// <summary>An HTTP error without an explanation.</summary>
    HTTPUnhandled = 1000001,

    TalvexTimeOut = 1000002,
}

/// <summary>What a request asks of the backend client.</summary>
[Flags]
public enum TalvexRequestOptions
{
    None = 0,
    RequireAuth = Request.Options.RequireAuth,
    OneAtATime = Request.Options.OneAtATime,
    AutoRetry = Request.Options.AutoRetry,

    /// <summary>Goes out as plain JSON, without the signed envelope.</summary>
    NoVerification = Request.Options.ImplementationDefined1,
}
