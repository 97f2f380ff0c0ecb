"""Colours, shapes and files that all drawing programs share."""
import colorsys, math, os, subprocess
import xml.etree.ElementTree as ET

NS = "http://www.w3.org/2000/svg"
ET.register_namespace("", NS)

DUSK = "#5A3570"
# the greys in which skin and fur are drawn, and the four skin gradients that colour them, darkest first
STOPS = [0x33, 0x73, 0xA3, 0xC7, 0xF0]
SKIN = [
    ["#8C4A4C", "#E08F80", "#F5BC9F", "#FFD8BB", "#FFEBD8"],
    ["#733A38", "#C47A5C", "#DDA27A", "#F1C097", "#FBD9B6"],
    ["#4F2930", "#8C4F3C", "#AB6C4B", "#C98C63", "#DFAB82"],
    ["#34191F", "#56302B", "#714434", "#8D5A43", "#A8755A"],
]


def rgb(h):
    h = h.lstrip("#")
    return tuple(int(h[i : i + 2], 16) for i in (0, 2, 4))


def hexa(c):
    return "#%02X%02X%02X" % tuple(max(0, min(255, int(round(v)))) for v in c)


def mix(a, b, t):
    return hexa([x + (y - x) * t for x, y in zip(rgb(a), rgb(b))])


def lighten(c, t):
    h, l, s = colorsys.rgb_to_hls(*[v / 255 for v in rgb(c)])
    d = ((0.14 - h + 0.5) % 1) - 0.5  # turn the hue a little toward warm yellow
    h = (h + max(-0.035, min(0.035, d * 0.25))) % 1
    return hexa([v * 255 for v in colorsys.hls_to_rgb(h, l + (1 - l) * t, min(1, s * 1.22 + 0.03))])


def tones(c):
    """light, base, shade, deep"""
    return lighten(c, 0.34), c, mix(c, DUSK, 0.17), mix(c, DUSK, 0.36)


def attrs(k):
    return "".join(' %s="%s"' % (n.replace("_", "-"), v) for n, v in k.items())


def P(d, fill, **k):
    return '<path d="%s" fill="%s"%s/>' % (d, fill, attrs(k))


def L(d, stroke, w, **k):
    return '<path d="%s" fill="none" stroke="%s" stroke-width="%g" stroke-linecap="round" stroke-linejoin="round"%s/>' % (
        d,
        stroke,
        w,
        attrs(k),
    )


def E(cx, cy, rx, ry, fill, rot=0, **k):
    t = ' transform="rotate(%g %g %g)"' % (rot, cx, cy) if rot else ""
    return '<ellipse cx="%g" cy="%g" rx="%g" ry="%g" fill="%s"%s%s/>' % (cx, cy, rx, ry, fill, t, attrs(k))


def capsule(x1, y1, r1, x2, y2, r2):
    """The outline around two circles."""
    d = math.hypot(x2 - x1, y2 - y1)
    if d <= abs(r1 - r2) + 0.01:
        r = max(r1, r2)
        return "M%.1f,%.1f a%g,%g 0 1 0 %g,0 a%g,%g 0 1 0 %g,0 Z" % (x1 - r, y1, r, r, 2 * r, r, r, -2 * r)
    a, b = math.atan2(y2 - y1, x2 - x1), math.acos((r1 - r2) / d)
    q = lambda x, y, r, t: (x + r * math.cos(t), y + r * math.sin(t))
    A, B, C, D = q(x1, y1, r1, a + b), q(x2, y2, r2, a + b), q(x2, y2, r2, a - b), q(x1, y1, r1, a - b)
    return "M%.1f,%.1f L%.1f,%.1f A%g,%g 0 %d 0 %.1f,%.1f L%.1f,%.1f A%g,%g 0 %d 0 %.1f,%.1f Z" % (
        *A,
        *B,
        r2,
        r2,
        int(r2 > r1),
        *C,
        *D,
        r1,
        r1,
        int(r1 >= r2),
        *A,
    )


def svgdoc(body, x, y, w, h, scale=1, bg=None):
    b = '<rect x="%g" y="%g" width="%g" height="%g" fill="%s"/>' % (x, y, w, h, bg) if bg else ""
    return '<svg xmlns="%s" xmlns:xlink="http://www.w3.org/1999/xlink" viewBox="%g %g %g %g" width="%g" height="%g">%s%s</svg>' % (
        NS,
        x,
        y,
        w,
        h,
        w * scale,
        h * scale,
        b,
        body,
    )


def render(svg, png):
    """needs rsvg-convert and the font Quicksand"""
    os.makedirs(os.path.dirname(png) or ".", exist_ok=True)
    subprocess.run(["rsvg-convert", "--unlimited", "-o", png], input=svg.encode(), check=True)
