import {saleCoreCollector} from '../../../events';
import type {ConsumeFilterValue} from '../model';
import type {QuickButton} from './quickFilters';

const usual = {source: '公司列表', func_type: '点击快捷筛选'};

export const {collectQuickSelectFilter, collectFilter} = saleCoreCollector.reporters({
  collectQuickSelectFilter: (quickSelect: readonly QuickButton[]) => ({...usual, quickSelect}),
  collectFilter: (formValue: ConsumeFilterValue) => ({...usual, formValue}),
});
