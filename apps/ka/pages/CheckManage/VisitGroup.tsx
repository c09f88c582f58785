import {LoadState, type LoadStateProps} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import type {VisitRecord} from '../../visits/model';
import {VisitRecordCard} from '../../visits/VisitRecordCard';

type VisitGroupProps = {
  label: string;
  /** `undefined` if the visits couldn't be loaded. */
  visits: readonly VisitRecord[] | undefined;
  state: LoadStateProps;
  onPress: (visit: VisitRecord) => void;
};

export function VisitGroup({label, visits, state, onPress}: VisitGroupProps) {
  const looks = useTheme(groupLooks);
  if (visits?.length === 0) return null;
  return (
    <View style={looks.group}>
      <View style={looks.header}>
        <View style={looks.bar} />
        <Text style={looks.label}>{label}</Text>
        {visits && <Text style={looks.count}>{visits.length}</Text>}
      </View>
      <LoadState {...state} isSmall>
        {visits?.map(visit => (
          <VisitRecordCard key={visit.id} showActionBtn data={visit} onPress={() => onPress(visit)} />
        ))}
      </LoadState>
    </View>
  );
}

const groupLooks = (theme: Theme) =>
  StyleSheet.create({
    group: {gap: 10, paddingBottom: 10},
    header: {flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingTop: 12},
    bar: {width: 3, height: 14, borderRadius: 2, backgroundColor: theme.color_brand_primary},
    label: {fontSize: theme.font_size_base, color: theme.color_text_title},
    count: {
      paddingHorizontal: 6,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: theme.color_divider_line,
      fontSize: theme.font_size_tip,
      color: theme.color_text_placeholder,
    },
  });
