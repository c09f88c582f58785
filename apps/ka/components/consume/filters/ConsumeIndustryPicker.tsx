import type {Id} from '@library/core/id';
import {useOpenSheet} from '@library/core/navigation';
import {useContext} from 'react';
import {CascaderSliding} from 'vantel';
import {DimensionAnalysisContext} from '../scope';

type ConsumeIndustryPickerProps = {
  visible: boolean;
  onClose: () => void;
  value: readonly Id[];
  onChange: (path: readonly Id[]) => void;
};

export function ConsumeIndustryPicker({visible, onClose, value, onChange}: ConsumeIndustryPickerProps) {
  const {industryTree} = useContext(DimensionAnalysisContext);
  useOpenSheet(visible, onClose);
  return (
    <CascaderSliding
      visible={visible}
      data={industryTree}
      value={value}
      onCancel={onClose}
      onMaskPress={onClose}
      onConfirm={path => {
        onChange(path as Id[]);
        onClose();
      }}
    />
  );
}
