import type {ImageURISource} from 'react-native';
import {emptyPicture, noAuthPicture, offlinePicture} from '../theme/pictures';

const blues = {EEEBFF: 'EBF4FF', CEC5FE: 'C6E1FF', AEA0FD: '7EBAFF', F3F2FA: 'F4F4F5'};

/** The same drawing in blue. */
const inBlue = ({uri = ''}: ImageURISource): ImageURISource => ({
  uri: uri.replace(
    new RegExp(`%23(${Object.keys(blues).join('|')})`, 'g'),
    (_, color: keyof typeof blues) => `%23${blues[color]}`,
  ),
});

export const fennixPictures = {
  placeholder_empty_img: inBlue(emptyPicture),
  placeholder_noAuth_img: inBlue(noAuthPicture),
  placeholder_offline_img: inBlue(offlinePicture),
};
