"""The bones of a person and the groups of sprites that are drawn together. 4 units = 1 world unit, y grows downward."""
BONES = {  # bone: parent, pivot in the front view (the back view negates x)
    "BodyRoot": ("", (0, -132)),
    "Torso": ("BodyRoot", (0, -136)),
    "Upperleg_R": ("BodyRoot", (-15, -136)),
    "Lowerleg_R": ("Upperleg_R", (-16, -76)),
    "Foot_R": ("Lowerleg_R", (-17, -20)),
    "Upperleg_L": ("BodyRoot", (15, -132)),
    "Lowerleg_L": ("Upperleg_L", (15, -70)),
    "Foot_L": ("Lowerleg_L", (15, -13)),
    "Upperarm_R": ("Torso", (-33, -226)),
    "Lowerarm_R": ("Upperarm_R", (-42, -184)),
    "Hand_R": ("Lowerarm_R", (-46, -146)),
    "Upperarm_L": ("Torso", (35, -222)),
    "Lowerarm_L": ("Upperarm_L", (44, -180)),
    "Hand_L": ("Lowerarm_L", (47, -140)),
    "ObjectCarry": ("Hand_L", (47, -128)),
    "Head_Control": ("Torso", (0, -248)),
    "HeadRoot": ("Head_Control", (0, -254)),
    "ObjectCarry_R": ("Hand_R", (-46, -134)),
    "Eyes": ("HeadRoot", (0, -304)),
    "Hair": ("HeadRoot", (0, -330)),
    "Skirt": ("BodyRoot", (0, -172)),
}


def J(n, back=False):
    x, y = BONES[n][1]
    return (-x if back else x, y)


def chain(b):
    c = []
    while b:
        c.insert(0, b)
        b = BONES[b][0]
    return c


_leg = lambda s: ["Foot_%s_Tint" % s, "Shoe_" + s, "Lowerleg_%s_Tint" % s, "Lowerleg_" + s, "Upperleg_%s_Tint" % s, "Upperleg_" + s]
_up = lambda s: ["Upperarm_%s_Tint" % s, "Upperarm_" + s]
_fore = lambda s: ["Lowerarm_%s_Tint" % s, "Lowerarm_" + s, "Held_" + s, "Hand_%s_Tint" % s, "Hand_" + s, "HeldOver_" + s]
_head = [
    "Head_Tint",
    "Wrinkles_Tint",
    "Stubble_Tint",
    "Beard",
    "Mouth_Tint",
    "Mouth",
    "Eyes",
    "Brows",
    "Blink_Tint",
    "Tears",
    "Hair_TintHair",
]
GROUPS = {
    "under": ["Held_Under"],
    "hair": ["Hair"],
    "cape": ["Cape"],
    "upperarmR": _up("R"),
    "forearmR": _fore("R"),
    "legs": _leg("R") + _leg("L"),
    "torso": ["Torso_Tint", "Torso", "Skirt", "Held_Body"],
    "forearmL": _fore("L"),
    "upperarmL": _up("L"),
    "head": _head + ["Hair_Headwear"],
    "headBack": _head + ["Hair", "Hair_Headwear"],
}


def order(view, R="back", L="body"):
    """R, L: where an arm lies. back = behind the torso | wrap = upper arm as usual, forearm on the other side of the torso
    body = before the torso | face = forearm before the head | over = whole arm before the head"""
    front = view == "front"
    a = ["under"] + (["hair", "cape"] if front else [])
    mid = [] if front else ["cape"]
    top = []
    U, F = "upperarmR", "forearmR"
    if R == "back":
        a += [U, F]
    elif R == "wrap":
        a += [U]
        mid += [F]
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
