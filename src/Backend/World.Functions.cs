using System.Text.Json.Nodes;

namespace Backend;

public sealed partial class World
{
    /// <summary>
    /// The functions that players call by name. Ids of the acting player among the values are not looked at: who acts is
    /// known from the login.
    /// </summary>
    internal JsonNode? Call(string player, string function, JsonObject values)
    {
        string Text(string key) => values[key] is JsonValue value && value.TryGetValue(out string? text) ? text : throw new Refusal($"{key} is missing");
        int Number(string key) => values[key] is JsonValue value && value.TryGetValue(out int number) ? number : throw new Refusal($"{key} is missing");

        return function switch
        {
            "CreateGroupWithFirebase2" =>
                CreateTeam(player, Text("TeamName"), Text("TeamFlag"), Text("PlayerFlag"), Text("TeamDescription"), Number("Trophy")),
            "AcceptGroupApplication" => Accept(player, Text("GroupId"), Text("ApplicantId")),
            "RejectGroupAplicant" => Reject(player, Text("GroupId"), Text("PlayerId")),
            "KickMemberFromTeam" => Kick(player, Text("GroupId"), Text("KickedMemberId")),
            "AssingMemberAsAdmin" => MakeAdmin(player, Text("GroupId"), Text("MemberId")),
            "AbandonTeam" => Abandon(player, Text("GroupId")),
            "UpdateTeamFlag" => SetTeamFlag(player, Text("GroupId"), Text("Flag")),
            "UpdateTeamDescription" => SetTeamDescription(player, Text("GroupId"), Text("TeamDescription")),
            "UpdateMemberTrophy" => SetMemberTrophies(player, Number("Trophy")),
            "ChangeFlagOfPlayerAndTeamFlag" => ShowFlag(player, Text("Flag")),
            "ChangeNickNameOfPlayerAndTeamNickName" => Rename(player, Text("NickName")),
            "DeletePlayerAccount" => DeleteAccount(player, Text("PlayerId")),
            "SendFeedBackToDiscord" => KeepFeedback(Text("Message")),
            "SetTeamMemberCount" or "RemoveTeamTournamentPrizes" => null,
            _ => throw new Refusal("Unknown function"),
        };
    }
}
