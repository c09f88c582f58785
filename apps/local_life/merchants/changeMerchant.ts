import {type AnswerBody, tellFailure, writtenText} from '@library/shared/http';
import {Toast} from 'vantel';

/**
 * Shows the back end's answer to a change of a merchant, and returns whether it was done. A form gives its `told`.
 */
export async function changeMerchant(
  change: Promise<AnswerBody | undefined>,
  told = (text: string) => text,
): Promise<boolean> {
  try {
    Toast.show(told(writtenText(await change, ['msg']) ?? '操作成功'));
    return true;
  } catch (failure) {
    tellFailure(failure, undefined, told);
    return false;
  }
}
