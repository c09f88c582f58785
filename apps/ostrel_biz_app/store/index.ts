import {storeFactory} from '@library/core/store';
import {type CompanySelection, companyReducer} from './company';
import {type BusinessContext, contextReducer} from './context';
import {type DataBoardState, dataBoardReducer} from './dataBoard';
import {type DepartmentPickerState, departmentReducer} from './departments';
import {type ManagementState, managementReducer} from './management';

export type BizState = {
  readonly DepartmentPicker: DepartmentPickerState;
  readonly DataBoard: DataBoardState;
  readonly Management: ManagementState;
  readonly CompanySelector: CompanySelection;
  readonly CommonContext: BusinessContext;
};

/** The one store of the app's pages and of the cards that it lends. */
export const store = storeFactory({
  DepartmentPicker: departmentReducer,
  DataBoard: dataBoardReducer,
  Management: managementReducer,
  CompanySelector: companyReducer,
  CommonContext: contextReducer,
});

export const getState = () => store.getState() as unknown as BizState;
