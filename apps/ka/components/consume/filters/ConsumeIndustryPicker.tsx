import type {Id} from '@library/core/id';
import {DeptSheet} from '@library/shared/org';
import {useContext} from 'react';
import {DimensionAnalysisContext} from '../scope';

type ConsumeIndustryPickerProps = {
  visible: boolean;
  onClose: () => void;
  value: readonly Id[];
  onChange: (path: readonly Id[]) => void;
};

/** Chooses an industry of either level. */
export const ConsumeIndustryPicker = ({onChange, ...sheet}: ConsumeIndustryPickerProps) => (
  <DeptSheet
    {...sheet}
    title="请选择"
    tree={useContext(DimensionAnalysisContext).industryTree}
    allowsEmpty
    onConfirm={path => onChange(path.map(({value}) => value))}
  />
);
