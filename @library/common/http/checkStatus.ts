import type {AxiosResponse} from 'axios';
import {hostTexts, statusText as textOf, usualTexts} from './business/texts';
import {BackendFailure} from './failure';

const texts = {...usualTexts, ...hostTexts};

type Answer = Pick<AxiosResponse, 'status' | 'statusText'> & {data?: unknown};

export function statusTextOf({status, statusText}: Answer): string {
  const isCallers = status >= 400 && status < 500;
  return (isCallers && !(status in texts.statuses) && statusText) || textOf(status, texts);
}

export const isGoodStatus = ({status}: Answer) => status >= 200 && status < 400;

/** Gives an answer with a good HTTP status. Fails with a text for the user for any other. */
export async function checkStatus<Checked extends Answer>(answer: Checked | undefined): Promise<Checked> {
  if (answer && isGoodStatus(answer)) return answer;
  if (!answer) throw new BackendFailure('status', '未知错误');
  const {status, statusText, data} = answer;
  throw new BackendFailure('status', statusTextOf(answer), {
    response: {status, statusText, headers: {}, data},
  });
}
