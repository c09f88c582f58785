import {useOneAtATime, useRequest} from '@library/shared/data';
import {call} from '@library/shared/http';
import {type InfoRow, InfoRows, LoadState} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {BottomDialog} from '../../../../components/BottomDialog';
import {projectApi, type SprintProcess} from '../../../../projects/api';
import {projectDetailEvents} from '../../../../projects/events';
import {renderMoneySimple} from '../../../../projects/model/indexValue';
import {sliceUnit} from '../../../../text/money';
import {cellText} from './cells';

type Account = {advId: number | string; advName: string; projectId: number; projectName: string};

/** Shows an account's progress towards its rewards. */
export function SprintProcessButton(account: Account) {
  const looks = useTheme(sprintLooks);
  const [isOpen, setOpen] = useState(false);
  const open = () => {
    projectDetailEvents.collectSprintProcessCk(account);
    setOpen(true);
  };
  return (
    <>
      <Text accessibilityRole="button" style={looks.button} onPress={open}>
        冲刺进度
      </Text>
      <BottomDialog visible={isOpen} title="冲刺进度" onClose={() => setOpen(false)}>
        <SprintProcessPanel {...account} />
      </BottomDialog>
    </>
  );
}

function SprintProcessPanel({advId, advName, projectId, projectName}: Account) {
  const looks = useTheme(sprintLooks);
  const {data, reload, state} = useRequest<SprintProcess>({
    request: () => call(projectApi.getActivitySprintProcess, {projectId, advId}),
    defaultData: {},
    trigger: [projectId, advId],
  });
  const [refresh, isRefreshing] = useOneAtATime(reload);
  const rows: InfoRow[] = [
    {label: '账户ID', value: String(advId)},
    {label: '所属活动', value: projectName},
  ];
  const [cost, unit] = sliceUnit(renderMoneySimple(data.cost));
  return (
    <ScrollView contentContainerStyle={looks.panel}>
      <View style={[looks.card, looks.account]}>
        <View style={looks.head}>
          <Text style={looks.name} numberOfLines={2}>
            {advName}
          </Text>
          <Pressable accessibilityRole="button" style={looks.refresh} onPress={() => void refresh()}>
            <Icon name="refresh" size={14} color={looks.link.color} />
            <Text style={looks.link}>刷新</Text>
          </Pressable>
        </View>
        <InfoRows rows={rows} labelWidth={68} />
      </View>
      <LoadState {...state} isLoading={state.isLoading || isRefreshing}>
        <View style={looks.figures}>
          <View style={[looks.card, looks.cost]}>
            <Text style={looks.label}>活动消耗</Text>
            <Text style={looks.figure}>
              {cost}
              <Text style={looks.label}>{unit}</Text>
            </Text>
          </View>
          <View style={[looks.card, looks.tasks]}>
            <Text style={looks.label}>已完成任务</Text>
            <Text style={looks.figure}>
              {data.taskDone ?? 0}
              <Text style={looks.label}>{` / ${data.taskTotal ?? 0} 个`}</Text>
            </Text>
          </View>
        </View>
        <View>
          {(data.stages ?? []).map(({name, target, finish}) => (
            <View key={name} style={looks.stage}>
              <View style={[looks.dot, finish && looks.finished]} />
              <Text style={looks.stageName}>{name}</Text>
              <Text style={looks.target}>{renderMoneySimple(target)}</Text>
            </View>
          ))}
        </View>
      </LoadState>
    </ScrollView>
  );
}

const sprintLooks = (theme: Theme) => {
  const line = {flexDirection: 'row', alignItems: 'center', gap: 8} as const;
  const small = {fontSize: theme.font_size_h7, lineHeight: theme.line_height_h7};
  return StyleSheet.create({
    button: {...cellText, color: theme.color_brand_primary},
    link: {...small, color: theme.color_brand_primary},
    panel: {gap: 12, padding: 16},
    head: {...line, justifyContent: 'space-between'},
    name: {
      flexShrink: 1,
      color: theme.color_text_title,
      fontSize: theme.font_size_h3,
      lineHeight: theme.line_height_h3,
      fontWeight: theme.font_weight_medium,
    },
    refresh: {...line, gap: 4},
    figures: {flexDirection: 'row', gap: 8},
    card: {padding: 12, borderRadius: theme.border_radius_md, backgroundColor: theme.color_bg_base},
    account: {gap: 8},
    cost: {width: '40%'},
    tasks: {flex: 1},
    label: {...small, color: theme.color_text_placeholder, fontWeight: '400'},
    figure: {
      color: theme.color_text_title,
      fontSize: theme.font_size_h1,
      lineHeight: theme.line_height_h1,
      fontWeight: theme.font_weight_medium,
    },
    stage: {
      ...line,
      height: 42,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: theme.color_divider_line,
    },
    dot: {width: 6, height: 6, borderRadius: 3, backgroundColor: theme.grey_6},
    finished: {backgroundColor: theme.success_6},
    stageName: {...small, flex: 1, color: theme.color_text_title},
    target: {...small, color: theme.color_text_title, textAlign: 'right'},
  });
};
