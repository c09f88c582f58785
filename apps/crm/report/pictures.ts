import {call, type Operation, type PickedFile} from '@library/shared/http';
import type {ImageFile} from '@library/shared/upload';
import {uploadApi} from '../api/gateway';

/** Stores a picture. An answer without an id means that the back end hasn't stored it. */
const storeWith =
  <Answer extends {brume_id?: string}>(operation: Operation<{file: PickedFile}, Answer>) =>
  async (file: ImageFile) => {
    const answer = await call(operation, {file}, {quiet: true});
    return answer?.brume_id ? {...answer, brume_id: answer.brume_id, fileName: file.name} : undefined;
  };

export const storeAttachment = storeWith(uploadApi.uploadFile);
export const storeLicense = storeWith(uploadApi.uploadBizLicense);
