import {type SlicesOf, storeFactory} from '@library/core/store';
import {companyReducer} from './company';
import {contextReducer} from './context';
import {dataBoardReducer} from './dataBoard';
import {departmentReducer} from './departments';
import {managementReducer} from './management';
import {customizeListReducer} from './rankingColumns';
import {dataListPageReducer} from './rankingSearch';

const slices = {
  DepartmentPicker: departmentReducer,
  DataBoard: dataBoardReducer,
  Management: managementReducer,
  CompanySelector: companyReducer,
  CommonContext: contextReducer,
  CustomizeList: customizeListReducer,
  DataListPage: dataListPageReducer,
};
export type BizState = SlicesOf<typeof slices>;

/** The one store of the app's pages and of the cards that it lends. */
export const store = storeFactory(slices);
