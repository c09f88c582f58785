import type {Place} from '@library/common/location';
import {isId, isListOf, isRecordOf, isText, keptForms} from '@library/shared/forms';
import type {StoredImage} from '@library/shared/upload';
import {BusinessLineType, type Material, type MaterialQrContent} from '../../api';
import {lineOf} from '../../checks';

type Sign = {
  /** Missing until the user changes anything: then the form holds the scanned material. */
  materials?: readonly Material[];
  photos: readonly StoredImage<{key: string}>[];
  place?: Place;
};

export const nothingSaid: Sign = {photos: []};

export const materialForms = keptForms<Sign>({
  key: 'MATERIAL_SIGNS',
  isForToday: () => true,
  fits: {
    materials: isListOf(isRecordOf({materialId: isId, materialTypeName: isText})),
    photos: isListOf(isRecordOf({uri: isText, key: isText})),
    // The user may be elsewhere by now.
    place: null,
  },
});

/** The advertising material in a shop may belong to several customers, and is signed in for each by itself. */
export function nameOfOwner(material: MaterialQrContent) {
  const {poiId, customerId, activityId} = material;
  const shop = `shop ${poiId}`;
  const isAd = lineOf(material).type === BusinessLineType.AD;
  return isAd ? `${shop}, customer ${customerId}, activity ${activityId}` : shop;
}
