import type {ObrelAsset} from '@library/common/services/resourcePositions';
import {Image} from 'react-native';

/** Milliseconds to wait for the pictures. Slower ones appear after the others. */
const PATIENCE = 3000;

/** Loads the pictures of the assets, and leaves out assets whose picture can't be loaded. */
export async function withPictures(assets: readonly ObrelAsset[]): Promise<readonly ObrelAsset[]> {
  const late = new Promise<true>(resolve => setTimeout(() => resolve(true), PATIENCE));
  const load = (image: string) =>
    Image.prefetch(image).then(
      () => true,
      () => false,
    );
  const isThere = await Promise.all(
    assets.map(({image}) => image !== undefined && image !== '' && Promise.race([late, load(image)])),
  );
  return assets.filter((_, at) => isThere[at]);
}
