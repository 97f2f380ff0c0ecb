using static EventConditions;
using static EventEffects;
using static EventPersons;
using static EventRow;

/// <summary>Popups and e-mails about work.</summary>
internal static class CareerEvents
{
    private static readonly EventEffect s_promotion = Person(person => person.AdvanceCareer());

    public static EventRow[] Table() =>
    [
        Popup("ProfessionalCareerTraining", Target_RandomAdult, AdultWho((person, _) => !person.IsCareerMaxed()).AndCoinsOver(255)) with
        {
            A = [s_promotion, Spend(255)],
        },
        Popup("CareerChangeCouncelor", Target_RandomAdult, CanFire_True) with
        {
            A = [Person(person => person.ResetCareer(resetCareer: true))],
        },
        Mail("TheProfessionalFee", Target_RandomAdult, AdultWho(DrawByLevel(5, 8)).AndCoinsOver(750)) with
        {
            Either = [Reader(Plan("EmailEventSigh")), SpendReward],
        },
        Mail("TheProfessionalBonus", Target_RandomAdult, AdultWho(DrawByLevel(5, 15))) with
        {
            Either = [GainReward, Reader(Plan("EmailEventCheer"))],
        },
        Honour("TheProfessionalNetwork"),
        Honour("TheProfessionalAward"),
        Mail("TheInfringementComplaint", Target_RandomAdult, ev => CoinFlip() && HasAdult(ev)) with
        {
            Either = [Person(person => person.CareerProgress = 0), Reader(Plan("EmailEventSigh"))],
        },
    ];

    private static EventRow Honour(string id) =>
        Mail(id, Target_RandomAdult, AdultWho((person, _) => person.CareerType != CareerType.none && !person.IsCareerMaxed())) with
        {
            Either = [s_promotion, On(Target_Celebrating, Plan("EmailEventCheer"))],
        };

    private static Func<Villager, IslandEventDefinition, bool> DrawByLevel(int least, int below) => (person, ev) =>
    {
        if (person.CareerType == CareerType.none)
            return false;
        ev.reward = Roll(least, below) * ((int)person.CareerLevel + 1);
        return true;
    };
}
