import type {ImageURISource} from 'react-native';

// SVGs in the code, so that they are there without a network and in captured pictures.
const icon = (ground: string, drawing: string): ImageURISource => ({
  uri: `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 50 50"><circle cx="25" cy="25" r="24.5" fill="${ground}"/>` +
      `<g fill="none" stroke="#fff" stroke-width="2.4" stroke-linecap="round" stroke-linejoin="round">${drawing}</g></svg>`,
  )}`,
});

/** The icons of the share targets. */
export const shareIcons = {
  weixin: icon(
    '#22BF6B',
    '<path d="M21 13.500c-5.8 0-10 3.6-10 8 0 2.5 1.4 4.7 3.6 6.200L13.6 31.500l4-2.100c1.1.3 2.2.4 3.4.4 5.8 0 10-3.8 10-8.300s-4.2-8-10-8Z" fill="#fff" stroke="none"/><path d="M30 21.500c5 0 9 3.2 9 7.3 0 2.2-1.2 4.1-3 5.400l.7 3-3.3-1.700c-1 .3-2.2.4-3.4.4-5 0-9-3-9-7.100s4-7.3 9-7.300Z" fill="#fff" stroke="#22BF6B" stroke-width="1.6"/>',
  ),
  wework: icon(
    '#2D7EEA',
    '<path d="M24 14c-6.600 0-11.500 4.400-11.500 9.800 0 3 1.600 5.600 4.200 7.400l-1 4 4.600-2.300c1.200.3 2.400.5 3.700.5 6.600 0 11.500-4.300 11.500-9.600S30.600 14 24 14Z"/><circle cx="33.500" cy="32.500" r="3.500" fill="#fff"/>',
  ),
  timeline: icon(
    '#3FA9F5',
    '<circle cx="25" cy="25" r="11.5"/><path d="M25 13.500l6.5 11M36 22l-9.5 9M34 32.500l-13-2M20.5 35.500L18 23M13.8 27l9-9"/>',
  ),
  tirrel: icon('#2F6BFF', '<path d="M13 24.5 37 14l-6 22-7.5-7.500ZM23.5 28.5 37 14M23.5 28.500V36l3.6-4"/>'),
  jintra: icon('#1D1B2E', '<path d="M20 16.500v17l14-8.500Z" fill="#fff"/>'),
  poster: icon(
    '#FF9434',
    '<rect x="14.5" y="13" width="21" height="24" rx="2.5"/><path d="m15 29 6-6 6 6 3-3 5 5"/><circle cx="29.5" cy="19" r="1.6"/>',
  ),
  longPicture: icon(
    '#8A63F5',
    '<rect x="17.5" y="11.5" width="15" height="27" rx="2.5"/><path d="M25 18v14M21.5 21.5 25 18l3.5 3.500M21.5 28.5 25 32l3.5-3.5"/>',
  ),
  download: icon('#19B5A5', '<path d="M25 13.500v15M18.5 22.500l6.5 6.5 6.5-6.500M14.5 32v4h21v-4"/>'),
  system: icon(
    '#5D6FF2',
    '<path d="m20.5 23.2 9-5M20.5 26.800l9 5"/><circle cx="17.5" cy="25" r="3.5" fill="#fff"/><circle cx="32.5" cy="16.8" r="3.5" fill="#fff"/><circle cx="32.5" cy="33.2" r="3.5" fill="#fff"/>',
  ),
  copyLink: icon(
    '#7C8599',
    '<path d="M22 28.500a6 6 0 0 1 0-8.500l3.5-3.500a6 6 0 0 1 8.5 8.500l-2 2M28 21.500a6 6 0 0 1 0 8.500L24.5 33.500A6 6 0 0 1 16 25l2-2"/>',
  ),
} satisfies Record<string, ImageURISource>;
