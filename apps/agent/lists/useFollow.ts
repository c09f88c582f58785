import {rememberUser} from '@library/core/userReset';
import {failureText, surely} from '@library/shared/http';
import {useRef} from 'react';
import {Toast} from 'vantel';

export type Follow<Row> = {
  /** The noun for a row in messages: "客户". */
  noun: string;
  idKey: keyof Row;
  save: (row: Row, isFollowed: boolean) => Promise<unknown>;
  /** Loads the row as it is now. */
  load: (row: Row) => Promise<Row | undefined>;
  /** Called at the press, whatever comes of it. */
  onPress: (isFollowed: boolean) => void;
  onSaved: () => void;
};

/** Follows a row or ends it, one change at a time for each row. */
export function useFollow<Row extends {top?: boolean}>({
  noun,
  idKey,
  save,
  load,
  onPress,
  onSaved,
}: Follow<Row>) {
  const running = useRef(new Set<unknown>());
  const follow = surely(save, async (row, isFollowed) => {
    const now = await load(row);
    return !!now && !!now.top === isFollowed;
  });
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
