import type {AnswerBody} from '@library/shared/http';
import type {AnswerTo} from '../../backend';

/** An answer of the sales tools. The total number of rows stands beside `data`, not in it. */
export type Body<Data> = Pick<AnswerBody<Data>, 'data' | 'total' | 'message'>;

/** For data whose type has no name in the app: `(call): BodyFor<typeof API.createTag> => ({…})`. */
export type BodyFor<Asker> = Body<AnswerTo<Asker>>;
