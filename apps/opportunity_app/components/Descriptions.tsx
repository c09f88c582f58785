import {type InfoRow, InfoRows} from '@library/shared/ui';
import type {StyleProp, ViewStyle} from 'react-native';

export type DescriptionsProps = {
  /** `false` stands for a row that a condition has left out. */
  rows: readonly (InfoRow | false)[];
  containerStyle?: StyleProp<ViewStyle>;
};

/** The data of a record as rows of label and value. 0 counts as missing, too. */
export const Descriptions = ({rows, containerStyle}: DescriptionsProps) => (
  <InfoRows
    labelWidth={94}
    // This leaves 8 free between label and value.
    labelStyle={{width: 86}}
    missing="-"
    rows={rows.filter(row => row !== false).map(row => ({...row, value: row.value || '-'}))}
    style={containerStyle}
  />
);
