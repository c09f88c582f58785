import {BackendFailure, failureText} from '@library/shared/http';
import {useCallback, useEffect, useLayoutEffect, useRef} from 'react';
import {Toast} from 'vantel';

/** In a link that was made for sharing: the text between its first "?g=" and a second one. */
export const tokenOf = (link?: string | null) => link?.split('?g=')[1] ?? '';

/** What the back end says to who has no rights to share. He has been told elsewhere when the page opens. */
const NO_RIGHTS = '权限校验失败';
const noRights = () => new BackendFailure('refused', '您没有工具包权限，请联系管理员。');

type RequestLink = () => Promise<{shareUrl?: string} | null | undefined>;

/** Fails with a reason for the user where his share link has none. */
export async function fetchShareToken(request: RequestLink) {
  const token = tokenOf((await request())?.shareUrl);
  if (!token) throw new BackendFailure('refused', '分享信息加载失败，请重试');
  return token;
}

/**
 * The token by which a link tells who shared it. It is asked for when the page opens; whoever needs it waits for the
 * running request: `const g = await shareToken()`. That fails with a reason for the user, and the next who needs it
 * asks again. `request` asks for the user's own share link.
 */
export function useShareToken(request: RequestLink) {
  const newest = useRef(request);
  useLayoutEffect(() => {
    newest.current = request;
  });
  const asked = useRef<Promise<string>>(undefined);
  const ask = useCallback(
    () =>
      (asked.current ??= fetchShareToken(newest.current).catch(error => {
        asked.current = undefined;
        throw error;
      })),
    [],
  );

  useEffect(() => {
    let isHere = true;
    ask().catch(error => {
      const text = failureText(error);
      if (isHere && text !== NO_RIGHTS) Toast.show(text);
    });
    return () => void (isHere = false);
  }, [ask]);

  return useCallback(
    () =>
      ask().catch(error => {
        throw failureText(error) === NO_RIGHTS ? noRights() : error;
      }),
    [ask],
  );
}
