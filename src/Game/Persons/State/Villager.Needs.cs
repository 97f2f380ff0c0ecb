public partial class Villager
{
    public override int Health
    {
        get => status?.health ?? 0;
        set
        {
            if (status is null)
                return;
            if (value > 0 || status.health < 1)
            {
                // Whoever put the babies down, close to death, takes them up again.
                if (value > status.health && status.isPregnant && !IsCaringForBaby())
                    SetCarryingBaby(status.twins, destroy: false);
                status.health = Math.Clamp(value, 0, 100);
            }
            else if (status.isPregnant)
            {
                // Losing the children saves the mother.
                status.health = 1;
                SetCarryingBaby(status.twins, destroy: true);
            }
            else
            {
                status.deathDay = GameSystem.GetGameDateTime();
                status.health = 0;
            }
        }
    }
}
