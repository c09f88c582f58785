import type {ImageURISource} from 'react-native';

/** Draws a picture in the code, so that cards and posters need not load it. It stretches to any size. */
export const draw = (width: number, height: number, drawing: string): ImageURISource => ({
  uri: `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="none">${drawing}</svg>`,
  )}`,
});

/** The picture of an employee who has none. */
export const defaultAvatar = draw(
  60,
  60,
  '<rect width="60" height="60" fill="#E4E0FF"/><circle cx="30" cy="23" r="11" fill="#A18BFF"/><path d="M8 60a22 20 0 0 1 44 0Z" fill="#A18BFF"/>',
);
