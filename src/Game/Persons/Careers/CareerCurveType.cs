public enum CareerCurveType
{
    uncertain = 0,
    difficultStart = 1,
    moneyMaker = 2,
    badJob = 3,
    entrepeneur = 4,
    typical = 5,
    gamble = 6,
}
