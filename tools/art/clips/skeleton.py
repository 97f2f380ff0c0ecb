"""The groups of a person's sprites that are drawn together."""
import sys
from pathlib import Path

sys.path.append(str(Path(__file__).parents[1]))
from bones import BONES, HEAD_PARTS, J, chain, leg_parts

_up = lambda s: ["Upperarm_%s_Tint" % s, "Upperarm_" + s]
_fore = lambda s: ["Lowerarm_%s_Tint" % s, "Lowerarm_" + s, "Held_" + s, "Hand_%s_Tint" % s, "Hand_" + s, "HeldOver_" + s]
GROUPS = {
    "under": ["Held_Under"],
    "hair": ["Hair"],
    "cape": ["Cape"],
    "upperarmR": _up("R"),
    "forearmR": _fore("R"),
    "legs": leg_parts("R") + leg_parts("L"),
    "torso": ["Torso_Tint", "Torso", "Skirt", "Held_Body"],
    "forearmL": _fore("L"),
    "upperarmL": _up("L"),
    "head": HEAD_PARTS + ["Hair_Headwear"],
    "headBack": HEAD_PARTS + ["Hair", "Hair_Headwear"],
}


def order(view, R="back", L="body"):
    """R, L: where an arm lies. back = behind the torso | body = before the torso | face = forearm before the head
    over = whole arm before the head | wrap (L only) = forearm behind the torso, upper arm before it"""
    front = view == "front"
    a = ["under"] + (["hair", "cape"] if front else [])
    mid = [] if front else ["cape"]
    top = []
    U, F = "upperarmR", "forearmR"
    if R == "back":
        a += [U, F]
    elif R == "body":
        mid += [U, F]
    elif R == "face":
        a += [U]
        top += [F]
    else:
        top += [U, F]
    U, F = "upperarmL", "forearmL"
    if L == "back":
        a += [F, U]
    elif L == "wrap":
        a += [F]
        mid += [U]
    elif L == "body":
        mid += [F, U]
    elif L == "face":
        mid += [U]
        top += [F]
    else:
        top += [U, F]
    return a + ["legs", "torso"] + mid + ["head" if front else "headBack"] + top
