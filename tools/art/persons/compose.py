"""Puts a person together from index.json and the SVG files, for the contact sheets."""
import re, shutil, subprocess
import xml.etree.ElementTree as ET
from rig import *
from lib import INK, LINE, NS, SKIN, STOPS, mix, rgb, hexa


def skin(svg, tone):
    if tone is None:
        return svg
    if isinstance(tone, list):  # five fixed colours instead of a place in the gradient

        def g(m):
            r, gr, b = rgb(m.group(0))
            if not r == gr == b:
                return m.group(0)
            i = next((i for i in range(4) if r <= STOPS[i + 1]), 3)
            return mix(tone[i], tone[i + 1], max(0, min(1, (r - STOPS[i]) / (STOPS[i + 1] - STOPS[i]))))

        return re.sub(r"#[0-9A-Fa-f]{6}\b", g, svg)
    c = round(tone * 64)
    lo = min(3, c // 16)
    hi = min(3, -(-c // 16))
    k = 0 if lo == hi else (c % 16) / 16

    def row(r, g):
        for i in range(4):
            if g <= STOPS[i + 1]:
                return mix(SKIN[r][i], SKIN[r][i + 1], max(0, (g - STOPS[i]) / (STOPS[i + 1] - STOPS[i])))
        return SKIN[r][4]

    def f(m):
        r, g, b = rgb(m.group(0))
        return mix(row(lo, r), row(hi, r), k) if r == g == b else m.group(0)

    return re.sub(r"#[0-9A-Fa-f]{6}\b", f, svg)


def grey(svg, amount):
    def f(m):
        r, g, b = rgb(m.group(0))
        v = 110 + 0.62 * (0.3 * r + 0.59 * g + 0.11 * b)
        return mix(m.group(0), hexa((v, v + 1, v + 8)), amount)

    return re.sub(r"#[0-9A-Fa-f]{6}\b", f, svg) if amount else svg


def dress(svg, paint, colours, pattern="plain"):
    """Chooses the pattern and replaces the colours marked with data-paint and data-tone."""
    root = ET.fromstring('<g xmlns="%s">%s</g>' % (NS, svg))

    def walk(e):
        for ch in list(e):
            p = ch.get("data-pattern")
            if p:
                if p != pattern:
                    e.remove(ch)
                    continue
                ch.attrib.pop("display", None)
            n = ch.get("data-paint")
            if n and n in paint:
                ch.set("stroke" if ch.get("fill") == "none" else "fill", colours[paint[n]][ch.get("data-tone", "base")])
                if ch.get("fill") != "none" and ch.get("stroke"):
                    ch.set("stroke", ch.get("fill"))
            walk(ch)

    walk(root)
    return "".join(ET.tostring(c, encoding="unicode") for c in root)


def shell(svg, w=3.2, ink=INK):
    root = ET.fromstring('<g xmlns="%s">%s</g>' % (NS, svg))

    def walk(e):
        for ch in list(e):
            tag = ch.tag.split("}")[-1]
            if tag in ("clipPath", "defs", "text") or ch.get("clip-path") or ch.get("data-noshell") or ch.get("opacity"):
                e.remove(ch)
                continue
            if tag == "g":
                walk(ch)
                continue
            st = ch.get("stroke")
            sw = float(ch.get("stroke-width", 1)) if st and st != "none" else 0
            ch.set("fill", "none" if ch.get("fill") == "none" else ink)
            ch.set("stroke", ink)
            ch.set("stroke-width", "%g" % (sw + 2 * w))
            ch.set("stroke-linejoin", "round")
            ch.set("stroke-linecap", "round")

    walk(root)
    return ET.tostring(root, encoding="unicode")


def figure(sprites, view="front", tone=0.1, pose=None, body=1, head=1, greyness=0, shells=True, hide=()):
    """sprites: {name: svg}. Returns the standing figure with its ink shell; origin between the feet."""
    back, pose = view == "back", pose or {}
    order = [s for s in ORDER[view] if sprites.get(s) and s not in hide]

    def placed(s):
        t = ""
        p = sprites[s]
        for b in chain(bone_of(s)):
            x, y = J(b, back)
            v = pose.get(b)
            if b == "BodyRoot" and body != 1:
                t += "scale(%g) " % body
            if b == "Head_Control" and head != body:
                t += "translate(%g,%g) scale(%g) translate(%g,%g) " % (x, y, head / body, -x, -y)
            if v is None:
                continue
            a, dx, dy = v if isinstance(v, tuple) else (v, 0, 0)
            if dx or dy:
                t += "translate(%g,%g) " % (dx, dy)
            if a:
                t += "rotate(%g %g %g) " % (a, x, y)
        if colouring(s) == "skin":
            p = skin(p, tone)
        if colouring(s) == "hair":
            p = grey(p, greyness)
        return "<g%s>%s</g>" % (' transform="%s"' % t.strip() if t else "", p)

    parts = {s: placed(s) for s in order}
    if not shells:
        return "".join(parts.values())
    soft = lambda names: '<g opacity=".4">%s</g>' % shell("".join(parts[n] for n in names)) if names else ""
    out = shell("".join(v for n, v in parts.items() if n not in INNER))
    arm = head_ = False
    heads = [s for s in order if s in HEAD and not (not back and s == "Hair")]
    for s in order:
        if s in NEAR_ARM and not arm:
            arm = True
            out += soft([x for x in order if x in NEAR_ARM])
        if s in heads and not head_:
            head_ = True
            out += soft([h for h in heads if h not in INNER])
        out += parts[s]
    return out


_n = [0]


def unique(svg):
    """Clip ids are local to a file: give them a new prefix when drawings are merged."""
    _n[0] += 1
    return re.sub(r'(id="|url\(#)(k\d+\w*)', r"\g<1>u%d_\2" % _n[0], svg)


def render(svg, png, w, h, scale=1, bg="#A6CF78"):
    s = '<svg xmlns="%s" width="%g" height="%g" viewBox="0 0 %g %g"><rect width="%g" height="%g" fill="%s"/>%s</svg>' % (
        NS,
        w * scale,
        h * scale,
        w,
        h,
        w,
        h,
        bg,
        svg,
    )
    subprocess.run(["rsvg-convert", "--unlimited", "-o", png], input=s.encode(), check=True)
    if shutil.which("convert"):
        subprocess.run(["convert", png, "-dither", "None", "-colors", "250", "png8:" + png], check=True)  # smaller file


def shadow(k=1):
    return '<ellipse cx="0" cy="0" rx="%g" ry="%g" fill="#3A2458" opacity=".24"/>' % (52 * k, 19 * k)
