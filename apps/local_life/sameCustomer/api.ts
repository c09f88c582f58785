import {BackendFailure, call, failureText, type PickedFile, tellFailure} from '@library/shared/http';
import {salesGet, salesPost} from '@library/shared/localLife';
import {Toast} from 'vantel';

type Claim = {promotion_name: string} | {promotion_link: string} | {registered_trademark: string};

const repetition = salesPost<Claim>('/opportunity/repetition/check/');
const domain = salesGet<{promotion_link: string}, string>('/opportunity/link_to_domain/');

/** What the pictures prove. */
export const FILE_TYPE = {TRADEMARK: 1, ENTRUSTMENT: 2} as const;
export type FileType = (typeof FILE_TYPE)[keyof typeof FILE_TYPE];

export const storePicture = salesPost<{file: PickedFile; file_type: FileType}, {brume_id?: string}>(
  '/file/upload/to_crm/',
);

/** Somebody has protected something like it: the user is told, and may go on. */
const ALIKE = -2;

const UNANSWERED = '网络异常，请重试';

/** Tells the user why a back end refuses something, and hands the text on. */
export function tellRefusal(error: unknown): string {
  tellFailure(error, UNANSWERED);
  return failureText(error, UNANSWERED);
}

/** Why something can't be protected for a merchant, if so. */
export async function checkRepetition(claim: Claim): Promise<string | undefined> {
  try {
    await call(repetition, claim);
    return undefined;
  } catch (error) {
    const code = error instanceof BackendFailure ? error.code : undefined;
    // Of a failure on the way the back end has said nothing.
    if (code === undefined) return tellRefusal({message: UNANSWERED});
    if (code !== ALIKE) return tellRefusal(error);
    Toast.show(failureText(error, UNANSWERED));
    return undefined;
  }
}

export const getDomainByLink = (promotion_link: string) => call(domain, {promotion_link});
