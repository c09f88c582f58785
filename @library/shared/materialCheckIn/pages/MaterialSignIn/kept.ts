import type {Place} from '@library/common/location';
import {isId, isListOf, isRecordOf, isText, keptForms} from '@library/shared/forms';
import type {StoredImage} from '@library/shared/upload';
import type {Material, MaterialOwner} from '../../api';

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

export const nameOfOwner = ({poiId, customerId, activityId}: MaterialOwner) =>
  poiId ? `shop ${poiId}` : `customer ${customerId}, activity ${activityId}`;
