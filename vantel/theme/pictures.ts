import type {ImageURISource} from 'react-native';

// SVGs in the code, so that they are there without a network.
const picture = (width: number, height: number, drawing: string): ImageURISource => ({
  uri: `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${drawing}</svg>`,
  )}`,
});

const scene = (drawing: string) =>
  picture(
    200,
    120,
    `<ellipse cx="100" cy="104" rx="70" ry="9" fill="#F3F2FA"/><g stroke-linejoin="round" stroke-linecap="round">${drawing}</g>`,
  );

export const emptyPicture = scene(
  '<path d="M58 52l14-26h56l14 26v44H58Z" fill="#EEEBFF"/><path d="M58 52h26l6 12h20l6-12h26v44H58Z" fill="#CEC5FE"/><path d="M86 16l-4-7M100 13V5M114 16l4-7" stroke="#AEA0FD" stroke-width="3"/>',
);

export const noAuthPicture = scene(
  '<rect x="64" y="46" width="72" height="52" rx="8" fill="#CEC5FE"/><path d="M80 46V34a20 20 0 0 1 40 0v12" fill="none" stroke="#AEA0FD" stroke-width="7"/><circle cx="100" cy="68" r="7" fill="#fff"/><path d="M100 72v11" stroke="#fff" stroke-width="5"/>',
);

export const offlinePicture = scene(
  '<path d="M70 92a22 22 0 0 1-2-44 34 34 0 0 1 66 4 20 20 0 0 1-2 40Z" fill="#EEEBFF"/><path d="M84 64a24 24 0 0 1 32 0M91 73a13 13 0 0 1 18 0M100 82v.100" fill="none" stroke="#AEA0FD" stroke-width="5"/><path d="M76 40l48 52" stroke="#F44F52" stroke-width="4"/>',
);

export const defaultAvatar = picture(
  64,
  64,
  '<rect width="64" height="64" fill="#EEEBFF"/><circle cx="32" cy="25" r="11" fill="#AEA0FD"/><path d="M10 60a22 22 0 0 1 44 0Z" fill="#AEA0FD"/>',
);
