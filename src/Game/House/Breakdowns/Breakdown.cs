/// <summary>A way in which something in the main house can break: a row of <see cref="Breakdowns"/>.</summary>
/// <param name="Sign">The prop that shows it and by which it is saved, or the type of a burning machine.</param>
internal abstract record Breakdown(string Sign)
{
    /// <summary>Its keys in the tuned weights "MalfunctionWeights". Without one it never happens by itself.</summary>
    public string[] Kinds { get; init; } = [];

    /// <summary>Of several breakdowns at once, people react to that with the highest number. Zero for one that they don't notice.</summary>
    public int Alarm { get; init; }

    /// <summary>The plan of those who react to it.</summary>
    public string Reaction { get; init; } = "";

    /// <summary>The plan of one in five who react, if they differ.</summary>
    public string CalmReaction { get; init; } = "";

    /// <summary>How likely a person is to react, in percent. Null for always.</summary>
    public Func<Villager, int>? Odds { get; init; }

    /// <summary>Nobody reacts any more once somebody repairs it.</summary>
    public bool IsForgottenInRepair { get; init; }

    /// <summary>The plans that it makes impossible. Whoever starts one reacts instead, hired workers too.</summary>
    public Predicate<string>? Prevents { get; init; }

    /// <summary>The reactions that end when its sign goes off.</summary>
    public string[] EndingReactions { get => field ?? (Reaction.Length > 0 ? [Reaction] : []); init; }

    /// <summary>The family's plan to repair it. Empty if only a worker can.</summary>
    public string Repair { get; init; } = "";

    /// <summary>Text of a person who wants to use the broken thing and can't repair it. Empty if it can still be used.</summary>
    public string Remark { get; init; } = "";

    /// <summary>Who comes to repair it.</summary>
    public RepairService? Service { get; init; }

    /// <summary>The worker's plan. One that begins with "Sub-" continues the plan of the visit.</summary>
    public string WorkerPlan { get; init; } = "";

    /// <summary>Whether enough workers are at it. Null for the usual rule: one, and for a fire none while the family fights it.</summary>
    public Func<bool>? HasEnoughWorkers { get; init; }

    /// <summary>The decision label with which plans report the finished repair. Rows can share one.</summary>
    public string RepairedLabel { get; init; } = "";

    /// <summary>Fires need an extinguisher, everything else a toolbox.</summary>
    public bool IsFire { get; init; }

    public abstract bool IsActive { get; }

    public bool NeedsWorker => IsActive && !(HasEnoughWorkers?.Invoke() ?? (IsFire ? IsInRepair : IsAnybodyDoing(WorkerPlan)));

    /// <summary>The names of the prop that shows it.</summary>
    public virtual IReadOnlyList<string> Props => [Sign];

    /// <summary>How many repairs end it.</summary>
    protected virtual int Places => 1;

    /// <summary>Whether anybody repairs it at the moment.</summary>
    private bool IsInRepair => IsAnybodyDoing(Repair) || IsAnybodyDoing(WorkerPlan);

    /// <summary>Whether somebody, of the family or a worker, has set out to repair it.</summary>
    public bool IsRepairedBy(Villager person) =>
        new[] { Repair, WorkerPlan }.Any(plan => plan.Length > 0 && (plan == person.GetBev() || plan == person.GetSubBev()));

    /// <summary>Whether others of the family repair it, one at each place where it is broken.</summary>
    public bool IsLeftToOthers(Villager person)
    {
        int others = VillagerManager.Instance.villagers.Count(other => other != person && IsRepairedBy(other));
        return others > 0 && others >= Places;
    }

    public bool IsShownBy(InteractiveObject thing) => thing.PropIsActive(Sign);

    /// <summary>Breaks it, unless it has been repaired for good or isn't there.</summary>
    /// <returns>Whether it broke.</returns>
    public abstract bool TryStart();

    /// <summary>Counts a lasting repair if the tools are good enough, and forgets the saved breakdown.</summary>
    public abstract void FinishRepair(Villager person);

    /// <summary>Whether somebody who is about to start a plan reacts instead.</summary>
    public bool Alarms(Villager person, string plan) =>
        Alarm > 0
        && (Odds is null || RandomController.Chance(Odds(person)))
        && IsActive
        && !IsRepair(plan)
        && !(IsForgottenInRepair && IsInRepair);

    /// <summary>Whether somebody with this plan is about to repair it, and so isn't distracted by it.</summary>
    protected virtual bool IsRepair(string plan) => plan == Repair;

    private static bool IsAnybodyDoing(string plan) =>
        plan.Length > 0 && VillagerManager.Present?.NumPeepsDoing(plan) > 0;
}
