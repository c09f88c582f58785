import {useOneAtATime} from '@library/shared/data';
import {failureText} from '@library/shared/http';
import {Toast} from 'vantel';

export type Follow<Row> = {
  /** What is followed: "客户". */
  noun: string;
  save: (row: Row, isFollowed: boolean) => Promise<unknown>;
  /** At the press, however it ends. */
  onPress: (isFollowed: boolean) => void;
  onSaved: () => void;
};

/** Follows a row, or no longer. */
export function useFollow<Row extends {top?: boolean}>({noun, save, onPress, onSaved}: Follow<Row>) {
  return useOneAtATime(async (row: Row) => {
    const isFollowed = !row.top;
    const action = isFollowed ? `关注${noun}` : `取消关注${noun}`;
    onPress(isFollowed);
    try {
      await save(row, isFollowed);
    } catch (error) {
      Toast.error(`${action}失败：${failureText(error)}`);
      return;
    }
    Toast.success({content: `${action}成功`, duration: 1});
    onSaved();
  });
}
