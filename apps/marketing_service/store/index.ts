import {storeFactory} from '@library/core/store';
import {cardIntroductionSaga} from './cardIntroduction';

/** The pages keep their own state: the store only carries requests. */
export const store = storeFactory({}, [cardIntroductionSaga]);
