import {isUnanswered, type Operation, tellFailure, writtenText} from '@library/shared/http';
import {merchantChanged} from '@library/shared/localLife';
import {Toast} from 'vantel';

/** Changes something about a merchant, and passes on what the back end says of it. Tells whether it is done. */
export async function changeMerchant<Change extends object>(
  operation: Operation<Change, unknown>,
  change: NoInfer<Change>,
): Promise<boolean> {
  try {
    const answer = await operation.backend.send(operation, change);
    merchantChanged();
    Toast.show(writtenText(answer, ['msg']) ?? '操作成功');
    return true;
  } catch (failure) {
    tellFailure(failure);
    if (isUnanswered(failure)) merchantChanged();
    return false;
  }
}
