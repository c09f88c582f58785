import {colors} from 'vantel';

const picture = (side: number, content: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${side} ${side}">${content}</svg>`,
  )}`;

/** A ring that is filled by `percent`, clockwise from the top. */
export const ringPicture = (percent: number, color: string) =>
  picture(
    12,
    `<g fill="none" stroke-width="2"><circle cx="6" cy="6" r="5" stroke="${colors.grey_5}"/>` +
      (percent > 0
        ? `<circle cx="6" cy="6" r="5" stroke="${color}" pathLength="100" stroke-dasharray="${percent} 100" transform="rotate(-90 6 6)"/>`
        : '') +
      '</g>',
  );

export const donePicture = picture(
  16,
  `<circle cx="8" cy="8" r="8" fill="${colors.success_6}"/><path d="M4.5 8.2 7 10.7l4.6-5" fill="none" stroke="#fff" stroke-width="2"/>`,
);

/** A tick for the lower right corner of a chosen row. */
export const chosenPicture = (color: string) =>
  picture(
    28,
    `<path d="M28 0v28H0Z" fill="${color}"/><path d="M15.5 20.3l3 3 5.2-6" fill="none" stroke="#fff" stroke-width="1.2"/>`,
  );
