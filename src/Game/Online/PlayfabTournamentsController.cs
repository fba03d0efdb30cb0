namespace Kerbstorm;

public static partial class PlayfabTournamentsController
{
    public static void InitTournaments() { } // begins with the tournaments themselves
}
