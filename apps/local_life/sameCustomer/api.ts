import {BackendFailure, call, failureText, type PickedFile, tellFailure} from '@library/shared/http';
import {salesGet, salesPost} from '@library/shared/localLife';
import {Toast} from 'vantel';

type Claim = {promotion_name: string} | {promotion_link: string} | {registered_trademark: string};

const repetition = salesPost<Claim>('/opportunity/repetition/check/');
const domain = salesGet<{promotion_link: string}, string>('/opportunity/link_to_domain/');

/** The purposes of uploaded pictures: a trademark, or a letter that allows advertising for another company. */
export const FILE_TYPE = {TRADEMARK: 1, ENTRUSTMENT: 2} as const;
export type FileType = (typeof FILE_TYPE)[keyof typeof FILE_TYPE];

export const storePicture = salesPost<{file: PickedFile; file_type: FileType}, {brume_id?: string}>(
  '/file/upload/to_crm/',
);

/** The refusal for something similar to another merchant's protected name. It is only a warning. */
const ALIKE = -2;

const UNANSWERED = '网络异常，请重试';

/** Shows the reason of a refusal, and returns it. */
export function tellRefusal(error: unknown): string {
  tellFailure(error, UNANSWERED);
  return failureText(error, UNANSWERED);
}

/** The reason why a name, link or trademark can't be protected for a merchant, if there is one. */
export async function checkRepetition(claim: Claim): Promise<string | undefined> {
  try {
    await call(repetition, claim);
    return undefined;
  } catch (error) {
    const code = error instanceof BackendFailure ? error.code : undefined;
    // Without a code there was no answer.
    if (code === undefined && 'registered_trademark' in claim) return tellRefusal({message: UNANSWERED});
    if (code !== ALIKE) return tellRefusal(error);
    Toast.show(failureText(error, UNANSWERED));
    return undefined;
  }
}

export const getDomainByLink = (promotion_link: string) => call(domain, {promotion_link});
