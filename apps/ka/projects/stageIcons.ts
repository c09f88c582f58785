import {colors} from 'vantel';
/** Bars that rise with the stage. */
const bars = (stage: number) => {
  const drawn = [0, 1, 2, 3].map(
    at =>
      `<rect x="${at * 3 + 0.5}" y="${9 - at * 2.5}" width="2" height="${at * 2.5 + 2.5}" rx="0.5" ` +
      `fill="${at < stage ? colors.primary_6 : '#C9C1FE'}"/>`,
  );
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 12 12">${drawn.join('')}</svg>`;
  return `data:image/svg+xml,${encodeURIComponent(svg)}`;
};

/** The pictures of a product's stages, by the stage's code. */
export const ProductStageMap: Readonly<Record<number, string>> = {
  1: bars(1),
  2: bars(2),
  3: bars(3),
  4: bars(4),
};
