import {rememberUser} from '@library/core/userReset';
import {failureText, useSurely} from '@library/shared/http';
import {useRef} from 'react';
import {Toast} from 'vantel';

export type Follow<Row> = {
  /** What is followed: "客户". */
  noun: string;
  idKey: keyof Row;
  save: (row: Row, isFollowed: boolean) => Promise<unknown>;
  /** The row as it is now. */
  load: (row: Row) => Promise<Row | undefined>;
  /** At the press, however it ends. */
  onPress: (isFollowed: boolean) => void;
  onSaved: () => void;
};

/** Follows a row, or no longer: each row once at a time. */
export function useFollow<Row extends {top?: boolean}>({
  noun,
  idKey,
  save,
  load,
  onPress,
  onSaved,
}: Follow<Row>) {
  const running = useRef(new Set<unknown>());
  const follow = useSurely(
    save,
    async (row, isFollowed) => {
      const now = await load(row);
      return !!now && !!now.top === isFollowed;
    },
    {replaces: true, said: (row, isFollowed) => [row[idKey], isFollowed]},
  );
  return async (row: Row) => {
    const id = row[idKey];
    if (running.current.has(id)) return;
    running.current.add(id);
    const isFollowed = !row.top;
    const action = isFollowed ? `关注${noun}` : `取消关注${noun}`;
    onPress(isFollowed);
    const isSameUser = rememberUser();
    try {
      await follow(row, isFollowed);
    } catch (error) {
      if (isSameUser()) Toast.error(`${action}失败：${failureText(error)}`);
      return;
    } finally {
      running.current.delete(id);
    }
    if (!isSameUser()) return;
    Toast.success({content: `${action}成功`, duration: 1});
    onSaved();
  };
}
