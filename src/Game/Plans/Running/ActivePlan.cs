public abstract partial class AbstractVillager
{
    /// <summary>
    /// A running plan. It has its own copy of the definition, so inserting or changing steps doesn't affect other characters.
    /// </summary>
    public class ActivePlan
    {
        public VillagerPlan? plan;
        public int step;

        /// <summary>The id of the item that the plan will use up, or an empty string. It is reserved as long as the plan exists.</summary>
        public string item = "";

        /// <summary>The random duration of each step in seconds; one entry per step.</summary>
        public List<float> times = [];

        public ActivePlan(VillagerPlan definition)
        {
            plan = definition.Clone();
            plan.steps.Clear();
            Insert(0, definition.steps, null);
        }

        public PlanSteps? CurrentStep() => Finished() ? null : plan!.steps[step];

        public float CurrentTime() => step >= 0 && step < times.Count ? times[step] : 0;

        public void SetCurrentTime(float time)
        {
            if (step >= 0 && step < times.Count)
                times[step] = time;
        }

        /// <param name="count">Steps to move on; a negative count goes back.</param>
        public void NextStep(int count) => step = Math.Clamp(step + count, 0, plan?.steps.Count ?? 0);

        public bool Finished() => plan is null || step >= plan.steps.Count;

        /// <summary>Whether any step has begun that takes its time; before that, they only walk there.</summary>
        public bool HasBegun() => times.Take(step + 1).Any(static time => time > 0);

        /// <summary>Whether it has switched a thing on, and not off again.</summary>
        /// <param name="thing">As the steps name it.</param>
        /// <param name="on">The action that switches it on.</param>
        /// <param name="off">The action that switches it off.</param>
        public bool HasOn(string thing, string on, string off) => plan?.steps.Take(step)
            .LastOrDefault(done => done.data.miscStr == thing && (done.action == on || done.action == off))?.action == on;

        /// <returns>The plan's most recent message up to the current step.</returns>
        public string CurrentMessage()
        {
            if (plan is null || step >= plan.steps.Count)
                return "";
            for (int i = step; i >= 0; i--)
            {
                if (plan.steps[i].action == "dealer say")
                    return plan.steps[i].data.miscStr;
            }

            return "";
        }

        /// <summary>Inserts copies of the steps, each with a random duration.</summary>
        /// <param name="source">The plan they come from, or null for the plan's own steps.</param>
        public void Insert(int index, IReadOnlyList<PlanSteps> steps, string? source)
        {
            for (int i = 0; i < steps.Count; i++)
            {
                PlanSteps copy = steps[i].Clone();
                copy.planId = source ?? steps[i].planId;
                plan!.steps.Insert(index + i, copy);
                times.Insert(index + i, copy.data.time + RandomController.GetFloat(copy.data.timeRandom, 0));
            }
        }

        public override string ToString() => $"ActivePlan: {plan}";
    }
}
