import {type AnswerBody, tellFailure, writtenText} from '@library/shared/http';
import {Toast} from 'vantel';

/** Passes on what the back end says of a change to a merchant, and tells whether it is done. */
export async function changeMerchant(change: Promise<AnswerBody | undefined>): Promise<boolean> {
  try {
    Toast.show(writtenText(await change, ['msg']) ?? '操作成功');
    return true;
  } catch (failure) {
    tellFailure(failure);
    return false;
  }
}
