"""Writes the SVGs, index.json and clips.json of pets and babies: python3 build.py FOLDER"""
import sys, json, os
from base import *
from fourlegs import cat, dog
from horse import horse
from small import turtle, rodent, arachnid, bird, axolotl
from clips import make, BODY, Even
from baby import newborn, toddler, baby_clips, HAIR, ROMPER, TUFT

KINDS = {  # for each kind: its number, drawing, mask names, choices of parts, shadow half-width and half-height in drawing units
    "Cat": (
        0,
        cat,
        ["tabby stripes", "socks and bib", "patches", "points"],
        {"ears": ["pointed", "tufted"], "tail": ["slim", "bushy"], "coat": ["short", "long"]},
        (44, 13),
    ),
    "Dog": (
        1,
        dog,
        ["saddle and ears", "eye patch and spots", "white front", "blaze, bib and socks"],
        {
            "ears": ["folded", "hanging"],
            "tail": ["short", "plume"],
            "coat": ["smooth", "shaggy"],
            "muzzle": ["smooth", "beard"],
            "brows": ["none", "bushy"],
            "fringe": ["none", "shaggy"],
        },
        (50, 15),
    ),
    "Turtle": (
        2,
        turtle,
        ["whole shell", "shell with rays", "shell plates", "shell and neck stripes"],
        {"shell": ["high", "flat"]},
        (66, 17),
    ),
    "Horse": (3, horse, ["mane and tail", "pinto", "blaze and socks", "spotted blanket"], {}, (84, 22)),
    "Rodent": (
        4,
        rodent,
        ["pale belly", "band", "hood", "back stripe"],
        {"ears": ["small", "large"], "tail": ["stub", "long"], "build": ["round", "slim"]},
        (38, 11),
    ),
    "Arachnid": (5, arachnid, ["knees", "bands", "heart on the back", "head and feet"], {}, (56, 15)),
    "Bird": (6, bird, ["face", "breast", "wings", "cap"], {"crest": ["none", "feathers"]}, (30, 10)),
    "Axolotl": (7, axolotl, ["gills only", "spots", "back and fin", "feet and tail tip"], {}, (56, 13)),
}
cat_c = [
    ("ginger", "#F2A65A"),
    ("rust", "#C8703C"),
    ("charcoal", "#5B5470"),
    ("cream", "#FFF3E0"),
    ("silver", "#B4B8CC"),
    ("slate", "#737A98"),
    ("sand", "#EBCB9B"),
    ("cocoa", "#8A6252"),
]
BREEDS = {  # type, choices, mask order by CoatPatternId, colours by gradient id
    "Tabby": ("Cat", ["ears:pointed", "tail:slim", "coat:short"], [0, 1, 2, 3], cat_c),
    "Longhair": (
        "Cat",
        ["ears:tufted", "tail:bushy", "coat:long"],
        [3, 2, 0, 1],
        [
            ("cream", "#FFF1DC"),
            ("cocoa", "#8A6252"),
            ("silver blue", "#98A2C0"),
            ("white", "#FFF8EE"),
            ("ginger", "#F2A65A"),
            ("charcoal", "#5B5470"),
            ("sand", "#EBCB9B"),
            ("rust", "#C8703C"),
        ],
    ),
    "Terrier": (
        "Dog",
        ["ears:folded", "tail:short", "coat:smooth", "muzzle:beard", "brows:bushy", "fringe:none"],
        [0, 1, 3, 2],
        [
            ("wheat", "#F0C88E"),
            ("chestnut", "#A8663C"),
            ("white", "#FFF6E8"),
            ("conker", "#B0683E"),
            ("black", "#56506A"),
            ("biscuit", "#FBE0B8"),
            ("grey", "#A9A6B8"),
            ("ginger", "#E39A55"),
        ],
    ),
    "Sheepdog": (
        "Dog",
        ["ears:hanging", "tail:plume", "coat:shaggy", "muzzle:smooth", "brows:none", "fringe:shaggy"],
        [2, 3, 1, 0],
        [
            ("grey blue", "#8D95AC"),
            ("white", "#FFF8EC"),
            ("honey", "#DE9F5C"),
            ("cream", "#FFF3DC"),
            ("black", "#56506A"),
            ("silver", "#C3C6D4"),
            ("cocoa", "#8A6252"),
            ("sand", "#EBCB9B"),
        ],
    ),
    "BoxTurtle": (
        "Turtle",
        ["shell:high"],
        [0, 1, 2, 3],
        [
            ("sea green", "#7CC09A"),
            ("bark", "#B5764A"),
            ("sunflower", "#F2C75C"),
            ("earth", "#6E4E4E"),
            ("moss", "#86A95E"),
            ("terracotta", "#D98A5B"),
            ("sand", "#EBCB9B"),
            ("plum", "#8A6A94"),
        ],
    ),
    "PaintedTurtle": (
        "Turtle",
        ["shell:flat"],
        [0, 3, 1, 2],
        [
            ("mint", "#86CDB0"),
            ("lagoon", "#3F8088"),
            ("lemon", "#F5D56E"),
            ("ocean", "#4F74A6"),
            ("moss", "#6F9E6E"),
            ("slate", "#5B6386"),
            ("sand", "#EBCB9B"),
            ("coral", "#E4876B"),
        ],
    ),
    "Pony": (
        "Horse",
        [],
        [0, 1, 2, 3],
        [
            ("caramel", "#C98A54"),
            ("cream", "#FFF1DC"),
            ("white", "#FFF3E4"),
            ("chestnut", "#9A6248"),
            ("cocoa", "#7A5A52"),
            ("dapple", "#D8D3DE"),
            ("charcoal", "#5B5470"),
            ("honey", "#EBC27E"),
        ],
    ),
    "Mouse": (
        "Rodent",
        ["ears:large", "tail:long", "build:slim"],
        [0, 2, 1, 3],
        [
            ("grey", "#B9B4C6"),
            ("white", "#FFF6EA"),
            ("cream", "#FFF1DC"),
            ("slate", "#7B7694"),
            ("brown", "#A07A66"),
            ("sand", "#EBCB9B"),
            ("honey", "#E0A866"),
            ("lilac", "#CFC3DC"),
        ],
    ),
    "Hamster": (
        "Rodent",
        ["ears:small", "tail:stub", "build:round"],
        [0, 1, 2, 3],
        [
            ("golden", "#E9AE66"),
            ("cream", "#FFF6E6"),
            ("hazel", "#C08A5C"),
            ("white", "#FFF8EE"),
            ("grey", "#B5AFC0"),
            ("sand", "#F0D3A6"),
            ("rust", "#CF7F45"),
            ("cocoa", "#8A6A5E"),
        ],
    ),
    "Tarantula": (
        "Arachnid",
        [],
        [0, 1, 2, 3],
        [
            ("cocoa", "#946A62"),
            ("orange", "#FFA35C"),
            ("cobalt", "#6B86C8"),
            ("gold", "#FFD37A"),
            ("plum", "#8A6A94"),
            ("coral", "#E4876B"),
            ("sand", "#D6AE82"),
            ("lilac", "#C9B6E4"),
        ],
    ),
    "Parakeet": (
        "Bird",
        ["crest:none"],
        [0, 1, 2, 3],
        [
            ("leaf", "#7CC46C"),
            ("lemon", "#FFE07A"),
            ("sky", "#7FB4DC"),
            ("white", "#FFF6E8"),
            ("turquoise", "#6CC5BC"),
            ("lilac", "#B9A4DC"),
            ("peach", "#FFC29A"),
            ("denim", "#5B78B8"),
        ],
    ),
    "PondAxolotl": (
        "Axolotl",
        [],
        [0, 1, 2, 3],
        [
            ("rose", "#FFC9C0"),
            ("raspberry", "#E8708A"),
            ("honey", "#FFE0A0"),
            ("orange", "#F08A5B"),
            ("lilac", "#C9B6E4"),
            ("violet", "#8463AE"),
            ("mist", "#B5D3DC"),
            ("petrol", "#5B8FA8"),
        ],
    ),
}


def look(breed, pattern=0, body=0, coat=1):
    """arguments for base.figure"""
    t, ch, order, cols = BREEDS[breed]
    return dict(breed=set(ch), body=ramp(cols[body][1]), coatc=ramp(cols[coat][1]), pattern=order[pattern])


def extent(svg):
    """box around all coordinates (control points included)"""
    xs = []
    ys = []
    num = r"-?\d*\.?\d+"
    svg = re.sub(r'<g data-coat="[^"]*">.*?</g>', "", svg, flags=re.S)
    for e in re.findall(r"<(?:path|ellipse)[^>]*>", svg):
        w = float((re.search(r'stroke-width="([^"]+)"', e) or [0, 0])[1]) / 2
        if e.startswith("<ell"):
            cx, cy, rx, ry = (float(re.search(r'\b%s="([^"]+)"' % a, e)[1]) for a in ("cx", "cy", "rx", "ry"))
            m = max(rx, ry) if "rotate" in e else 0
            xs += [cx - max(rx, m) - w, cx + max(rx, m) + w]
            ys += [cy - max(ry, m) - w, cy + max(ry, m) + w]
            continue
        x = y = 0
        for c, a in re.findall(r"([A-Za-z])([^A-Za-z]*)", re.search(r'\bd="([^"]*)"', e)[1]):
            v = [float(q) for q in re.findall(num, a)]
            C = c.upper()
            n = {"M": 2, "L": 2, "C": 6, "Q": 4, "A": 7, "H": 1, "V": 1, "Z": 0}[C]
            for i in range(0, len(v), n or 1):
                p = v[i : i + n]
                rel = c.islower()
                if C == "H":
                    x = p[0] + (x if rel else 0)
                elif C == "V":
                    y = p[0] + (y if rel else 0)
                else:
                    q = p[5:] if C == "A" else p
                    pts = [(q[j] + (x if rel else 0), q[j + 1] + (y if rel else 0)) for j in range(0, len(q), 2)]
                    x, y = pts[-1]
                    for X, Y in pts:
                        xs += [X - w, X + w]
                        ys += [Y - w, Y + w]
                xs += [x - w, x + w]
                ys += [y - w, y + w]
    return min(xs), min(ys), max(xs), max(ys)


def doc(body, box, att="", note="", pad=8):
    x0, y0, x1, y1 = box
    x0, y0 = math.floor(x0 - pad), math.floor(y0 - pad)
    w, h = math.ceil(x1 + pad - x0), math.ceil(y1 + pad - y0)
    body = re.sub(r">\s*<(?=(path|g|ellipse|rect|/g|circle))", ">\n<", body)
    return '<svg xmlns="%s" viewBox="%g %g %g %g" width="%g" height="%g"%s>\n%s%s\n</svg>\n' % (
        NS,
        x0,
        y0,
        w,
        h,
        w,
        h,
        att,
        "<!-- %s -->\n" % note if note else "",
        body,
    )


def replaces(slot):
    for a in ("Eyes", "Mouth"):
        if slot.startswith(a + "_"):
            return a
    return slot[:-6] if slot.endswith("_Front") else ""


def rigsvg(r, note=""):
    r = r.baked()
    s = ""
    for i, b, v, h in r.slots:
        x, y = r.bones[b][1]
        p = r.bones[b][0] or ""
        a = ' display="none"' if h else ""
        if replaces(i):
            a += ' data-replaces="%s"' % replaces(i)
        if i in r.contact:
            a += ' data-contact="1"'
        s += '<g id="%s" data-bone="%s" data-parent="%s" data-pivot="%g %g"%s>%s</g>' % (i, b, p, x, y, a, v)
    s += (
        '<g id="bones" display="none">'
        + "".join(
            '<circle data-bone="%s" data-parent="%s" cx="%g" cy="%g" r="2" fill="#E4676B"/>' % (b, p or "", x, y)
            for b, (p, (x, y)) in r.bones.items()
        )
        + "</g>"
    )
    bx = extent("".join(v for i, b, v, h in r.slots if not h))
    return doc(s, bx, ' data-view="%s"' % r.view, note), bx


def clean(v):
    return 0 if abs(v) < 0.005 else round(v, 2)


def clipdata(c, speed=None):
    """the same form as people's clips: bones -> turn, move, scale; keys [seconds, values..., easing]"""
    L_ = c["length"]
    B = {}
    for b, ks in c["tracks"].items():
        ks = [tuple(k) + (0, 0, 0, 0, 1, 1)[len(k) :] for k in ks]
        ev = type(c["tracks"][b]) is Even
        o = {}
        for n, sl, neutral in (("turn", (1, 2), (0,)), ("move", (2, 4), (0, 0)), ("scale", (4, 6), (1, 1))):
            v = [tuple(clean(x) for x in k[sl[0] : sl[1]]) for k in ks]
            if all(x == neutral for x in v):
                continue
            if all(x == v[0] for x in v):
                o[n] = [[0, *v[0]]]
                continue
            o[n] = [[round(k[0] * L_, 3), *x] + ([] if ev or i == len(ks) - 1 else ["inOut"]) for i, (k, x) in enumerate(zip(ks, v))]
        if o:
            B[b] = o
    d = dict(facing="NW" if c["view"] == "back" else "SW", view=c["view"], length=L_, loop=c["loop"], bones=B)
    if c["events"]:
        d["events"] = [[round(t * L_, 3), n] for t, n in c["events"]]
    ey = []
    mo = []
    sl = []
    for t, slot, to in sorted(c["slots"], key=lambda e: e[0]):
        t = round(t * L_, 3)
        if slot in ("Eyes", "Mouth"):
            (ey if slot == "Eyes" else mo).append([t, None if to == slot else to.split("_")[1]])
        else:
            sl.append([t, slot, to])
    if ey:
        d["eyes"] = ey
    if mo:
        d["mouth"] = mo
    if sl:
        d["slots"] = sl
    if "groundPerLoop" in c:
        d["speed"] = round(c["groundPerLoop"] / L_, 1)
    return d


def allclips():
    o = {}
    for t, (n, f, *_) in KINDS.items():
        k = t.lower()
        o[t] = {nm: clipdata(c) for b in (False, True) for nm, c in make(k, b).items()}
    o["Baby"] = {nm: clipdata(c) for nm, c in baby_clips().items()}
    return o


def main(out):
    os.makedirs(out, exist_ok=True)
    w = lambda n, s: open(os.path.join(out, n), "w").write(s)
    idx = {"pets": {"kinds": {}, "breeds": [], "storeItems": []}, "babies": {}}
    for t, (num, f, masks, ch, sh) in KINDS.items():
        n = "pet-" + t.lower()
        hi = {}
        for b, v in ((False, "front"), (True, "back")):
            s, bx = rigsvg(
                f(b), "Greys take the body colour; data-coat groups are the masks of the patterns: white on black, not part of the sprite."
            )
            w("%s-%s.svg" % (n, v), s)
            hi[v] = bx
        bl = make(t.lower(), False)["Eat SW"]
        idx["pets"]["kinds"][t] = dict(
            type=num,
            front=n + "-front.svg",
            back=n + "-back.svg",
            clips=t,
            partChoices=ch,
            coatMasks=masks,
            shadowRadius=list(sh),
            heightWorldUnits=round(-hi["front"][1] / 4),
            widthWorldUnits=round((hi["front"][2] - hi["front"][0]) / 4),
        )
    for br, (t, ch, order, cols) in BREEDS.items():
        idx["pets"]["breeds"].append(
            dict(
                key="%s:%s" % (t, br),
                type=t,
                breed=br,
                parts=ch,
                coatMaskByPatternId=order,
                colourNames=[n for n, _ in cols],
                colourBases=[c for _, c in cols],
                colours=[ramp(c) for _, c in cols],
                allowedColourIds=list(range(len(cols))),
            )
        )
        for a, q in (("Plain", (0, 0, 1)), ("Marked", (1, 2, 3))):
            idx["pets"]["storeItems"].append(
                dict(itemId="Pet%s%s" % (br, a), breed=br, coatPatternId=q[0], bodyColourId=q[1], coatColourId=q[2])
            )
    wr = []
    for k, c in (("swaddle", "#A9CBE8"), ("knit", "#E4876B"), ("bear", "#C9966B")):
        s, _ = rigsvg(newborn(k, c), "Origin = the carry point. Neutral greys are skin.")
        w("baby-newborn-%s.svg" % k, s)
        wr.append(
            dict(
                wrap=k,
                file="baby-newborn-%s.svg" % k,
                paint={"wrap": c, "hair": TUFT},
                wrapColours=[c, "#F7C9C0", "#CFE3A8", "#F0D38A", "#CDBBE6"],
            )
        )
    for b, v in ((False, "front"), (True, "back")):
        s, _ = rigsvg(toddler(b), "Neutral greys are skin; data-paint marks clothes and hair.")
        w("baby-crawling-%s.svg" % v, s)
    idx["babies"] = dict(
        newborn=wr,
        crawling=dict(
            front="baby-crawling-front.svg",
            back="baby-crawling-back.svg",
            clips="Baby",
            partChoices={"hair": ["tuft", "cap", "puffs"]},
            paint={"romper": ROMPER, "hair": HAIR},
            romperColours=["#F0B244", "#E4876B", "#5FB0A8", "#7FA6D8", "#B79AD6"],
            hairColours=["#8A5A3C", "#3B2A3A", "#E0A04A", "#C8703C"],
            shadowRadius=[46, 13],
        ),
    )
    dump = (
        lambda o, d=1: "{\n"
        + ",\n".join(
            " " * d
            + json.dumps(k)
            + ": "
            + (
                dump(v, d + 1)
                if isinstance(v, dict) and d < 3
                else "[\n" + ",\n".join(" " * (d + 1) + json.dumps(x) for x in v) + "\n" + " " * d + "]"
                if isinstance(v, list) and v and isinstance(v[0], dict)
                else json.dumps(v)
            )
            for k, v in o.items()
        )
        + "\n"
        + " " * (d - 1)
        + "}"
    )
    w("index.json", dump(idx) + "\n")
    cl = allclips()
    w(
        "clips.json",
        "{\n"
        + ",\n".join(
            json.dumps(k)
            + ": {\n"
            + ",\n".join(" " + json.dumps(n) + ": " + json.dumps(c, separators=(",", ":")) for n, c in v.items())
            + "\n}"
            for k, v in cl.items()
        )
        + "\n}\n",
    )


if __name__ == "__main__":
    main(sys.argv[1])
