import {API_HOST_PROD_SWITCH, settings} from '@library/common/config';
import {createBackend} from '@library/common/http';

const gateway = API_HOST_PROD_SWITCH ? settings.crmGateway : settings.crmTestGateway;
const lane = API_HOST_PROD_SWITCH ? {} : {'X-QZ-ENV': settings.testLane};

/** The sales CRM's gateway: it takes the real path as a parameter. */
export const SalesCrmRequest = createBackend({
  address: `${gateway}?path=`,
  successCode: 200,
  givesBodyForNothing: true,
  debugConfig: {saveRequest: true, saveResponse: true},
  headers: {'Content-Type': 'application/json', Accept: 'application/json', withCredentials: 'true', ...lane},
});

export const GET_OPPORTUNITY_MODE = '/pipeline/mode/';
export const GET_OPPORTUNITY_MODE_STYLE = '/common/pipeline_mode_style/';

const NEW_SALES = 3;
const CAR_SALES = 4;

const rowsOf = (answer: unknown): {key?: string; value?: number}[] => (Array.isArray(answer) ? answer : []);

/** In which ways the user may create opportunities. */
export async function fetchOpportunityModes(): Promise<{hasNewModes: boolean; hasCarModes: boolean}> {
  try {
    const styles = rowsOf(await SalesCrmRequest.post(GET_OPPORTUNITY_MODE_STYLE));
    const {items} = await SalesCrmRequest.post<{items?: unknown}>(GET_OPPORTUNITY_MODE);
    const values = rowsOf(items).map(({key}) => styles.find(style => style.key === key)?.value);
    return {hasNewModes: values.includes(NEW_SALES), hasCarModes: values.includes(CAR_SALES)};
  } catch {
    return {hasNewModes: true, hasCarModes: false};
  }
}
