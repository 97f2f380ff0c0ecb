/// <summary>Kinds of table rows that several topics use.</summary>
internal static class DecisionRows
{
    /// <summary>Ends the plan unless the condition holds.</summary>
    public static Decision Require(string label, Func<bool> holds)
    {
        return new(label, Check) { Needs = holds };

        void Check(Villager person)
        {
            if (!holds())
                person.GiveUp();
        }
    }

    /// <summary>Inserts one plan if the plan object has one of the facings, else the other.</summary>
    public static Decision ByFacing(string label, string plan, string otherwise, params string[] facings)
    {
        return new(label, InsertFitting);

        void InsertFitting(Villager person)
        {
            if (person.planObject != null)
                person.Insert(person.PlanObjectFaces(facings) ? plan : otherwise);
        }
    }
}
