"""Writes clips.json and the pictures of the held things.   python3 build.py FOLDER"""
import sys, json, os, glob
from rig import sample, thin
from skeleton import order, GROUPS, BONES
from lib import svgdoc
import props, moves

TOL = {"turn": 0.7, "move": 0.45, "scale": 0.006}
MOOD = {"happy": "laughing"}  # happy eyes are drawn with the mood "laughing"
r2 = lambda v, n=2: int(v) if float(v).is_integer() else round(v, n)
ORD = {}


def named(view, a):
    o = order(view, **a)
    n = view + "".join(" %s %s" % (k, v) for k, v in sorted(a.items()) if order(view, **{k: v}) != order(view))
    ORD[n] = o
    return n


def export(m):
    back = m["back"]
    fr = sample(m, back)
    if m.get("spin"):  # part of the clip is seen from the other side
        fb = sample(m, not back)
        at = lambda t: [v for k, v in m["spin"] if k <= t + 1e-6][-1]
        fr = [g if (at(f[0]) == "back") != back else f for f, g in zip(fr, fb)]
    ts = [t for t, _ in fr]
    bones = {}
    for b in fr[0][1]:
        if b.startswith("ObjectCarry") and (m.get("grip") or not (m.get("carry") or any(p["bone"] == b for p in m.get("props", [])))):
            continue
        if back and b == "Eyes" or m.get("keep") and b not in m["keep"]:
            continue
        v = [f[1][b] for f in fr]
        tr = {}
        a = [x[0] for x in v]
        for i in range(1, len(a)):  # no jumps of a full turn
            while a[i] - a[i - 1] > 180:
                a[i] -= 360
            while a[i] - a[i - 1] < -180:
                a[i] += 360
        for ch, vals, zero in (
            ("turn", [(x,) for x in a], (0,)),
            ("move", [(x[1], x[2]) for x in v], (0, 0)),
            ("scale", [(x[3], x[4]) for x in v], (1, 1)),
        ):
            k = thin(ts, vals, TOL[ch])
            if len(k) == 1 and max(abs(p - q) for p, q in zip(k[0][1], zero)) < TOL[ch] * 0.6:
                continue
            tr[ch] = [[r2(t, 3), *[r2(x, 3 if ch == "scale" else 1) for x in val]] + ([e] if e != "linear" else []) for t, val, e in k]
        if tr:
            bones[b] = tr
    view = "back" if back else "front"
    c = dict(
        kind=m.get("kind") or "action", facing=m.get("facing") or ("NW" if back else "SW"), view=view, length=m["length"], loop=m["loop"]
    )
    for k in ("place", "speed", "hide", "head"):
        if m.get(k):
            c[k] = m[k]
    if "lies" in m:
        c["lies"] = m["lies"]
    if m.get("place") in ("seat", "table") or m.get("seated"):
        c["seated"] = True
    o = m.get("order_back" if back else "order") or []
    keys = [[t, named(view, a)] for t, a in ([(0, o)] if isinstance(o, dict) else o)]
    if any(n != view for _, n in keys):
        c["order"] = keys
    if not back:
        for k in ("eyes", "mouth"):
            if m.get(k) and any(v for _, v in m[k]):
                c[k] = [[t, MOOD.get(v, v) if k == "eyes" else v] for t, v in m[k]]
    if m.get("spin"):
        c["seen"] = [[t, v] for t, v in m["spin"]]
    if m.get("events"):
        c["events"] = [[r2(t, 3), e] for t, e in m["events"]]
    if m.get("props"):
        c["holds"] = []
        for p in m["props"]:
            n = "book" if back and p["prop"] == "bookback" else p["prop"]
            h = dict(
                thing=n,
                bone=p["bone"],
                sprite=p.get("slot") or {"ObjectCarry": "Held_L", "ObjectCarry_R": "Held_R"}.get(p["bone"], "Held_Body"),
            )
            for a, b in (("turn", "turn"), ("at", "at"), ("from", "from"), ("to", "to")):
                if p.get(b):
                    h[a] = list(p[b]) if b == "at" else p[b]
            if back and "at" in h:
                h["at"][0] *= -1
            c["holds"].append(h)
    c["bones"] = bones
    return c


def main(out):
    clips = {n: export(m) for n, m in moves.CLIPS.items()}
    named("front", {})
    named("back", {})
    os.makedirs(out + "/held", exist_ok=True)
    J = lambda o: json.dumps(o, separators=(",", ":"))
    row = lambda d: ",\n".join(json.dumps(k) + ":" + J(v) for k, v in d.items())
    with open(out + "/clips.json", "w") as f:
        f.write("{\n%s}\n" % row(clips))
    held = {
        n: dict(file="held/held-%s.svg" % n, usedBy=sorted({c for c, v in clips.items() for h in v.get("holds", []) if h["thing"] == n}))
        for n in props.ALL
    }
    sounds = sorted({e for c in clips.values() for _, e in c.get("events", [])})
    index = dict(
        unitsPerWorldUnit=4,
        clips="clips.json",
        clipCount=len(clips),
        events=sounds,
        placeHeights=dict(seat=23, table=23, bed=25, counter=44),
    )
    D = [
        "Northeast",
        "Southeast",
        "Southwest",
        "Northwest",
        "SouthSoutheast",
        "South",
        "SouthSouthwest",
        "Up",
        "UpNorthEastBlink",
        "RandomUpward",
        "UpNorthWestBlink",
        "Down",
    ]
    two = lambda n: [n + " SW", n + " NW"]
    index["states"] = dict(
        stand=["idle1_front", "idle1_back"],
        walk=two("Walk"),
        run=["run_front", "run_back"],
        chase=two("Chase"),
        crawl=two("Crawl"),
        dragged=["Dragged"],
        carrying=two("Carrying"),
        bend=["Bend_Start", "Bend_Looping", "Bend_End"],
        mow=["LawnmowerSW", "LawnmowerNW"],
        mowBig=["UltimateLawnmowerSW", "UltimateLawnmowerNW"],
        random=[two("Random%d" % i) for i in range(1, 6)],
        look={d: "Look " + d for d in D},
    )
    index["ownArms"] = [n for n in clips if n.startswith(("Eat", "Drink"))]  # no carrying meanwhile
    with open(out + "/index.json", "w") as f:
        f.write(
            '{%s,\n"spriteGroups":{\n%s},\n"drawOrders":{\n%s},\n"heldThings":{\n%s}}\n'
            % (json.dumps(index)[1:-1], row(GROUPS), row(ORD), row(held))
        )
    for f in glob.glob(out + "/held/*.svg"):
        os.remove(f)
    for n, f in props.ALL.items():
        big = n.startswith(("mower", "rider"))
        vb = (-420, -260, 720, 520) if big else (-110, -110, 220, 240)
        s = svgdoc(f(), *vb).replace("<g data-noshell", "\n<g data-noshell").replace("><", ">\n<")
        open(out + "/held/held-%s.svg" % n, "w").write(s + "\n")
    print(len(clips), "clips", os.path.getsize(out + "/clips.json") // 1000, "KB")


if __name__ == "__main__":
    main(sys.argv[1])
