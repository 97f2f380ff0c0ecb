"""The skeleton of a person. 4 units = 1 world unit; y grows downward."""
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
    "ObjectCarry_R": ("Hand_R", (-46, -134)),
    "Head_Control": ("Torso", (0, -248)),
    "HeadRoot": ("Head_Control", (0, -254)),
    "Eyes": ("HeadRoot", (0, -304)),
    "Hair": ("HeadRoot", (0, -330)),
    "Skirt": ("BodyRoot", (0, -172)),
}

# the sprites of a head and of a leg, in the order in which they are drawn
HEAD_PARTS = [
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


def leg_parts(s):
    return ["Foot_%s_Tint" % s, "Shoe_" + s, "Lowerleg_%s_Tint" % s, "Lowerleg_" + s, "Upperleg_%s_Tint" % s, "Upperleg_" + s]


def J(n, back=False):
    x, y = BONES[n][1]
    return (-x if back else x, y)


def chain(b):
    c = []
    while b:
        c.insert(0, b)
        b = BONES[b][0]
    return c
