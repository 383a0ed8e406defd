"""Joins the overlapping parts of letters: where they meet, smooth edges would show dark spots.

Needs Debian's python3-fontforge and python3-fonttools. Usage: overlaps.py FONT.ttf ...
"""
import sys

import fontforge
from fontTools.pens.ttGlyphPen import TTGlyphPen
from fontTools.ttLib import TTFont


def join(path):
    font, drawn = TTFont(path), fontforge.open(path)
    shapes, widths = font["glyf"], font["hmtx"]
    for name in font.getGlyphOrder():
        if shapes[name].numberOfContours < 2:
            continue
        letter = drawn[name]
        parts = len(letter.foreground)
        letter.removeOverlap()
        if len(letter.foreground) == parts:
            continue
        letter.round()
        pen = TTGlyphPen(None)
        letter.draw(pen)
        shape = pen.glyph()
        shape.recalcBounds(shapes)
        shapes[name] = shape
        widths[name] = (widths[name][0], shape.xMin)
    for hints in ("fpgm", "prep", "cvt ", "gasp"):
        if hints in font:
            del font[hints]
    for name in font.getGlyphOrder():
        shapes[name].removeHinting()
    font.save(path)


for file in sys.argv[1:]:
    join(file)
