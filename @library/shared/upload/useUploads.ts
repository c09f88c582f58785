import type {PickedImage} from '@library/common/nativeServices';
import {isRefusal} from '@library/core/refusal';
import {tryUntilThere} from '@library/core/tryUntilThere';
import {BackendFailure, hasNoRights, isCancelled} from '@library/shared/http';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {Toast} from 'vantel';

/** A picture in the form that requests take. */
export type ImageFile = {uri: string; type: string; name: string; size: number};
/** An uploaded picture: its address and the fields of the back end's answer. */
export type StoredImage<Stored> = Stored & {uri: string};

type Missing = {
  id: number;
  phase: 'loading' | 'failed';
  uri: string;
  /** What is to be sent. A picture that the back end has refused has none. */
  file?: ImageFile | undefined;
};

export type Tile<Stored> = Missing | {id: number; phase: 'stored'; uri: string; image: StoredImage<Stored>};

type Answer<Stored> = Stored | null | undefined;

/** `signal` ends the request once the user has removed its pictures, or has left the page. */
export type Uploading<Stored> =
  | {
      /**
       * Uploads one picture. If that fails or the answer is empty, the picture stays, marked as failed, until the user
       * removes it, or it arrives after all: unless it was refused, it is sent again by itself.
       */
      upload: (file: ImageFile, signal: AbortSignal) => Promise<Answer<Stored>>;
      uploadPick?: undefined;
    }
  | {
      upload?: undefined;
      /**
       * Uploads all pictures of a pick in one request. They are added before the others; those that fail are removed.
       */
      uploadPick: (files: readonly ImageFile[], signal: AbortSignal) => Promise<readonly Answer<Stored>[]>;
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
  /** The pictures at first. Later changes of `value` have no effect. */
  value?: readonly StoredImage<Stored>[] | undefined;
  /** Gets all uploaded pictures after each change. */
  onChange?: (images: StoredImage<Stored>[]) => void;
  /** Gets the numbers of running and failed uploads after each change. */
  onUploads?: (uploads: Uploads) => void;
  failedText?: (error: unknown) => string;
};

type Sendable = Missing & {file: ImageFile};

const canArrive = <Stored>(tile: Tile<Stored>): tile is Sendable => tile.phase === 'failed' && !!tile.file;

/** Statuses by which a server says that it can't take this file. */
const UNFIT = [400, 413, 415, 422];
const isRefused = (error: unknown) =>
  isRefusal(error) || (error instanceof BackendFailure && UNFIT.includes(error.status ?? 0));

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
  // The newest state, because several uploads may end before the next drawing.
  const newest = useRef(tiles);
  const change = (next: readonly Tile<Stored>[]) => {
    newest.current = next;
    setTiles(next);
  };

  const [preparing, setPreparing] = useState(0);

  /** The running requests, by the ids of their pictures. Each picture has one at a time. */
  const [requests] = useState(() => new Map<number, AbortController>());

  /** Sends pictures in one request. */
  async function send(pictures: readonly Sendable[], isAskedFor: boolean) {
    const request = new AbortController();
    for (const {id} of pictures) requests.set(id, request);
    const files = pictures.map(({file}) => file);
    let answers: readonly Answer<Stored>[] = [];
    let reason: unknown;
    try {
      answers = uploadPick
        ? await uploadPick(files, request.signal)
        : await Promise.all(files.map(file => upload(file, request.signal)));
    } catch (error) {
      reason = error;
    }
    for (const {id} of pictures) requests.delete(id);
    const ended = new Map(pictures.map(({id}, at) => [id, answers[at]]));
    // A picture that the user has removed meanwhile isn't added again, and its failure isn't reported.
    const isMissed = newest.current.some(({id}) => ended.has(id) && !ended.get(id));
    if (isAskedFor && isMissed && !isCancelled(reason) && !hasNoRights(reason))
      Toast.error(failedText(reason));
    change(
      newest.current.flatMap((tile): Tile<Stored>[] => {
        if (!ended.has(tile.id)) return [tile];
        const {id, uri} = tile;
        const stored = ended.get(id);
        if (stored) return [{id, uri, phase: 'stored', image: {uri, ...stored}}];
        if (uploadPick) return [];
        return [reason && !isRefused(reason) ? {...tile, phase: 'failed'} : {id, uri, phase: 'failed'}];
      }),
    );
  }

  const isLeft = useRef(false);
  async function add(images: readonly PickedImage[]) {
    if (isLeft.current) return;
    const added = images.map(fileOf).map((file): Sendable => ({
      id: nextId(),
      phase: 'loading',
      uri: file.uri,
      file,
    }));
    change(uploadPick ? [...added.toReversed(), ...newest.current] : [...newest.current, ...added]);
    await Promise.all((uploadPick ? [added] : added.map(one => [one])).map(part => send(part, true)));
  }

  function remove(removed: number) {
    change(newest.current.filter(({id}) => id !== removed));
    const request = requests.get(removed);
    requests.delete(removed);
    // Other pictures of its pick may be in the same request.
    if (![...requests.values()].some(other => other === request)) request?.abort();
  }

  /** Sends failed pictures again, except those on their way, and tells whether all have an answer. */
  const sendAgain = useEffectEvent(async () => {
    const failed = newest.current.filter(canArrive).filter(({id}) => !requests.has(id));
    await Promise.all(failed.map(one => send([one], false)));
    return !newest.current.some(canArrive);
  });
  const isMissing = tiles.some(canArrive);
  useEffect(() => (isMissing ? tryUntilThere(() => sendAgain()) : undefined), [isMissing]);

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
      requests.forEach(request => request.abort());
      tell(noUploads);
    };
  }, [requests]);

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
  };
}
