/*
 * Builds the parts of a poll from parsed answers, each through its static CreateFromDataTree,
 * which goes by way of the shared Read to the type's own Initialise. Larger parts create their
 * smaller ones the same way: PollAndEvent makes an Event and a Poll, and a Poll makes its
 * Questions. A part that fails returns null, and the part around it turns that null into an
 * exception, so a failure travels outwards until the caller gets null for the outermost part.
 */
namespace BrakmorTolvin.Talvex.PollServiceModel;

/// <summary>A part of a poll. One that can't be read is told to the log and missing. The game itself doesn't use it.</summary>
public abstract class PollModel
{
    /// <summary>How loud a failure is.</summary>
    protected virtual LogLevel FailureLevel => LogLevel.Exception;

    /// <summary>
    /// Fills a fresh model. An exception thrown here makes Read return null, so an implementation
    /// needn't undo what it has set.
    /// </summary>
    protected abstract void Initialise(ValueMap dataTree);

    protected static T? Read<T>(ValueMap? dataTree) where T : PollModel, new()
    {
        // Made before the try, because the catch asks this instance for its FailureLevel.
        var model = new T();
        try
        {
            model.Initialise(dataTree ?? throw new FormatException("Data not given."));
            return model;
        }
        catch (Exception exception)
        {
            // Logs the reason first and the data second. Parts nest, so one bad question inside a
            // PollAndEvent is told three times, by Question, Poll and PollAndEvent, which makes
            // six calls to the log.
            foreach (string line in (string[])[exception.Message, JSON.Serialise(dataTree)])
            {
                if (model.FailureLevel == LogLevel.Verbose)
                {
                    Log.Verbose(LogID.TALVEX, "{0}", line);
                }
                else
                {
                    Log.Exception(LogID.TALVEX, line);
                }
            }

            return null;
        }
    }

    /// <summary>
    /// Items 1 and 2 give "1, 2, ", and trimming leaves "1, 2"; an empty list gives an empty
    /// string.
    /// </summary>
    protected static string Join<T>(IEnumerable<T> items) => string.Concat(items.Select(static item => $"{item}, ")).TrimEnd(',', ' ');
}

/// <summary>When a poll runs.</summary>
public sealed class Event : PollModel
{
    public int Id { get; private set; }

    public string Name { get; private set; } = "";

    public DateTime StartTime { get; private set; }

    public DateTime EndTime { get; private set; }

    public string Data { get; private set; } = "";

    public string Meta { get; private set; } = "";

    /// <summary>
    /// Quietens only the event's own lines; a PollAndEvent around it still logs its failure as an
    /// exception.
    /// </summary>
    protected override LogLevel FailureLevel => LogLevel.Verbose;

    public static Event? CreateFromDataTree(ValueMap? dataTree) => Read<Event>(dataTree);

    public override string ToString() =>
        $"[Event: Id={Id}, Name={Name}, StartTime={StartTime}, EndTime={EndTime}, Data={Data}, Meta={Meta}]";

    protected override void Initialise(ValueMap dataTree)
    {
        Id = dataTree.ToInt("id");
        Name = dataTree.ToText("name");
        StartTime = dataTree.ToDate("start_time");
        EndTime = dataTree.ToDate("end_time");
        Data = dataTree.ToText("data");
        Meta = dataTree.ToText("meta");
    }
}

/// <summary>A question in one language, and the answers to choose from.</summary>
public class Question : PollModel
{
    public string Language { get; private set; } = "";

    public string Name { get; private set; } = "";

    public List<string> Responses { get; private set; } = [];

    public static Question? CreateFromDataTree(ValueMap? dataTree) => Read<Question>(dataTree);

    public override string ToString() => $"[Question: Language={Language}, Name={Name}, Responses=[{ResonsesString()}]]";

    protected virtual string ResonsesString() => Join(Responses);

    protected override void Initialise(ValueMap dataTree)
    {
        Language = dataTree.ToText("language");
        Name = dataTree.ToText("name");
        // A null entry becomes an empty string instead of being dropped, so the later answers keep
        // their positions.
        Responses = dataTree.ToList("responses").ConvertAll(static response => Convert.ToString(response) ?? "");
    }
}

/// <summary>A question, and how often each answer was given.</summary>
public sealed class QuestionAndResult : Question
{
    public List<int> Results { get; private set; } = [];

    public static new QuestionAndResult? CreateFromDataTree(ValueMap? dataTree) => Read<QuestionAndResult>(dataTree);

    public override string ToString() =>
        $"[QuestionAndResult: Language={Language}, Name={Name}, Responses=[{ResonsesString()}], Results=[{Join(Results)}]]";

    protected override void Initialise(ValueMap dataTree)
    {
        base.Initialise(dataTree);
        // A null count becomes 0, while text that is no number or a value beyond the range of int
        // throws, and the whole model is given up.
        Results = dataTree.ToList("results").ConvertAll(Convert.ToInt32);
    }
}

/// <summary>Questions that belong together.</summary>
public sealed class Poll : PollModel
{
    public int Id { get; private set; }

    public string Name { get; private set; } = "";

    public List<Question> Questions { get; private set; } = [];

    /// <summary>When the player has answered; none when they haven't.</summary>
    public DateTime? CompletionDate { get; private set; }

    public static Poll? CreateFromDataTree(ValueMap? dataTree) => Read<Poll>(dataTree);

    public override string ToString() => $"[Poll: Id={Id}, Name={Name}, Questions={Join(Questions)}, CompletionDate={CompletionDate}]";

    protected override void Initialise(ValueMap dataTree)
    {
        Id = dataTree.ToInt("id");
        Name = dataTree.ToText("name");
        // One unreadable question gives up the whole poll rather than leaving a gap in the list.
        Questions = dataTree.ToList("data").ConvertAll(static question =>
            Question.CreateFromDataTree(question as ValueMap) ?? throw new FormatException("Question initiation failed."));
        CompletionDate = dataTree["completion_date"] is null ? null : dataTree.ToDate("completion_date");
    }
}

/// <summary>A poll and when it runs.</summary>
public sealed class PollAndEvent : PollModel
{
    public Event Event { get; private set; } = null!;

    public Poll Poll { get; private set; } = null!;

    public static PollAndEvent? CreateFromDataTree(ValueMap? dataTree) => Read<PollAndEvent>(dataTree);

    public override string ToString() => $"[PollAndEvent: Event={Event}, Poll={Poll}]";

    protected override void Initialise(ValueMap dataTree)
    {
        // Anything but a ValueMap becomes null through the cast, which CreateFromDataTree logs and
        // answers with null.
        Event = Event.CreateFromDataTree(dataTree["event"] as ValueMap) ?? throw new FormatException("Event initiation failed.");
        Poll = Poll.CreateFromDataTree(dataTree["poll"] as ValueMap) ?? throw new FormatException("Poll initiation failed.");
    }
}
