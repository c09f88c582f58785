import type {PickedImage} from '@library/common/nativeServices';
import {hasNoRights, isCancelled} from '@library/shared/http';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {Toast} from 'vantel';

/** A picture as a request takes it. */
export type ImageFile = {uri: string; type: string; name: string; size: number};
/** A picture that the back end has: where to see it, beside what the back end tells of it. */
export type StoredImage<Stored> = Stored & {uri: string};

export type Tile<Stored> =
  | {id: number; phase: 'loading' | 'failed'; uri: string}
  | {id: number; phase: 'stored'; uri: string; image: StoredImage<Stored>};

type Answer<Stored> = Stored | null | undefined;

export type Uploading<Stored> =
  | {
      /** Stores a picture. Without an answer it has failed, and stays, marked, until the user removes it. */
      upload: (file: ImageFile) => Promise<Answer<Stored>>;
      uploadPick?: undefined;
    }
  | {
      upload?: undefined;
      /** Stores all pictures of a pick at once and tells of each. They come first; what has failed leaves no trace. */
      uploadPick: (files: readonly ImageFile[]) => Promise<readonly Answer<Stored>[]>;
    };

export type Uploads = {
  /** Pictures on their way: nothing should be sent without them. */
  readonly running: number;
  /** Failed ones that are still there: the user takes them for sent, unless the form says no. */
  readonly failed: number;
};
export const noUploads: Uploads = {running: 0, failed: 0};

export type UploadOptions<Stored> = Uploading<Stored> & {
  /** What is there at first: later values don't reach the pictures. */
  value?: readonly StoredImage<Stored>[] | undefined;
  /** The stored pictures, whenever they are others. */
  onChange?: (images: StoredImage<Stored>[]) => void;
  /** What isn't stored, whenever that changes. */
  onUploads?: (uploads: Uploads) => void;
  failedText?: (error: unknown) => string;
};

let lastId = 0;
const nextId = () => (lastId += 1);

const fileOf = ({path, mime, filename, size}: PickedImage): ImageFile => ({
  uri: path,
  type: mime,
  name: filename || path.slice(path.lastIndexOf('/') + 1) || 'image.JPG',
  size,
});

const noAnswer = () => '图片上传失败，请重试';

/** Pictures that are stored as soon as they are picked. */
export function useUploads<Stored extends object>({
  value = [],
  onChange,
  onUploads,
  upload,
  uploadPick,
  failedText = noAnswer,
}: UploadOptions<Stored>) {
  const [tiles, setTiles] = useState<readonly Tile<Stored>[]>(() =>
    value.map(image => ({id: nextId(), phase: 'stored', uri: image.uri, image})),
  );
  // Several answers may come before the next drawing.
  const newest = useRef(tiles);
  const change = (next: readonly Tile<Stored>[]) => {
    newest.current = next;
    setTiles(next);
  };

  async function add(images: readonly PickedImage[]) {
    const added = images.map(image => ({id: nextId(), phase: 'loading' as const, uri: image.path}));
    change(uploadPick ? [...added.toReversed(), ...newest.current] : [...newest.current, ...added]);
    const files = images.map(fileOf);
    let answers: readonly Answer<Stored>[] = [];
    let reason: unknown;
    try {
      answers = uploadPick ? await uploadPick(files) : await Promise.all(files.map(upload));
    } catch (error) {
      reason = error;
    }
    const ended = new Map(added.map(({id}, at) => [id, answers[at]]));
    // A tile that the user has removed meanwhile stays away.
    const isMissed = newest.current.some(({id}) => ended.has(id) && !ended.get(id));
    if (isMissed && !isCancelled(reason) && !hasNoRights(reason)) Toast.error(failedText(reason));
    change(
      newest.current.flatMap((tile): Tile<Stored>[] => {
        if (!ended.has(tile.id)) return [tile];
        const stored = ended.get(tile.id);
        if (stored) return [{...tile, phase: 'stored', image: {uri: tile.uri, ...stored}}];
        return uploadPick ? [] : [{id: tile.id, uri: tile.uri, phase: 'failed'}];
      }),
    );
  }

  const stored = tiles.flatMap(tile => (tile.phase === 'stored' ? tile : []));
  const tellChange = useEffectEvent(() => onChange?.(stored.map(({image}) => image)));
  const told = stored.map(({id}) => id).join();
  const lastTold = useRef(told);
  useEffect(() => {
    if (lastTold.current === told) return;
    lastTold.current = told;
    tellChange();
  }, [told]);

  const running = tiles.filter(({phase}) => phase === 'loading').length;
  const failed = tiles.filter(({phase}) => phase === 'failed').length;
  const tell = useEffectEvent((uploads: Uploads) => onUploads?.(uploads));
  useEffect(() => {
    tell({running, failed});
  }, [running, failed]);
  useEffect(() => () => tell(noUploads), []);

  return {
    tiles,
    /** Those there are now, on their way and failed ones too. */
    count: () => newest.current.length,
    add,
    remove: (id: number) => change(newest.current.filter(tile => tile.id !== id)),
  };
}
