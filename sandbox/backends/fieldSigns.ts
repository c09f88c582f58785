import {type Answer, type Backend, type Call, portalEnvelope, Refusal, strict} from '../backend';
import {cutPage, isAmong} from '../cut';
import {
  activitiesIn,
  type Activity,
  merchantObjects,
  type Sign,
  type VisitObject,
  visitObjects,
} from '../world/activities';
import {writeTime} from '../world/dates';
import {places} from '../world/places';

const location = (more: object) => ({
  key: 'location',
  component: 'Location',
  label: '当前位置',
  isRequired: true,
  requiredFields: ['address'],
  errorMsg: '请选择当前位置',
  ...more,
});
const customer = {
  key: 'entity_id',
  component: 'VisitCustomer',
  label: '拜访对象',
  isRequired: true,
  requiredFields: ['entityId'],
  errorMsg: '请选择拜访对象',
};
const photos = {
  key: 'photos',
  component: 'ComponyPhotos',
  isRequired: true,
  requiredFields: ['brumeFileId'],
  errorMsg: '请上传客户公司照片',
};
const remark = {key: 'remark', component: 'Remark', label: '备注'};
const neededRemark = {...remark, isRequired: true, requiredFields: ['remark'], errorMsg: '请填写备注'};
const purpose = {
  key: 'visitPurpose',
  component: 'Select',
  label: '拜访目的',
  isExtraInfos: true,
  isRequired: true,
  requiredFields: ['visitPurpose'],
  errorMsg: '请选择拜访目的',
};

/** The fields for signing in and out, by line of business. */
export const signPages = {
  SMB: {
    SignIn: {fieldsSetting: [location({isOpenAutoLocation: true}), customer, photos, remark]},
    SignOut: {fieldsSetting: [location({isOpenAutoLocation: true}), customer, neededRemark]},
  },
  BD: {
    SignIn: {fieldsSetting: [location({isOpenAutoLocation: false}), customer, purpose, photos, remark]},
    SignOut: {fieldsSetting: [location({isOpenAutoLocation: false}), customer, remark]},
  },
};

const lines = {businessType: Object.keys(signPages)};

const search = {...lines, keyword: 'any', page: 'any', limit: 'any', entityType: [1, 2]} as const;
const found = strict(search, ({body}) => {
  const {keyword = '', page, limit, entityType, businessType} = body ?? {};
  const all: readonly VisitObject[] = businessType === 'BD' ? visitObjects : merchantObjects;
  const fitting = all.filter(
    one =>
      `${one.entityName}${one.entityAddress}`.includes(keyword) && isAmong(entityType ?? '', one.entityType),
  );
  return cutPage(fitting, page, limit);
});

const mine = ({world, person}: Call) => activitiesIn(world).list.filter(({owner}) => owner === person.id);

function activityOf(call: Call, id: unknown): Activity {
  const activity = activitiesIn(call.world).list.find(one => String(one.activityId) === String(id));
  if (!activity) throw new Refusal(404, '拜访不存在');
  if (activity.owner !== call.person.id) throw new Refusal(403, '无权限操作');
  return activity;
}

const rowOf = ({signIn, signOut, owner: _owner, ...activity}: Activity) => ({
  ...activity,
  activityProgressTime: (signOut ?? signIn)?.activityProgressTime,
});

const timeOf = ({activityProgressTime, reservationTime}: ReturnType<typeof rowOf>) =>
  activityProgressTime || reservationTime;

/** Checks the fields that the sign-in and sign-out pages may send. */
const signed = (answer: Answer) =>
  strict(
    {
      ...lines,
      address: 'any',
      autoLongitude: 'any',
      autoLatitude: 'any',
      longitude: 'any',
      latitude: 'any',
      entityId: 'any',
      entityType: [1, 2, 3],
      activityId: 'any',
      activityProgressId: 'any',
      remark: 'any',
      extraInfos: 'any',
    },
    answer,
  );

const signOf = ({body, world}: Call): Sign => ({
  activityProgressTime: writeTime(world.now()),
  progressAddress: body.address ?? '',
  remark: body.remark ?? '',
  extraInfos: body.extraInfos ?? {},
});

const signIn = signed(call => {
  const {body, world, person} = call;
  if (!body?.entityId) throw new Refusal(400, '缺少拜访对象');
  if (body.activityId) {
    const activity = activityOf(call, body.activityId);
    if (activity.status !== 'WAIT_SIGN_IN') throw new Refusal(409, '已签到');
    Object.assign(activity, {status: 'WAIT_SIGN_OUT', signIn: signOf(call)});
    return {activityId: activity.activityId, activityProgressId: activity.activityProgressId};
  }
  const {list} = activitiesIn(world);
  const object = [...visitObjects, ...merchantObjects].find(one => one.entityIdStr === String(body.entityId));
  const activityId = Math.max(...list.map(one => one.activityId)) + 1;
  const activity: Activity = {
    activityId,
    activityProgressId: activityId + 10_000,
    owner: person.id,
    businessType: body.businessType,
    status: 'WAIT_SIGN_OUT',
    entityIdStr: String(body.entityId),
    entityType: body.entityType,
    entityName: object?.entityName ?? '陌拜客户',
    entityAddress: object?.entityAddress ?? '',
    reservationTime: '',
    signIn: signOf(call),
  };
  list.unshift(activity);
  return {activityId, activityProgressId: activity.activityProgressId};
});

/** The texts on photos of earlier visits. */
const photoNames: Readonly<Record<string, string>> = {front: '门头', inside: '店内'};

const picture = (name: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 120"><rect width="120" height="120" fill="#AEA0FD"/><text x="60" y="66" font-size="18" text-anchor="middle" fill="#fff">${name.slice(0, 8)}</text></svg>`;

/** Visits that begin and end with a signature at the customer's. These routes belong to the portal. */
export const fieldSigns: Backend = {
  name: 'fieldSigns',
  roots: ['/prod/portal/app_portal/backend', '/test/portal/app_portal/backend'],
  needs: 'session',
  logsBodies: true,
  ...portalEnvelope,
  routes: {
    'GET /common/enum': () => ({
      visitPurpose: [
        {code: '1', desc: '首次拜访'},
        {code: '2', desc: '方案沟通'},
      ],
    }),
    'POST /activity/biz/adapter/keyword': strict(
      {businessType: 'any', keyword: 'any', page: 'any', limit: [5, 30], entityType: [1, 2]},
      found,
    ),
    // Some of the places that the map knows are customers.
    'POST /activity/biz/adapter/poi': ({body}) => {
      const place = places.find(({locationId}) => locationId === String(body?.locationId));
      return visitObjects.find(({entityName}) => entityName === place?.name) ?? null;
    },
    'POST /attachment/file_upload/': ({body, world}) => {
      if (!(body?.file instanceof File)) throw new Refusal(400, '缺少文件');
      const files = world.keep('sign pictures', () => new Map<string, File>());
      const brumeFileId = `photo${files.size + 1}`;
      files.set(brumeFileId, body.file);
      return {brumeFileId};
    },
    // Picture views send the session but sign nothing.
    'GET /attachment/image/*': {
      needs: 'nothing',
      answer({path, headers, world}) {
        if (!world.personOf(headers['app-portal-user-session'] ?? '')) return new Response('', {status: 401});
        const id = path.slice(path.lastIndexOf('/') + 1);
        const file = world.keep('sign pictures', () => new Map<string, File>()).get(id);
        return file
          ? new Response(file, {headers: {'Content-Type': file.type}})
          : new Response(picture(photoNames[id] ?? id), {headers: {'Content-Type': 'image/svg+xml'}});
      },
    },
    'POST /activity/sign_in': signIn,
    'POST /activity/street_sign_in/V2': signIn,
    'POST /activity/sign_out': signed(call => {
      const activity = activityOf(call, call.body?.activityId);
      Object.assign(activity, {status: 'FINISHED', signOut: signOf(call)});
      return {activityId: activity.activityId, activityProgressId: activity.activityProgressId};
    }),
    'POST /activity/list': call => {
      const {status, page, limit} = call.body ?? {};
      const rows = mine(call)
        .filter(one => one.status === status)
        .map(rowOf);
      // Planned visits begin with the next one, all others with the latest.
      const sorted =
        status === 'WAIT_SIGN_IN'
          ? rows.toSorted((one, other) => one.reservationTime.localeCompare(other.reservationTime))
          : rows.toSorted((one, other) => timeOf(other).localeCompare(timeOf(one)));
      return cutPage(sorted, page, limit);
    },
    'GET /activity/list/count': call =>
      Object.fromEntries(
        (['WAIT_SIGN_IN', 'WAIT_SIGN_OUT', 'FINISHED', 'CLOSED'] as const).map(status => [
          status,
          mine(call).filter(one => one.status === status).length,
        ]),
      ),
    'GET /activity/detail/all': call => {
      const activity = activityOf(call, call.query['activityId']);
      const {signIn: begun, signOut: ended} = activity;
      return {...rowOf(activity), signIn: begun, signOut: ended};
    },
    // The caller's open visit to a customer, or the state "WAIT_SIGN_IN" if there is none.
    'GET /activity/entity/detail': call => {
      const {entityId} = call.query;
      const activity = mine(call).find(one => one.entityIdStr === entityId && one.status === 'WAIT_SIGN_OUT');
      return {
        activityProgressStatus: activity?.status ?? 'WAIT_SIGN_IN',
        activityId: activity?.activityId ?? null,
        activityProgressId: activity?.activityProgressId ?? null,
      };
    },
  },
};
