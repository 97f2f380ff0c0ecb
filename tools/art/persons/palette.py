"""Every colour a skin can choose, by name, with its tones."""
from lib import cloth, hair_tones, mix

_CLOTH = dict(
    coral="#E4676B",
    mustard="#F0B244",
    teal="#3E9C95",
    plum="#7C4A78",
    sky="#7FB4DC",
    denim="#5B78B8",
    orange="#F08A4B",
    lilac="#CDBBE6",
    cream="#FFF3DC",
    white="#FFF9EC",
    navy="#46548F",
    leaf="#6FB05A",
    mint="#8ED0BE",
    rose="#F4A9AE",
    brick="#B9504E",
    chocolate="#6E4440",
    caramel="#C58A54",
    sand="#DDBE92",
    night="#4C4769",
    violet="#7F5A9B",
    olive="#8E9150",
    steel="#B9C6D8",
    gold="#F7C65B",
    forest="#3F7F63",
    wine="#8E3B5A",
    pine="#2F6E72",
    butter="#FFE29A",
    peach="#F9C29C",
    lagoon="#4FB3C4",
    straw="#E9C780",
)
_HAIR = dict(
    black="#2E2436",
    soot="#3B2A3A",
    espresso="#4A2E30",
    chestnut="#6B3B32",
    brown="#8A5238",
    auburn="#A1502F",
    copper="#C9683A",
    ginger="#DD8642",
    honey="#C98F4A",
    blond="#E6AE55",
    wheat="#EBC67C",
    silver="#B4B0BE",
    snow="#E4DEE4",
    ash="#8C7A74",
    rosewood="#7A3344",
    blue="#4F79B8",
    pink="#E487A4",
    green="#4E9E86",
)
COLOURS = {n: cloth(c) for n, c in _CLOTH.items()}
COLOURS |= {"hair-" + n: hair_tones(c) for n, c in _HAIR.items()}
COLOURS |= {
    "iris-" + n: dict(light=c, base=c, shade=c, deep=c)
    for n, c in dict(
        green="#4E8C7A", blue="#5B86C4", amber="#B87A35", brown="#74433C", grey="#7C8CA8", hazel="#8C8A44", violet="#7C68B0"
    ).items()
}
# what a template file shows when no skin has chosen
DEFAULT = dict(
    main="coral",
    second="cream",
    trim="mustard",
    pants="denim",
    shoes="chocolate",
    top="white",
    vest="butter",
    socks="cream",
    hair="hair-brown",
    iris="iris-green",
    wear="coral",
    wear2="cream",
    glasses="night",
    jewel="gold",
    lips="coral",
)
