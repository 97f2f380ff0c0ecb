public enum ELifeEventId
{
    eLifeEvent_None = -1,
    eLifeEvent_Wedding = 0,
    eLifeEvent_Birth = 1,
    eLifeEvent_Promotion = 2,
    eLifeEvent_Death = 3,
    eLifeEvent_College = 4,
    eLifeEvent_HomeRenovation = 5,
    eLifeEventCount = 6,
    eLifeEvent_PetDeath = 7,
    eLifeEvent_ResortOpened = 8,
    eLifeEvent_ResortRenovation = 9,
}
