import {type SlicesOf, storeFactory} from '@library/core/store';
import {companyReducer} from './company';
import {contextReducer} from './context';
import {dataBoardReducer} from './dataBoard';
import {departmentReducer} from './departments';
import {managementReducer} from './management';

const slices = {
  DepartmentPicker: departmentReducer,
  DataBoard: dataBoardReducer,
  Management: managementReducer,
  CompanySelector: companyReducer,
  CommonContext: contextReducer,
};
export type BizState = SlicesOf<typeof slices>;

/** The one store of the app's pages and of the cards that it lends. */
export const store = storeFactory(slices);
