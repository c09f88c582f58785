import type {PickedImage} from '@library/common/nativeServices';
import {hasNoRights, isCancelled} from '@library/shared/http';
import {useKept, useUnsaved} from '@library/shared/unsaved';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {Toast} from 'vantel';

/** A picture in the form that requests take. */
export type ImageFile = {uri: string; type: string; name: string; size: number};
/** An uploaded picture: its address and the fields of the back end's answer. */
export type StoredImage<Stored> = Stored & {uri: string};

type Missing = {id: number; phase: 'loading' | 'failed'; uri: string; file: ImageFile};
export type Tile<Stored> = Missing | {id: number; phase: 'stored'; uri: string; image: StoredImage<Stored>};

type Answer<Stored> = Stored | null | undefined;

export type Uploading<Stored> =
  | {
      /**
       * Uploads one picture. If that fails or the answer is empty, the picture stays, marked as failed, until the user
       * removes it or sends it again.
       */
      upload: (file: ImageFile) => Promise<Answer<Stored>>;
      uploadPick?: undefined;
    }
  | {
      upload?: undefined;
      /**
       * Uploads all pictures of a pick in one request. They are added before the others; those that fail are removed.
       */
      uploadPick: (files: readonly ImageFile[]) => Promise<readonly Answer<Stored>[]>;
    };

export type Uploads = {
  /** Uploads that are still running, and picks that the phone is preparing. A form should wait for them. */
  readonly running: number;
  /**
   * Failed pictures that are still on the screen. The form should refuse to be sent, or the user would believe that
   * they are.
   */
  readonly failed: number;
};
export const noUploads: Uploads = {running: 0, failed: 0};

export type UploadOptions<Stored> = Uploading<Stored> & {
  /**
   * The name of the pictures in their page. With it, those that aren't uploaded yet outlast the phone's ending the app,
   * as failed ones.
   */
  name?: string;
  /** The pictures at first. Later changes of `value` have no effect. */
  value?: readonly StoredImage<Stored>[] | undefined;
  /** Gets all uploaded pictures after each change. */
  onChange?: (images: StoredImage<Stored>[]) => void;
  /** Gets the numbers of running and failed uploads after each change. */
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

/** Pictures that are uploaded as soon as they are picked. */
export function useUploads<Stored extends object>({
  name,
  value = [],
  onChange,
  onUploads,
  upload,
  uploadPick,
  failedText = noAnswer,
}: UploadOptions<Stored>) {
  const part = name === undefined ? undefined : `pictures ${name}`;
  const unsent = useUnsaved<readonly ImageFile[]>(part);
  const [tiles, setTiles] = useState<readonly Tile<Stored>[]>(() => [
    ...value.map((image): Tile<Stored> => ({id: nextId(), phase: 'stored', uri: image.uri, image})),
    ...(unsent ?? []).map((file): Missing => ({id: nextId(), phase: 'failed', uri: file.uri, file})),
  ]);
  // The newest state, because several uploads may end before the next drawing.
  const newest = useRef(tiles);
  const change = (next: readonly Tile<Stored>[]) => {
    newest.current = next;
    setTiles(next);
  };

  useKept(part, () => {
    const files = newest.current.flatMap(tile => (tile.phase === 'stored' ? [] : tile.file));
    return files.length > 0 ? files : undefined;
  });

  const [preparing, setPreparing] = useState(0);
  const isLeft = useRef(false);

  /** Sends pictures in one request. */
  async function send(pictures: readonly Missing[]) {
    const files = pictures.map(({file}) => file);
    let answers: readonly Answer<Stored>[] = [];
    let reason: unknown;
    try {
      answers = uploadPick ? await uploadPick(files) : await Promise.all(files.map(file => upload(file)));
    } catch (error) {
      reason = error;
    }
    if (isLeft.current) return;
    const ended = new Map(pictures.map(({id}, at) => [id, answers[at]]));
    // A picture that the user has removed meanwhile isn't added again, and its failure isn't reported.
    const isMissed = newest.current.some(({id}) => ended.has(id) && !ended.get(id));
    if (isMissed && !isCancelled(reason) && !hasNoRights(reason)) Toast.error(failedText(reason));
    change(
      newest.current.flatMap((tile): Tile<Stored>[] => {
        if (tile.phase === 'stored' || !ended.has(tile.id)) return [tile];
        const {id, uri} = tile;
        const stored = ended.get(id);
        if (stored) return [{id, uri, phase: 'stored', image: {uri, ...stored}}];
        return uploadPick ? [] : [{...tile, phase: 'failed'}];
      }),
    );
  }

  async function add(images: readonly PickedImage[]) {
    if (isLeft.current) return;
    const added = images
      .map(fileOf)
      .map((file): Missing => ({id: nextId(), phase: 'loading', uri: file.uri, file}));
    change(uploadPick ? [...added.toReversed(), ...newest.current] : [...newest.current, ...added]);
    await Promise.all((uploadPick ? [added] : added.map(one => [one])).map(send));
  }

  const remove = (removed: number) => change(newest.current.filter(({id}) => id !== removed));

  /** For a picture that the phone has removed, or whose format it can't show. It is still sent. */
  const markGone = (gone: number) =>
    change(newest.current.map(tile => (tile.id === gone ? {...tile, uri: ''} : tile)));

  function sendAgain(failed: Missing) {
    const next: Missing = {...failed, phase: 'loading'};
    change(newest.current.map(tile => (tile.id === failed.id ? next : tile)));
    void send([next]);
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

  const running = tiles.filter(({phase}) => phase === 'loading').length + preparing;
  const failed = tiles.filter(({phase}) => phase === 'failed').length;
  const tell = useEffectEvent((uploads: Uploads) => onUploads?.(uploads));
  useEffect(() => {
    tell({running, failed});
  }, [running, failed]);
  useEffect(() => {
    isLeft.current = false;
    return () => {
      isLeft.current = true;
      tell(noUploads);
    };
  }, []);

  return {
    tiles,
    /** Counts running and failed uploads, too. */
    count: () => newest.current.length,
    isPreparing: preparing > 0,
    /** Counts a pick that has no pictures yet, until the result is called. */
    prepare() {
      setPreparing(picks => picks + 1);
      return () => setPreparing(picks => picks - 1);
    },
    add,
    remove,
    sendAgain,
    markGone,
  };
}
