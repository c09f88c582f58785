import {failureText} from '@library/shared/http';
import {useCallback, useEffect, useLayoutEffect, useRef} from 'react';
import {Toast} from 'vantel';

/** In a link that was made for sharing: the text between its first "?g=" and a second one. */
export const tokenOf = (link?: string | null) => link?.split('?g=')[1] ?? '';

/** Who has no rights to share has been told elsewhere. */
const NO_RIGHTS = '权限校验失败';

export type ShareTokenOptions = {
  /** Asks for the user's own share link. */
  request: () => Promise<{shareUrl?: string} | null | undefined>;
  /** There is an answer, and no token in it. */
  onMissing?: () => void;
};

/**
 * The token by which a link tells who shared it. It is asked for when the page opens; whoever needs it waits for the
 * running request: `const g = await shareToken()`. After a failure it is empty, and the next who needs it asks again.
 */
export function useShareToken(options: ShareTokenOptions) {
  const newest = useRef(options);
  const asked = useRef<Promise<string>>(undefined);
  const isHere = useRef(false);
  useLayoutEffect(() => {
    newest.current = options;
  });

  const ask = useCallback(async () => {
    const {request, onMissing} = newest.current;
    try {
      const token = tokenOf((await request())?.shareUrl);
      if (token) return token;
      if (isHere.current) onMissing?.();
    } catch (error) {
      const text = failureText(error);
      if (isHere.current && text !== NO_RIGHTS) Toast.show(text);
    }
    asked.current = undefined;
    return '';
  }, []);
  const askOnce = useCallback(() => (asked.current ??= ask()), [ask]);

  useEffect(() => {
    isHere.current = true;
    void askOnce();
    return () => void (isHere.current = false);
  }, [askOnce]);
  return askOnce;
}
