import {ViewShot} from '@library/common/nativeServices';
import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {Image, type ImageProps, StyleSheet, type View as ViewRef} from 'react-native';
import {Portal, View} from 'vantel';
import {createHolds, type Hold, type Holds} from './holds';

export type CaptureOptions = {
  /** In points; by default the width of the window. */
  width?: number;
  format?: 'png' | 'jpg';
  quality?: number;
  /** Milliseconds to wait between the load of the last picture and the capture. */
  wait?: number;
};

type Job = CaptureOptions & {
  id: number;
  content: ReactNode;
  end: (file: string | undefined) => void;
  fail: (error: unknown) => void;
};

const CurrentHolds = createContext<Holds | undefined>(undefined);
let ids = 0;

const LONGEST_CAPTURE = 15_000;

/**
 * Draws posters out of sight and makes picture files of them:
 *
 *     const {take, stage} = useCapture();
 *     const file = await take(<CasePoster detail={detail} />, {width: 400});
 *
 * The page has to draw `stage`. If it closes before the capture, `file` is `undefined`.
 */
export function useCapture() {
  const [jobs, setJobs] = useState<readonly Job[]>([]);
  const take = useCallback(
    (content: ReactNode, options: CaptureOptions = {}) =>
      new Promise<string | undefined>((end, fail) => {
        const job = {...options, id: (ids += 1), content, end, fail};
        setJobs(others => [...others, job]);
      }),
    [],
  );
  const remove = useCallback((job: Job) => setJobs(all => all.filter(other => other !== job)), []);
  return {take, stage: jobs.map(job => <Stage key={job.id} job={job} onEnd={remove} />)};
}

const pause = (time: number) => new Promise(resolve => setTimeout(resolve, time));

async function capture(view: {current: ViewRef | null}, holds: Holds, job: Job) {
  const {format, quality, wait = 0} = job;
  await holds.ended();
  if (wait > 0) await pause(wait);
  return ViewShot.captureRef(view, {format, quality});
}

function Stage({job, onEnd}: {job: Job; onEnd: (job: Job) => void}) {
  const view = useRef<ViewRef>(null);
  const [holds] = useState(createHolds);
  useEffect(() => {
    const {end, fail} = job;
    const timer = setTimeout(() => holds.fail(new Error('The picture took too long')), LONGEST_CAPTURE);
    let isWanted = true;
    const taken = capture(view, holds, job).then(file => {
      if (isWanted) return file;
      // The page is closed, and the file may show things that are private.
      void ViewShot.releaseCapture(file);
      return undefined;
    });
    void Promise.race([taken, holds.failure])
      .then(end, fail)
      .finally(() => {
        isWanted = false;
        clearTimeout(timer);
        onEnd(job);
      });
    return () => {
      isWanted = false;
      clearTimeout(timer);
      end(undefined);
    };
  }, [job, holds, onEnd]);
  return (
    <Portal>
      <View style={styles.place} aria-hidden>
        <View ref={view} style={[styles.content, {width: job.width ?? '100%'}]}>
          <CurrentHolds value={holds}>{job.content}</CurrentHolds>
        </View>
      </View>
    </Portal>
  );
}

/**
 * Delays the capture of a poster until `done` or `fail` is called. In a component that isn't captured it does nothing.
 */
export function useCaptureHold(isWaiting = true): Hold {
  const holds = useContext(CurrentHolds);
  const hold = useRef<Hold>(undefined);
  useLayoutEffect(() => {
    if (!holds || !isWaiting) return;
    const own = holds.hold();
    hold.current = own;
    return own.done;
  }, [holds, isWaiting]);
  const [stable] = useState<Hold>(() => ({
    done: () => hold.current?.done(),
    fail: error => hold.current?.fail(error),
  }));
  return stable;
}

const addressOf = (source: ImageProps['source']) =>
  typeof source === 'object' && source && 'uri' in source ? source.uri : source;

export type PosterImageProps = ImageProps & {
  /** A poster without this picture is still good. If it can't be loaded, it is left out. */
  isOptional?: boolean;
};

/** A picture in a poster. The capture waits until it is loaded, and fails if it can't be. */
export const PosterImage = (props: PosterImageProps) => (
  <HeldImage key={String(addressOf(props.source))} {...props} />
);

function HeldImage({isOptional = false, onLoad, onError, ...image}: PosterImageProps) {
  const {done, fail} = useCaptureHold(!!addressOf(image.source));
  // `done` is called after the next drawing: a loaded picture isn't on the screen yet.
  const [isLoaded, setLoaded] = useState(false);
  const [isLost, setLost] = useState(false);
  useLayoutEffect(() => {
    if (isLoaded || isLost) done();
  }, [isLoaded, isLost, done]);
  if (isLost) return null;
  return (
    <Image
      {...image}
      onLoad={event => {
        setLoaded(true);
        onLoad?.(event);
      }}
      onError={event => {
        if (isOptional) setLost(true);
        else fail(new Error('A picture of the poster is missing'));
        onError?.(event);
      }}
    />
  );
}

const styles = StyleSheet.create({
  // Out of sight, and neither scrollable nor touchable.
  place: {
    ...StyleSheet.absoluteFillObject,
    overflow: 'hidden',
    pointerEvents: 'none',
    opacity: 0,
    zIndex: -1,
  },
  content: {position: 'absolute', left: 0, top: 0},
});
