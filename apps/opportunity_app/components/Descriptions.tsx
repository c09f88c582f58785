import {type InfoRow, InfoRows} from '@library/shared/ui';
import type {StyleProp, ViewStyle} from 'react-native';

export type DescriptionsProps = {
  /** Those that a condition has left out may stand between the others. */
  rows: readonly (InfoRow | false)[];
  containerStyle?: StyleProp<ViewStyle>;
};

/** What is known of a record: labels and values. 0 counts as unknown, too. */
export const Descriptions = ({rows, containerStyle}: DescriptionsProps) => (
  <InfoRows
    labelWidth={94}
    // Eight stay free before the value.
    labelStyle={{width: 86}}
    missing="-"
    rows={rows.filter(row => row !== false).map(row => ({...row, value: row.value || '-'}))}
    style={containerStyle}
  />
);
