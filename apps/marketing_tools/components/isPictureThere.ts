import {Image} from 'react-native';

/** Whether a picture can be shown: a poster fails with one that can't. */
export const isPictureThere = (uri: string) =>
  new Promise<boolean>(resolve =>
    Image.getSize(
      uri,
      width => resolve(width > 0),
      () => resolve(false),
    ),
  );
