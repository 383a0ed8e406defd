// Writes the signs and objects named in signs.txt and objects.txt as SVG files, and fails when a name is unknown.
import { mkdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { createRequire } from "node:module";

const require = createRequire(import.meta.url);
const pictures = new URL("../../content/pictures/", import.meta.url);

function names(list) {
  const text = readFileSync(new URL(list, import.meta.url), "utf8");
  return new Set(text.split("\n").filter(line => !line.startsWith("#")).join(" ").split(/\s+/).filter(Boolean));
}

// Colours inner shadows by a flood cut to their shape: Svg.Skia draws every colour matrix with a constant colour white.
function colourByFlood(svg) {
  const number = "(-?[\\d.]+)";
  const matrix = new RegExp(
    `/><feColorMatrix values="0 0 0 0 ${number} 0 0 0 0 ${number} 0 0 0 0 ${number} 0 0 0 ${number} 0"/>`, "g");
  return svg.replace(matrix, (_, red, green, blue, alpha) => {
    const colour = [red, green, blue].map(part => Math.round(part * 255)).join();
    return ` result="edge"/><feFlood flood-color="rgb(${colour})" flood-opacity="${alpha}"/><feComposite in2="edge" operator="in"/>`;
  });
}

function write(set, list, folder) {
  const found = require(`@iconify-json/${set}/icons.json`);
  const target = new URL(folder, pictures);
  rmSync(target, { recursive: true, force: true });
  mkdirSync(target, { recursive: true });

  const unknown = [];
  for (const name of names(list)) {
    const icon = found.icons[name] ?? found.icons[found.aliases?.[name]?.parent];
    if (!icon) {
      unknown.push(name);
      continue;
    }
    const width = icon.width ?? found.width;
    const height = icon.height ?? found.height;
    const body = colourByFlood(icon.body.replaceAll("currentColor", "#000"));
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${body}</svg>\n`;
    writeFileSync(new URL(`${name}.svg`, target), svg);
  }
  return unknown;
}

const unknown = [...write("ph", "signs.txt", "signs/"), ...write("fluent-emoji", "objects.txt", "objects/")];
if (unknown.length > 0) {
  console.error(`No such picture: ${unknown.join(" ")}`);
  process.exitCode = 1;
}
