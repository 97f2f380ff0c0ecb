/*
 * Builds the rows for training, job changes, fees, bonuses and promotions. Each row pairs a
 * target, which picks the adult, with a test that checks that adult again, because the target
 * falls back to any adult when nobody suits. The tests of the fee and the bonus also draw the
 * amount into the event's reward, which the answer then pays out or collects.
 */
using static EventConditions;
using static EventEffects;
using static EventPersons;
using static EventRow;

/// <summary>Popups and e-mails about work.</summary>
internal static class CareerEvents
{
    private static readonly EventEffect s_promotion = Person(person => person.AdvanceCareer());

    private static readonly EventTarget
        s_employed = Target_AdultWho(IsEmployed),
        s_promotable = Target_AdultWho(CanBePromoted);

    public static EventRow[] Table() =>
    [
        Popup("ProfessionalCareerTraining", s_promotable, AdultWho((person, _) => !person.IsCareerMaxed()).AndCoinsOver(255)) with
        {
            A = [s_promotion, Spend(255)],
        },
        Popup("CareerChangeCouncelor", Target_RandomAdult, CanFire_True) with
        {
            A = [Person(person => person.ResetCareer(resetCareer: true))],
        },
        Mail("TheProfessionalFee", s_employed, AdultWho(DrawByLevel(5, 8)).AndCoinsOver(750)) with
        {
            Either = [Reader(Plan("EmailEventSigh")), SpendReward],
        },
        Mail("TheProfessionalBonus", s_employed, AdultWho(DrawByLevel(5, 15))) with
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

    /// <summary>
    /// Both answers promote the person; whoever is celebrating at that moment, if anybody, also
    /// cheers.
    /// </summary>
    private static EventRow Honour(string id) =>
        Mail(id, s_promotable, AdultWho((person, _) => CanBePromoted(person))) with
        {
            Either = [s_promotion, On(Target_Celebrating, Plan("EmailEventCheer"))],
        };

    private static bool IsEmployed(Villager person) => person.CareerType != CareerType.none;

    private static bool CanBePromoted(Villager person) => IsEmployed(person) && !person.IsCareerMaxed();

    /// <summary>
    /// A test with a side effect: it stores the amount that SpendReward or GainReward reads later.
    /// With (5, 8) the roll is 5 to 7, so a roll of 6 at a CareerLevel of value 2 gives 6 * 3 = 18.
    /// </summary>
    private static Func<Villager, IslandEventDefinition, bool> DrawByLevel(int least, int below) => (person, ev) =>
    {
        // Leaves the reward untouched for somebody without a job.
        if (!IsEmployed(person))
            return false;
        ev.reward = Roll(least, below) * ((int)person.CareerLevel + 1);
        return true;
    };
}
