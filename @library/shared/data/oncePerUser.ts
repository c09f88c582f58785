import {onUserReset} from '@library/core/userReset';

/** Loads what an app needs of its user: once, whoever asks, and again after a failure. */
export function oncePerUser<Data>(load: () => Promise<Data>): () => Promise<Data> {
  let loading: Promise<Data> | undefined;
  onUserReset(() => (loading = undefined));
  return () => {
    if (loading) return loading;
    const mine = load();
    loading = mine;
    mine.catch(() => {
      if (loading === mine) loading = undefined;
    });
    return mine;
  };
}
