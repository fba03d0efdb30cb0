namespace Kerbstorm;

/// <summary>What a player or a team of a list is shown on: a row, a step of the podium, a banner.</summary>
public abstract class BoardFace : Pressable
{
    protected static readonly Surface Own = Surface.Positive;

    /// <summary>None before the first.</summary>
    public BoardLine? Line { get; private set; }

    public BoardFace Show(BoardLine line, Picture scoreSign)
    {
        Line = line;
        Bear(line, scoreSign);
        return this;
    }

    protected abstract void Bear(BoardLine line, Picture scoreSign);
}
