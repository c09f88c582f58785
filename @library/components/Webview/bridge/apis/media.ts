import {AudioRecorder, ImagePicker, type PickedImage} from '@library/common/nativeServices';
import {lastSegment} from '@platform/files';
import {Toast} from 'vantel';
import {ApiCode, ApiError, invalidParams} from '../codes';
import {isSafePath} from '../safePath';
import type {BridgeApiTable} from '../types';
import {fetchAudio, formImage, postMultipart, uploadImage, type UploadConfig} from '../uploads';

type Failure = {code?: unknown; message?: string};
type Reason = readonly [code: number, message: string];
type Reasons = ReadonlyMap<unknown, Reason>;

const cameraReasons: Reasons = new Map([
  ['E_PERMISSION_MISSING', [ApiCode.NO_PERMISSION, 'missing camera permission']],
  ['E_PICKER_CANCELLED', [ApiCode.IMAGE_PICKER_CANCELLED, 'User cancelled']],
]);

const noAlbum: Reason = [ApiCode.NO_PERMISSION, 'missing album permission'];
const albumReasons: Reasons = new Map<unknown, Reason>([
  ['E_PERMISSION_MISSING', noAlbum],
  ['E_NO_LIBRARY_PERMISSION', noAlbum],
  ['E_NO_CAMERA_PERMISSION', noAlbum],
  ['E_PICKER_CANCELLED', [ApiCode.IMAGE_PICKER_CANCELLED, 'User cancelled image selection']],
]);

const recorderReasons: Reasons = new Map([
  ['E_PERMISSION_MISSING', [ApiCode.NO_PERMISSION, 'missing microphone permission']],
]);

/** Turns a failure of the phone into the code and text that web pages know. */
async function explain<Result>(work: Promise<Result>, reasons: Reasons, otherwise = ''): Promise<Result> {
  try {
    return await work;
  } catch (error) {
    const {code, message} = error as Failure;
    throw new ApiError(...(reasons.get(code) ?? [ApiCode.FAILED, message || otherwise]));
  }
}

/** Checks the address of the upload before the user chooses any files. */
function checkTarget(config: UploadConfig | undefined) {
  if (!URL.canParse(config?.url ?? '')) throw invalidParams();
}

type Picked = PickedImage | PickedImage[];

type Target = {config: UploadConfig | undefined; maxSize?: number; document: AbortSignal};

async function answerWith(picked: Picked, {config, maxSize, document}: Target) {
  if (!config) return Array.isArray(picked) ? picked.map(formImage) : formImage(picked);
  document.throwIfAborted();
  const notice = Toast.loading({content: '上传中...', duration: 0});
  // An upload may take long, so its toast disappears when the user leaves the page.
  document.addEventListener('abort', () => Toast.remove(notice));
  return uploadImage(config, picked, maxSize, notice);
}

const photo = {mediaType: 'photo', includeBase64: false} as const;

/** Functions for pictures, recordings and their upload to the page's own addresses. */
export const mediaApis: BridgeApiTable = {
  async openCamera(params, document) {
    if (params?.uploadConfig) checkTarget(params.uploadConfig);
    const picked = await explain(ImagePicker.openCamera({...photo, ...params}), cameraReasons);
    return answerWith(picked, {config: params?.uploadConfig, document});
  },
  async openAlbum(params, document) {
    if (params?.uploadConfig) checkTarget(params.uploadConfig);
    const picked: Picked = await explain(ImagePicker.openPicker({...photo, ...params}), albumReasons);
    return answerWith(picked, {config: params?.uploadConfig, maxSize: params?.maxSize, document});
  },

  startAudioRecord: async options => ({
    filePath: await explain(AudioRecorder.start(options), recorderReasons, 'start record audio failed'),
  }),
  async stopAudioRecord(params) {
    const recording = await explain(AudioRecorder.stop(), new Map(), 'stop record audio failed');
    if (!params?.uploadConfig) return recording;
    return {...recording, uploadResponse: await fetchAudio(params.uploadConfig, recording)};
  },

  uploadFile(params) {
    const {path, type, mime, uploadConfig} = params ?? {};
    if (!isSafePath(path)) throw new ApiError(ApiCode.FILE_UPLOAD_INVALID_PATH, 'invalid path');
    checkTarget(uploadConfig);
    const part = {path, name: lastSegment(path), type: mime || `${type || '*'}/*`};
    return postMultipart(uploadConfig, part, ApiCode.FILE_UPLOAD_FAILED);
  },
};
