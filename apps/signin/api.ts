import type {Id} from '@library/core/id';
import type {VisitObject} from '@library/core/navigation';
import {call, listOf} from '@library/shared/http';
import {merchantChanged} from '@library/shared/localLife';
import {portalBackend} from '@library/shared/services/portal';
import {visitSigned} from './signs';

export type {VisitObject};

export type ActivityStatus = 'WAIT_SIGN_IN' | 'WAIT_SIGN_OUT' | 'FINISHED' | 'CLOSED';
export type ActivityCounts = Partial<Record<ActivityStatus, number>>;
export type Activity = VisitObject & {
  readonly activityId: Id;
  readonly activityProgressStatus?: ActivityStatus;
  /** The name that counts where the one above is missing. */
  readonly status?: ActivityStatus;
  readonly reservationTime?: string;
  readonly activityProgressTime?: string;
};
/** What the page of a visit shows of signing in or out. */
export type SignFacts = {
  readonly activityProgressTime?: string;
  readonly progressAddress?: string;
  readonly remark?: string;
  /** The ids of photos, as a list or with commas. */
  readonly brumeFileId?: string | readonly string[] | null;
};
export type SignRecord = SignFacts & {readonly extraInfos?: SignFacts | null};
export type ActivityDetail = Activity & {
  readonly signIn?: SignRecord | null;
  readonly signOut?: SignRecord | null;
};

export type EnumOption = {desc: string; code: Id};
type Business = {businessType: string | null};

export const portal = portalBackend({
  title: '签到接口请求',
  noRightsCodes: [-101],
  method: 'GET',
  query: {nulls: 'text'},
});
const get = <Fields extends object, Data>(path: string) => portal.operation<Fields & Business, Data>(path);
const post = <Fields extends object, Data>(path: string, changes?: () => void) =>
  portal.operation<Fields & Business, Data>(path, {method: 'POST', changes});

type SearchFields = {keyword: string; page: number; limit: number; entityType?: number};
const search = post<SearchFields, readonly VisitObject[]>('/activity/biz/adapter/keyword');
const objectAt = post<{locationId: Id}, VisitObject>('/activity/biz/adapter/poi');
const enums = get<object, Readonly<Record<string, readonly EnumOption[]>>>('/common/enum');
const list = post<{status: ActivityStatus; page: number; limit: number}, readonly Activity[]>(
  '/activity/list',
);
const counts = get<object, ActivityCounts>('/activity/list/count');
const detail = get<{activityId: Id}, ActivityDetail>('/activity/detail/all');
type Upload = Business & {file: object; attachmentType: string; fileFormatType: readonly string[]};
/** The id has the name that it has here, or the one that other back ends give it. */
const upload = portal.operation<Upload, {brumeFileId?: string; brume_id?: string}>(
  '/attachment/file_upload/',
  {
    method: 'POST',
    body: 'files',
  },
);

/** Signing moves a visit to another list, and takes it from the merchant's page, which must not offer it again. */
const changes = () => {
  visitSigned();
  merchantChanged();
};
const signs = {
  planned: post<object, unknown>('/activity/sign_in', changes),
  street: post<object, unknown>('/activity/street_sign_in/V2', changes),
  out: post<object, unknown>('/activity/sign_out', changes),
};

/** The operations for one line of business. */
export const signApi = (businessType: string | null) => {
  const own = {businessType};
  return {
    search: async (fields: SearchFields) => listOf<VisitObject>(await call(search, {...own, ...fields})),
    objectAt: (locationId: Id) => call(objectAt, {...own, locationId}),
    enums: () => call(enums, own),
    list: async (status: ActivityStatus, page: number, limit: number) =>
      listOf<Activity>(await call(list, {...own, status, page, limit})),
    counts: () => call(counts, own),
    async detail(activityId: Id) {
      const visit = await call(detail, {...own, activityId});
      return visit && {...visit, activityProgressStatus: visit.activityProgressStatus ?? visit.status};
    },
    async upload(file: object, attachmentType: string) {
      const fields = {...own, file, attachmentType, fileFormatType: ['JPG', 'PNG']};
      const {brume_id, brumeFileId = brume_id} = (await call(upload, fields)) ?? {};
      return brumeFileId ? {brumeFileId} : undefined;
    },
    sign: (how: keyof typeof signs, fields: object) => call(signs[how], {...own, ...fields}),
  };
};

export type SignApi = ReturnType<typeof signApi>;

const picture = portal.operation('/attachment/image/*');
export const pictureAddress = (id: string) => portal.address(picture.path.replace('*', () => id));

/** One record of a visit. Stands ready: the pages ask for all of a visit at once. */
export const queryRecordingDetail = (asked: Business & {activityId: Id}) =>
  call(get<{activityId: Id}, Activity>('/activity/detail'), asked);
