import {isRecord} from '@library/core/isRecord';
import {isListOf, isRecordOf, isText, keptForms} from '@library/shared/forms';
import type {StoredImage} from '@library/shared/upload';
import type {VisitObject} from '../../api';
import type {SignState} from './values';

export type StoredPhoto = StoredImage<{brumeFileId: string}>;

/** The user's input, which is kept. The position comes from the phone each time. */
export type Said = Omit<SignState, 'position' | 'photos'> & {
  photos: readonly StoredPhoto[];
  /** The shop at the chosen place. */
  owner?: VisitObject | undefined;
};

export const signForms = keptForms<Said>({
  key: 'VISIT_SIGNS',
  isForToday: name => name.startsWith('SignIn'),
  fits: {
    // The user may be elsewhere by now.
    place: null,
    owner: null,
    object: isRecord,
    remark: isText,
    photos: isListOf(isRecordOf({uri: isText, brumeFileId: isText})),
    choices: isRecord,
  },
});
