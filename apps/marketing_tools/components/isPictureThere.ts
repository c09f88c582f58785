import {Image} from 'react-native';

/** Whether a picture can be loaded: one that can't would make the poster fail. */
export const isPictureThere = (uri: string) =>
  new Promise<boolean>(resolve =>
    Image.getSize(
      uri,
      width => resolve(width > 0),
      () => resolve(false),
    ),
  );
