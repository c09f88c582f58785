import {API_HOST_PPE_SWITCH, API_HOST_PROD_SWITCH, settings} from '@library/common/config';
import {createBackend} from '@library/common/http';

const isTest = !API_HOST_PROD_SWITCH && !API_HOST_PPE_SWITCH;

/** Leads a request to the servers of a branch that is being tested. */
export const ppeHeader = {'x-use-ppe': '1', 'x-qz-env': settings.preReleaseLane};
const devHeader = {'x-use-quenby': '1', 'X-QZ-ENV': settings.testLane};

const laneHeaders = () => {
  if (isTest) return devHeader;
  return API_HOST_PPE_SWITCH ? ppeHeader : {};
};

const salesGateway = isTest
  ? `${settings.salesTestHost}/tamsk_crm/api`
  : `${settings.salesHost}/apps/tamsk/request.ajax`;
const businessHost = isTest ? settings.businessTestHost : settings.salesHost;

const backend = (address: string, successCode: number) =>
  createBackend({address, successCode, headers: laneHeaders(), givesBody: true});

/** The gateway takes the operation's path as a parameter. */
export const tamsk = backend(`${salesGateway}?path=`, 200);
export const bizAnalysis = backend(`${businessHost}/apps/business_analysis/backend`, 200);
export const selfService = backend(`${businessHost}/apps/operation_platform/backend/business_analysis`, 200);
export const incentiveTool = backend(`${businessHost}/apps/incentivetool/backend`, 0);
export const planning = backend(`${businessHost}/apps/planning/backend`, 0);

/** The learning materials. */
export const materials = createBackend({
  address: isTest ? settings.materialTestHost : settings.materialHost,
  successCode: 1,
  headers: isTest ? {'x-use-quenby': '1'} : laneHeaders(),
  givesBody: true,
});
