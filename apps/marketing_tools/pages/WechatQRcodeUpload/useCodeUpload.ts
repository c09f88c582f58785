import {latest} from '@library/core/latest';
import type {ImageFile} from '@library/shared/upload';
import {useEffect, useState} from 'react';
import {cardApi} from '../../api';
import {pickPicture} from '../../card/edit/pickPicture';

/** The id of the stored picture, and its path on the phone if it was picked here. */
export type Code = {fileId: string; path: string};

export type CodeUpload =
  | {phase: 'idle'}
  /** In percent. */
  | {phase: 'running'; file: ImageFile; progress: number}
  | {phase: 'failed'; file: ImageFile};

/** Uploads the picture as soon as it is picked. If it is removed meanwhile, it doesn't come back. */
export function useCodeUpload(start: Code) {
  const [code, setCode] = useState(start);
  const [upload, setUpload] = useState<CodeUpload>({phase: 'idle'});
  const [isPreparing, setPreparing] = useState(false);
  const [uploads] = useState(latest);
  useEffect(() => uploads.cancel, [uploads]);

  async function send(file: ImageFile) {
    const isLatest = uploads.start();
    const show = (next: CodeUpload) => isLatest() && setUpload(next);
    show({phase: 'running', file, progress: 0});
    try {
      const {fileId} = await cardApi.uploadWechatQRcode(
        {file},
        {
          onUploadProgress: ({loaded, total = 0}) =>
            show({phase: 'running', file, progress: total && Math.floor((loaded / total) * 100)}),
        },
      );
      if (!fileId) throw new Error('The picture has no id');
      if (isLatest()) setCode({fileId, path: file.uri});
      show({phase: 'idle'});
    } catch (error) {
      console.log('uploadWechatQRcode error', error);
      show({phase: 'failed', file});
    }
  }

  return {
    code,
    upload,
    /** Also while the phone prepares the picture, or the page could hand over the former one. */
    isRunning: upload.phase === 'running' || isPreparing,
    async pick() {
      const file = await pickPicture('album', false, () => setPreparing(true));
      setPreparing(false);
      if (file) await send(file);
    },
    async retry() {
      if (upload.phase === 'failed') await send(upload.file);
    },
    remove() {
      uploads.cancel();
      setUpload({phase: 'idle'});
      setCode({fileId: '', path: ''});
    },
  };
}
