import {EmployeeChip} from '@library/shared/people';
import {BottomSheet} from '@library/shared/ui';
import {ScrollView, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {DAILY_READ_STATUS} from '../list/model';
import type {DailyReportRecord} from '../model/types';

type ReceiverDrawerProps = {
  visible: boolean;
  receiverList: NonNullable<DailyReportRecord['receiverList']>;
  /** To be closed. */
  onMarkPress: () => void;
};

const receiverConfig = [
  {key: DAILY_READ_STATUS.UNREAD, title: '未读'},
  {key: DAILY_READ_STATUS.READ, title: '已读'},
] as const;

/** To whom a report was sent, and who has read it. */
export function ReceiverDrawer({visible, receiverList, onMarkPress}: ReceiverDrawerProps) {
  const looks = useTheme(drawerLooks);
  const groups = receiverConfig
    .map(({key, title}) => ({title, people: receiverList.filter(({readStatus}) => readStatus === key)}))
    .filter(({people}) => people.length > 0);
  return (
    <BottomSheet
      visible={visible}
      title={`收件人（${receiverList.length}）`}
      height={400}
      onClose={onMarkPress}
    >
      <ScrollView contentContainerStyle={looks.content}>
        {groups.map(({title, people}) => (
          <View key={title} style={looks.group}>
            <Text style={looks.title}>{`${title}（${people.length}）`}</Text>
            <View style={looks.people}>
              {people.map(({employeeId, employeeName}) => (
                <EmployeeChip
                  key={employeeId}
                  employeeId={employeeId}
                  name={employeeName}
                  style={looks.chip}
                />
              ))}
            </View>
          </View>
        ))}
      </ScrollView>
    </BottomSheet>
  );
}

const drawerLooks = (theme: Theme) =>
  StyleSheet.create({
    content: {gap: theme.padding_lg, padding: theme.padding_lg},
    group: {gap: theme.padding_sm},
    title: {
      color: theme.color_text_title,
      fontSize: theme.font_size_h5,
      lineHeight: theme.line_height_h5,
      fontWeight: theme.font_weight_medium,
    },
    people: {flexDirection: 'row', flexWrap: 'wrap', gap: theme.padding_sm},
    chip: {
      maxWidth: '100%',
      paddingHorizontal: theme.padding_sm,
      paddingVertical: theme.padding_xxs,
      borderRadius: 14,
      backgroundColor: theme.color_ground,
    },
  });
