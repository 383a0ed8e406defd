#!/bin/sh
# Gathers the game's fonts. Needs `npm install` here, fonttools, fontforge and Debian's Noto fonts.
set -eu
cd "$(dirname "$0")"
packages=node_modules/@expo-google-fonts
noto=/usr/share/fonts/truetype/noto
fonts=../../content/fonts

mkdir -p "$fonts"
for weight in 600SemiBold 700Bold 800ExtraBold; do
    cp "$packages/baloo-2/$weight/Baloo2_$weight.ttf" "$fonts/Baloo2-${weight#???}.ttf"
done
/usr/bin/python3 overlaps.py "$fonts"/Baloo2-*.ttf

# Greek and Cyrillic, with Latin for words that mix both. The Japanese part would be ten times as large.
for weight in 700Bold 800ExtraBold; do
    pyftsubset "$packages/m-plus-rounded-1c/$weight/MPLUSRounded1c_$weight.ttf" \
        --unicodes=U+0020-024F,U+0300-052F,U+1E00-1FFF,U+2000-206F,U+20A0-20BF,U+2100-214F,U+2190-21FF,U+2200-22FF \
        --layout-features='*' --output-file="$fonts/MPlusRounded-${weight#???}.ttf"
done

cp "$noto/NotoSans-Bold.ttf" "$noto/NotoSansArabic-Bold.ttf" "$noto/NotoSansHebrew-Bold.ttf" \
    "$noto/NotoColorEmoji.ttf" "$fonts"
chmod 644 "$fonts"/*.ttf
