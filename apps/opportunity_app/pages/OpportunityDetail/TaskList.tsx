import {isMiniProgram} from '@library/common/config';
import {safeBottom} from '@library/common/platformUtils';
import {writeDate} from '@library/shared/dates';
import {Pressable, StyleSheet} from 'react-native';
import {FontWeightConfig, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {Descriptions, ExpandText, TirrelContact} from '../../components';
import {openSalesMiniProgram} from '../../look/messengerLinks';
import type {FollowUpTask, TaskPerson} from '../../opportunity/model';
import {ACTION_BAR} from './ActionBar';
import {CountFlatList} from './CountFlatList';

/** The open tasks of an opportunity, with the people who have them. */
export const TaskList = ({list = []}: {list?: readonly FollowUpTask[]}) => (
  <CountFlatList
    dataList={list}
    keyOf={({oppoTaskPk}) => String(oppoTaskPk)}
    maxCount={4}
    title="跟进任务"
    emptyTitle="无跟进任务"
    renderMoreText={() => `全部${list.length}个跟进任务`}
    renderItem={(task, _index, isLast) => <Task task={task} isLast={isLast} />}
    style={{marginBottom: safeBottom(ACTION_BAR)}}
  />
);

function Task({task, isLast}: {task: FollowUpTask; isLast: boolean}) {
  const looks = useTheme(taskLooks);
  const people = (those?: readonly TaskPerson[] | null) =>
    those?.length ? (
      <View style={looks.people}>
        {those.map(({employeeId, employeeName, email}) => (
          <TirrelContact key={employeeId} employeeInfo={{employeeId, name: employeeName, email}} />
        ))}
      </View>
    ) : (
      '--'
    );
  return (
    <View style={[looks.task, !isLast && looks.divided]}>
      <Pressable
        disabled={!isMiniProgram}
        style={looks.head}
        onPress={() =>
          void openSalesMiniProgram('/pages/TaskDetail/index', {primaryKey: String(task.oppoTaskPk)})
        }
      >
        <Text style={looks.name}>{task.name}</Text>
        {isMiniProgram && <Icon name="right" size={14} color={looks.arrow.color} />}
      </Pressable>
      <Descriptions
        rows={[
          {label: '跟进人', value: people(task.followEmployees)},
          {label: '确认人', value: people(task.confirmEmployees)},
          {label: '任务类型', value: task.recordTypeName},
          {label: '预计完成', value: task.completionTime && writeDate(task.completionTime)},
          {label: '详情', value: task.detail && <ExpandText lines={1} text={task.detail} />},
        ]}
      />
    </View>
  );
}

const taskLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    task: {paddingVertical: theme.padding_md},
    divided: {borderBottomWidth: StyleSheet.hairlineWidth, borderColor: theme.color_divider_line},
    head: {flexDirection: 'row', alignItems: 'center', marginBottom: theme.padding_sm},
    name: {
      flex: 1,
      color: theme.color_text_title,
      fontSize: theme.font_size_subContent,
      lineHeight: theme.line_height_subContent,
      ...FontWeightConfig.fontWeightbold,
    },
    people: {flexDirection: 'row', flexWrap: 'wrap', gap: 8},
  }),
  arrow: {color: theme.color_text_placeholder},
});
