namespace Backend;

/// <param name="PlayerId">The account behind the applicant.</param>
public sealed record Application(EntityKey Applicant, string PlayerId);
