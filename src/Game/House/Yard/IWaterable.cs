/*
 * Lets callers start the sprinklers without knowing what they water.
 */
namespace Hearthvale.GardenAndLawn;

public interface IWaterable
{
    void TurnOnSprinklers();
}
