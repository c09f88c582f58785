import {useRequest, useSettled} from '@library/shared/data';
import {call} from '@library/shared/http';
import {EmployeeAvatar} from '@library/shared/people';
import {keepsFocus, Loading, LoadState} from '@library/shared/ui';
import {FlatList, Pressable, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {gatewayApi} from '../../app/api';
import {spliceFirstDept} from '../list/model';
import type {MentionCandidate} from './model';

type MentionPickerProps = {
  keyword: string;
  visible?: boolean;
  onSelect: (employee: MentionCandidate) => void;
  onCancel: () => void;
};

const PAUSE = 120;
const MOST = 50;

async function findPeople(keyword: string) {
  const answer = await call(gatewayApi.getPersonFromVorm, {
    auth_required: false,
    key_word: keyword,
    limit: MOST,
    active_only: true,
    current_department_priority: true,
  });
  if (!answer?.items) throw new Error('No list of people');
  return {count: answer.count ?? 0, people: answer.items};
}

/** Chooses the employee for a mention: among suggestions at first, then among the results of a search. */
export const MentionPicker = ({visible = false, ...picker}: MentionPickerProps) =>
  visible && <Candidates {...picker} />;

function Candidates({keyword, onSelect, onCancel}: Omit<MentionPickerProps, 'visible'>) {
  const looks = useTheme(pickerLooks);
  const word = keyword.trim();
  const still = useSettled(word, PAUSE);
  const settled = still === word ? still : undefined;
  const {isLoading, data, state} = useRequest<{count?: number; people: readonly MentionCandidate[]}>({
    request: () => findPeople(word),
    defaultData: {people: []},
    trigger: [settled],
    skip: settled === undefined,
    keepData: true,
  });
  const title = word !== '' && data.count === 0 ? '没有搜索结果' : '你可能想提及';
  return (
    <View {...keepsFocus} style={looks.picker}>
      <View style={looks.head}>
        <Pressable accessibilityRole="button" hitSlop={12} style={looks.cancel} onPress={onCancel}>
          <Text style={looks.cancelText}>取消</Text>
        </Pressable>
        <Text style={looks.title}>{title}</Text>
      </View>
      <Text style={looks.tip}>被提及的人将有权限查看该日报，请谨慎选择</Text>
      {settled === undefined || isLoading ? (
        <Loading text="正在加载..." style={looks.loading} />
      ) : (
        <LoadState {...state}>
          <FlatList
            style={looks.list}
            data={data.people}
            keyboardShouldPersistTaps="handled"
            keyExtractor={({employee_id}) => String(employee_id)}
            renderItem={({item}) => <Candidate employee={item} onPress={() => onSelect(item)} />}
          />
        </LoadState>
      )}
    </View>
  );
}

function Candidate({employee, onPress}: {employee: MentionCandidate; onPress: () => void}) {
  const looks = useTheme(pickerLooks);
  return (
    <Pressable accessibilityRole="button" style={looks.row} onPress={onPress}>
      <EmployeeAvatar employeeId={employee.employee_id} />
      <View style={looks.names}>
        <Text numberOfLines={1} style={looks.name}>
          {employee.employee_name}
        </Text>
        <Text numberOfLines={1} ellipsizeMode="middle" style={looks.dept}>
          {spliceFirstDept(employee.department_name)}
        </Text>
      </View>
    </Pressable>
  );
}

const pickerLooks = (theme: Theme) =>
  StyleSheet.create({
    picker: {flex: 1},
    head: {height: 48, justifyContent: 'center', alignItems: 'center'},
    cancel: {position: 'absolute', left: theme.padding_md},
    cancelText: {color: theme.color_text_content, fontSize: theme.font_size_h5},
    title: {
      color: theme.color_text_title,
      fontSize: theme.font_size_h4,
      fontWeight: theme.font_weight_medium,
    },
    tip: {
      paddingHorizontal: theme.padding_md,
      paddingBottom: theme.padding_sm,
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_h7,
    },
    loading: {flex: 1},
    list: {flex: 1},
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_sm,
      paddingHorizontal: theme.padding_md,
      paddingVertical: theme.padding_sm,
    },
    names: {flex: 1},
    name: {color: theme.color_text_title, fontSize: theme.font_size_h5, lineHeight: theme.line_height_h5},
    dept: {
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_h7,
      lineHeight: theme.line_height_h7,
    },
  });
