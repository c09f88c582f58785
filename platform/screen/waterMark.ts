/** The look of the watermark. The phone's service takes all values as texts. */
export type WaterMarkOptions = {
  horizontal_apace: string;
  vertical_space: string;
  /** Radians. */
  rotation: string;
  font_size: string;
  /** Alpha first: "#0b34333B". */
  color: string;
};

let layer: HTMLElement | undefined;

/** Turns "#AARRGGBB", as phones write colours, into the browser's order. */
const colorOf = (argb: string) => argb.replace(/^#(..)(......)$/, '#$2$1');

function draw(text: string, options: WaterMarkOptions): string {
  const size = Number(options.font_size);
  const width = Number(options.horizontal_apace) + text.length * size * 0.6;
  const height = Number(options.vertical_space);
  const mark = document.createElementNS('http://www.w3.org/2000/svg', 'text');
  mark.textContent = text;
  const place = `x="${width / 2}" y="${height / 2}" text-anchor="middle" font-size="${size}"`;
  const turn = `transform="rotate(${(Number(options.rotation) * 180) / Math.PI} ${width / 2} ${height / 2})"`;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><text ${place} ${turn} fill="${colorOf(options.color)}">${mark.innerHTML}</text></svg>`;
}

/** The watermark that the phone draws over the whole app. */
export const RNWaterMark = {
  markWithName(text: string, options: WaterMarkOptions) {
    layer ??= Object.assign(document.createElement('div'), {className: 'system-water-mark', hidden: true});
    layer.style.backgroundImage = `url("data:image/svg+xml,${encodeURIComponent(draw(text, options))}")`;
    document.body.append(layer);
  },
  showWaterMark() {
    if (layer) layer.hidden = false;
  },
  hideWaterMark() {
    layer?.remove();
    layer = undefined;
  },
};
