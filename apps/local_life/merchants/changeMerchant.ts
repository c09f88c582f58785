import {callForBody, type Operation, tellFailure, writtenText} from '@library/shared/http';
import {Toast} from 'vantel';

/** Changes something about a merchant, and passes on what the back end says of it. Tells whether it is done. */
export async function changeMerchant<Change extends object>(
  operation: Operation<Change, unknown>,
  change: NoInfer<Change>,
): Promise<boolean> {
  try {
    const answer = await callForBody<object, unknown>(operation, change);
    Toast.show(writtenText(answer, ['msg']) ?? '操作成功');
    return true;
  } catch (failure) {
    tellFailure(failure);
    return false;
  }
}
