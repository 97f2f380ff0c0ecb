public class PlanStepsData
{
    /// <summary>Seconds; up to <see cref="timeRandom"/> more are drawn.</summary>
    public float time;
    public float timeRandom;
    public float x;
    public float y;
    public float xRandom;
    public float yRandom;
    public List<string> objectTarget = [];
    public bool positionObjectRelative = true;
    public int skipStepCount = 1;

    /// <summary>Percent; -1 disables the roll.</summary>
    public int skipStepChance = -1;
    public string miscStr = "";
    public string miscStr2 = "";
    public string miscStr3 = "";
    public string miscStr4 = "";
    public string miscStr5 = "";
    public int miscInt;
    public int miscInt2;
    public float miscFloat;
    public float miscFloat2;
    public bool miscBool;

    public virtual PlanStepsData Create() => new();

    public virtual void Set(PlanStepsData? other)
    {
        if (other is null)
            return;

        time = other.time;
        timeRandom = other.timeRandom;
        x = other.x;
        y = other.y;
        xRandom = other.xRandom;
        yRandom = other.yRandom;
        objectTarget = [.. other.objectTarget];
        positionObjectRelative = other.positionObjectRelative;
        skipStepCount = other.skipStepCount;
        skipStepChance = other.skipStepChance;
        miscStr = other.miscStr;
        miscStr2 = other.miscStr2;
        miscStr3 = other.miscStr3;
        miscStr4 = other.miscStr4;
        miscStr5 = other.miscStr5;
        miscInt = other.miscInt;
        miscInt2 = other.miscInt2;
        miscFloat = other.miscFloat;
        miscFloat2 = other.miscFloat2;
        miscBool = other.miscBool;
    }

    public PlanStepsData Clone()
    {
        PlanStepsData copy = Create();
        copy.Set(this);
        return copy;
    }
}
