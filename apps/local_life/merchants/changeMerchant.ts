import {type AnswerBody, tellFailure, writtenText} from '@library/shared/http';
import {Toast} from 'vantel';

/** Shows the back end's answer to a change of a merchant, and returns whether it was done. */
export async function changeMerchant(change: Promise<AnswerBody | undefined>): Promise<boolean> {
  try {
    Toast.show(writtenText(await change, ['msg']) ?? '操作成功');
    return true;
  } catch (failure) {
    tellFailure(failure);
    return false;
  }
}
