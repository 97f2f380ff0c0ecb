"""Writes every SVG and index.json into the folder given as argument."""
import json, os, re, sys
import clothes, faces, hair, lib, skins
from clothes import OUTFITS, Fit, bare
from lib import *
from marks import mark
from palette import COLOURS, DEFAULT
from rig import *

WORD = {"f": "woman", "m": "man"}
GENDER = {"female": "f", "male": "m"}


# ---------------------------------------------------------------- body shapes
def shapes(g, back):
    e = lambda y, c, w: math.exp(-(((y - c) / w) ** 2))
    step = lambda y, a, b: max(0, min(1, (y - a) / (b - a)))
    lean = lambda x: max(-1, min(1, x / 28))  # how far a point is from the middle of the body
    wide = 17 if g == "f" else 15

    def stout(x, y):
        return x + wide * lean(x) * e(y, -156, 40 if y < -156 else 60) + 2.5 * lean(x) * step(y, -240, -215) - 3 * e(
            y, -158, 30
        ), y + 5 * e(y, -140, 20)

    def elderly(x, y):
        return x * (1 - 0.07 * step(y, -190, -225) * (1 if y > -243 else 0)) + 6 * lean(x) * e(y, -154, 30) - 3.5 * e(y, -158, 30), y

    def pregnant(x, y):
        out = e(y, -163, 25 if y < -163 else 46)
        return x + ((26 if x < 0 else 4) * lean(x) * (0.6 if back else 1) - (5 if not back else 1)) * out, y + (
            4 * e(y, -142, 12) if x < 10 else 0
        )

    return {"stout": stout, "elderly": elderly, "pregnant": pregnant}


def belly(shape, back):
    """the soft shadow under a round belly, laid over any cloth"""
    if back or shape == "elderly":
        return ""
    d = "M-56,-150 Q-26,-120 22,-146 Q-18,-134 -56,-150 Z" if shape == "pregnant" else "M-46,-144 Q0,-118 46,-142 Q0,-130 -46,-144 Z"
    return P(d, "#5A3570", opacity=".2")


def group(sprite, svg, back, name=None, hidden=False, **more):
    for c in re.findall(r"#[0-9A-Fa-f]{6}", svg):  # skin sprites hold greys only, all others none
        assert (len(set(rgb(c))) == 1) == sprite.endswith("_Tint"), (sprite, name, c)
    b = bone_of(sprite)
    x, y = J(b, back)
    return '<g id="%s" data-slot="%s" data-bone="%s" data-pivot="%g %g"%s%s>%s</g>' % (
        name or sprite,
        slot_of(sprite),
        b,
        x,
        y,
        "".join(' data-%s="%s"' % kv for kv in more.items()),
        ' display="none"' if hidden else "",
        svg,
    )


def write(folder, name, body, note=""):
    body = mark(re.sub(r">\s*<(?=g )", ">\n<", body))
    n = {}
    body = re.sub(
        r'\bk\d+(?=["\)])', lambda m: n.setdefault(m.group(0), "k%d" % (len(n) + 1)), re.sub(r'\b(k\d+)(\w+)(?=["\)])', r"\1\2", body)
    )
    n2 = {}
    body = re.sub(r'(?<=id=")k\w+(?=")|(?<=url\(#)k\w+(?=\))', lambda m: n2.setdefault(m.group(0), "k%d" % (len(n2) + 1)), body)
    s = '<svg xmlns="http://www.w3.org/2000/svg" viewBox="-128 -448 256 464" width="256" height="464">\n%s%s\n</svg>\n' % (
        "<!-- %s -->\n" % note if note else "",
        body,
    )
    os.makedirs(os.path.dirname(os.path.join(folder, name)), exist_ok=True)
    open(os.path.join(folder, name), "w").write(s)


def body_file(folder, name, fit, back, g):
    s = ""
    order = [o for o in ORDER["back" if back else "front"] if o in fit.s and fit.s[o]]
    for sp in order:
        s += group(sp, fit.s[sp], back)
        if sp in ("Torso", "Torso_Tint", "Skirt"):
            for shape, f in shapes(g, back).items():
                if shape == "pregnant" and g == "m":
                    continue
                s += group(
                    sp,
                    bend(fit.s[sp], f, shape[0]) + (belly(shape, back) if sp != "Skirt" and not sp.endswith("_Tint") else ""),
                    back,
                    "%s.%s" % (sp, shape),
                    True,
                    shape=shape,
                )
        if sp == "Skirt" and fit.sit:
            s += group(sp, re.sub(r"\b(k\d+)\b", r"\1t", fit.sit), back, "Skirt.sit", True, pose="sit")
    write(folder, name, s)


def main(folder):
    ix = {"bodies": {}, "heads": {}}
    for g in "fm":
        for v in ("front", "back"):
            body_file(folder, "body/body-skin-%s-%s.svg" % (WORD[g], v), bare(g, v == "back"), v == "back", g)
    for n, o in OUTFITS.items():
        for g in o["genders"]:
            for v in ("front", "back"):
                f = Fit(g, v == "back", o["patterns"])
                o["fn"](f)
                body_file(folder, "body/body-%s-%s-%s.svg" % (n, WORD[g], v), f, v == "back", g)
    # heads: one file of face parts, one file for each hair and each worn thing
    face = "".join(group("Head_Tint", faces.skull(k), False, "skull-" + k, k != "round") for k in faces.SKULLS)
    face += "".join(group("Head_Tint", s, False, "nose-" + k, k != "dot") for k, s in faces.NOSES.items())
    face += "".join(
        group({"wrinkles": "Wrinkles_Tint", "stubble": "Stubble_Tint"}.get(k, "Head_Tint"), s, False, "mark-" + k, True)
        for k, s in faces.MARKS.items()
    )
    face += "".join(group("Beard", s, False, "beard-" + k, True) for k, s in hair.BEARDS.items())
    for k, (a, b) in faces.MOUTHS.items():
        if a:
            face += group("Mouth_Tint", a, False, "mouth-%s-line" % k, k != "smile")
        if b:
            face += group("Mouth", b, False, "mouth-" + k, True)
    for g in "fm":
        for k in faces.EYES:
            face += group("Eyes", faces.eyes(k, g == "f"), False, "eyes-%s-%s" % (k, WORD[g]), k != "round" or g == "m")
        for k in faces.MOOD_EYES:
            face += group(
                "Eyes", faces.wide(g == "f") if k == "wide" else faces.MOOD_EYES[k](g == "f"), False, "eyes-%s-%s" % (k, WORD[g]), True
            )
    for k in faces.BROWS:
        for w in faces.WEIGHTS:
            face += group("Brows", faces.brows(k, w), False, "brows-%s-%s" % (k, w), (k, w) != ("arched", "medium"))
    face += group("Tears", faces.tears(), False, "tears", True) + group("Blink_Tint", faces.blink(), False, "blink", True)
    face += group("Blink_Tint", faces.lids(), False, "lids", True)
    write(folder, "head/head-face-front.svg", face)
    write(
        folder,
        "head/head-face-back.svg",
        group("Head_Tint", faces.skull_back(True), True, "skull-ear") + group("Head_Tint", faces.skull_back(False), True, "skull", True),
    )
    for n, fn in hair.STYLES.items():
        for v in ("front", "back"):
            d = fn(v == "back")
            if d:
                write(
                    folder,
                    "head/head-hair-%s-%s.svg" % (n.replace("_", "-"), v),
                    "".join(group(k, d[k], v == "back") for k in ORDER[v] if d.get(k)),
                )
    for n, fn in hair.WEAR.items():
        for v in ("front", "back"):
            s = fn(v == "back")
            if s:
                write(folder, "head/head-wear-%s-%s.svg" % (n.strip("_").replace("_", "-"), v), group("Hair_Headwear", s, v == "back"))
    json.dump(index(folder), open(os.path.join(folder, "index.json"), "w"), indent=1)
    text = open(os.path.join(folder, "index.json")).read()  # one line for each skin
    text = re.sub(r"\n {3,}", " ", text)
    text = re.sub(r"\n  (?=[\]}])", " ", text)
    open(os.path.join(folder, "index.json"), "w").write(text)


def headwear(wear, view):
    return ["head/head-wear-%s-%s.svg#Hair_Headwear" % (w.strip("_").replace("_", "-"), view) for w in wear if hair.WEAR[w](view == "back")]


def head_entry(folder, i, h, paint, gender, own):
    g = GENDER[gender]
    face = "head/head-face-front.svg#"
    hn = h["hair"].replace("_", "-")
    covered = any(w in ("bear_head", "box_head") for w in h["wear"])
    front, back = {}, {}
    d, db = hair.STYLES[h["hair"]](False), hair.STYLES[h["hair"]](True)
    for k in d:
        front[k] = ["head/head-hair-%s-front.svg#%s" % (hn, k)]
    for k in db:
        back[k] = ["head/head-hair-%s-back.svg#%s" % (hn, k)]
    if not covered:
        front["Head_Tint"] = (
            [face + "skull-" + h["skull"]] + ([face + "mark-" + h["mark"]] if h["mark"] else []) + [face + "nose-" + h["nose"]]
        )
        front["Wrinkles_Tint"] = [face + "mark-wrinkles"]
        if h["beard"] == "stubble":
            front["Stubble_Tint"] = [face + "mark-stubble"]
        elif h["beard"]:
            front["Beard"] = [face + "beard-" + h["beard"]]
        a, b = faces.MOUTHS[h["mouth"]]
        if a:
            front["Mouth_Tint"] = [face + "mouth-%s-line" % h["mouth"]]
        if b:
            front["Mouth"] = [face + "mouth-" + h["mouth"]]
        front["Eyes"] = [face + "eyes-%s-%s" % (h["eyes"], WORD[g])]
        front["Brows"] = [face + "brows-%s-%s" % (h["brows"], h["weight"])]
        front["Blink_Tint"] = [face + "blink"]
    else:
        front["Head_Tint"] = [face + "skull-round"]
    hidden = h["hair"] in hair.EAR_HIDDEN or any(w in ("headscarf", "bear_head", "box_head") for w in h["wear"])
    back["Head_Tint"] = ["head/head-face-back.svg#skull" + ("" if hidden else "-ear")]
    for v, dd in (("front", front), ("back", back)):
        if worn := headwear(h["wear"], v):
            dd["Hair_Headwear"] = worn
    grown_hair = any(paint["hair"] == "hair-" + c for c in ("silver", "snow", "ash", "green", "pink", "blue"))
    scarf = "headscarf" in h["wear"]
    worn = set(h["wear"]) - {"bow", "clip_", "headband", "flower", "earrings", "hearing_aid"}
    young = {}  # a child can inherit any head: what it shows instead until it is grown
    if not own:
        if h["mouth"] == "lips":
            young["front"] = {"Mouth_Tint": [face + "mouth-smile-line"], "Mouth": []}
        if grown_hair:
            young["paint"] = {"hair": "hair-chestnut"}
        if h["hair"] in skins.ADULT_HAIR or scarf:
            k = {"perm": "curly", "none": "bob"}.get(h["hair"], "short")
            for v in ("front", "back"):
                young.setdefault(v, {}).update({n: ["head/head-hair-%s-%s.svg#%s" % (k, v, n)] for n in hair.STYLES[k](v == "back")})
    e = {
        "id": i,
        "suitsChildren": not own and not young,
        "suitsToddlers": not own and not young and h["hair"] in skins.TODDLER_HAIR and not worn,
    }
    if i == 29 and own:
        e["suitsChildren"] = True
    if own:
        e["belongsToBody"] = i
    if scarf:
        e["modest"] = True
    e |= {"bestSkinTones": h["tones"], "browWeight": h["weight"], "paint": paint, "front": front, "back": back}
    if not own and skins.ADULT_WEAR & set(h["wear"]):  # without these, the head suits children as before
        for v in ("front", "back"):
            young.setdefault(v, {})["Hair_Headwear"] = headwear([w for w in h["wear"] if w not in skins.ADULT_WEAR], v)
    return e | ({"untilAdult": young} if young else {})


def index(folder):
    ix = {"unitsPerWorldUnit": 4, "skinCount": 64}
    ix["bones"] = [{"name": n, "parent": p, "pivot": list(xy)} for n, (p, xy) in BONES.items()]
    ix["drawOrder"] = ORDER
    ix["sprites"] = [
        {"name": n, "slot": slot_of(n), "bone": bone_of(n), "colouring": colouring(n), "shell": n not in INNER} for n in ORDER["front"]
    ]
    ix["shapes"] = {
        "normal": {"suffix": "", "moveBones": {}, "turnBones": {}},
        "stout": {
            "suffix": ".stout",
            "moveBones": {"Upperarm_R": [-4, 0], "Upperarm_L": [4, 0]},
            "turnBones": {"Upperarm_R": 7, "Upperarm_L": -7},
        },
        "elderly": {
            "suffix": ".elderly",
            "moveBones": {"Upperarm_R": [2, 1], "Upperarm_L": [-2, 1]},
            "turnBones": {"Torso": -4, "Head_Control": 4},
        },
        "pregnant": {"suffix": ".pregnant", "moveBones": {}, "turnBones": {"Torso": 2, "Head_Control": -2, "Upperarm_R": 6}},
    }
    ix["ages"] = {
        "toddler": {"body": 0.46, "head": 0.74},
        "child": {"body": 0.66, "head": 0.86},
        "teen": {"body": 0.85, "head": 0.95},
        "adult": {"body": 1, "head": 1},
    }
    ix["hiddenUntilAdult"] = ["Beard", "Stubble_Tint"]
    ix["shownWhenElderly"] = ["Wrinkles_Tint"]
    ix["skinTones"] = SKIN
    ix["colours"] = COLOURS
    ix["moods"] = []
    f = "head/head-face-front.svg#"
    for n, m in faces.MOODS.items():
        e = {"name": n}
        if m["mouth"] != "own":
            a, b = faces.MOUTHS[m["mouth"]]
            e["Mouth_Tint"] = [f + "mouth-%s-line" % m["mouth"]] if a else []
            e["Mouth"] = [f + "mouth-" + m["mouth"]] if b else []
        if m["eyes"] != "own":
            e["Eyes"] = [f + "eyes-%s-{gender}" % m["eyes"]]
        if m["brows"] != "own":
            e["Brows"] = [f + "brows-%s-{browWeight}" % m["brows"]]
        if m.get("tears"):
            e["Tears"] = [f + "tears"]
        if m.get("lids"):
            e["Blink_Tint"] = [f + "lids"]
        ix["moods"].append(e)
    ix["bodySkin"] = {g: {v: "body/body-skin-%s-%s.svg" % (WORD[GENDER[g]], v) for v in ("front", "back")} for g in GENDER}
    ix["bodies"], ix["heads"] = {}, {}
    for gender, g in GENDER.items():
        own = {i for i, _, _ in skins.heads(gender, True)}
        rows = []
        for i, name, style, outfit, pattern, paint in skins.bodies(gender):
            o = OUTFITS[outfit]
            assert g in o["genders"] and pattern in o["patterns"], (i, outfit, pattern)
            job = (
                skins.JOBS.get(i, [])
                if outfit in ("builder", "gardener", "maid", "resortmaid", "resortgardener", "tutor", "ghostgirl")
                else []
            )
            rarity = (
                None
                if job or i == 0
                else skins.RARITY.get(i)
                or {
                    "elegant": "Rare",
                    "old-fashioned": "Rare",
                    "creative": "Rare",
                    "work": "Uncommon",
                    "beach": "Uncommon",
                    "winter": "Uncommon",
                    "sleepwear": "Common",
                    "sporty": "Common",
                    "everyday": "Common",
                }[style]
            )
            rows.append(
                {
                    "id": i,
                    "name": name,
                    "style": style,
                    "uniformOf": job,
                    "reserved": bool(job) or i == 0,
                    "bringsOwnHead": i in own,
                    "rarity": rarity,
                    "suitsChildren": not job and i > 0 and outfit not in ("gown", "tuxedo", "suit") or outfit == "ghostgirl",
                    "bare": outfit in ("swimsuit", "trunks", "gown", "ballet", "underwear"),
                    "suitsGuests": not job and outfit in skins.GUESTS,
                    "legSwing": {
                        "gown": 0.35,
                        "oldfashioned": 0.4 if g == "f" else 1,
                        "ghostgirl": 0.45,
                        "bathrobe": 0.7,
                        "cardigan": 0.65 if g == "f" else 1,
                    }.get(outfit, 1),
                    "pattern": pattern,
                    "paint": paint,
                    "front": "body/body-%s-%s-front.svg" % (outfit, WORD[g]),
                    "back": "body/body-%s-%s-back.svg" % (outfit, WORD[g]),
                }
            )
        if gender == "female":
            rows[29]["ownSkinColours"] = ["#6A5890", "#9486BC", "#CAC2E4", "#E8E3F6", "#FAF8FF"]
        assert [r["id"] for r in rows] == list(range(64)), [r["id"] for r in rows]
        ix["bodies"][gender] = rows
        hs = [head_entry(folder, i, h, p, gender, False) for i, h, p in skins.heads(gender)] + [
            head_entry(folder, i, h, p, gender, True) for i, h, p in skins.heads(gender, True)
        ]
        ix["heads"][gender] = sorted(hs, key=lambda e: e["id"])
    ids = lambda gender, ok: [r["id"] for r in ix["bodies"][gender] if ok(r)]
    lists = {
        "AvailableSkinIds": lambda r: not r["reserved"]
        and not r["bringsOwnHead"]
        and r["rarity"] != "Reward"
        and r["style"] in ("everyday", "sporty"),
        "OverrideHeadIds": lambda r: r["bringsOwnHead"],
        "h2GuestSkinIds": lambda r: r["suitsGuests"],
    }
    ix["idLists"] = {n: {g + "Ids": ids(g, ok) for g in GENDER} for n, ok in lists.items()}
    ix["idLists"]["AvailableSkinIds"] |= {g + "HeadIds": [h["id"] for h in ix["heads"][g] if "belongsToBody" not in h] for g in GENDER}
    return ix


if __name__ == "__main__":
    main(sys.argv[1])
