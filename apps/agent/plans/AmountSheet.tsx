import type {Id} from '@library/core/id';
import {useOpenSheet} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {isNumeric, plainText} from '@library/shared/format';
import {BackendFailure, call, failureText, listOf, surely, tellFailure} from '@library/shared/http';
import {useDraft} from '@library/shared/pickers';
import {useKeyboard} from '@library/shared/ui';
import {useState} from 'react';
import {Dimensions, Platform, Pressable, StyleSheet} from 'react-native';
import {
  Button,
  fonts,
  FontWeightConfig,
  Icon,
  Modal,
  Text,
  TextInput,
  type Theme,
  Toast,
  useTheme,
  View,
} from 'vantel';
import {planApis, type PlanRecord, type PlanResult} from '../api/plans';
import {bidFault, budgetFault, readAmount} from './limits';
import {isDone} from './results';

export type AmountKind = 'budget' | 'bid';

type Editor = {
  title: string;
  noun: string;
  event: string;
  fault: (amount: number, plan: PlanRecord) => string;
  save: (adId: Id, amount: number) => Promise<unknown>;
};

const editors: Readonly<Record<AmountKind, Editor>> = {
  budget: {
    title: '设置预算（元）',
    noun: '计划预算',
    event: '修改预算',
    fault: budgetFault,
    save: (adId, budget) => call(planApis.adUpdateBudget, {budget, adId: [adId]}),
  },
  bid: {
    title: '设置出价（元）',
    noun: '计划出价',
    event: '修改出价',
    fault: bidFault,
    save: (adId, bid) => call(planApis.adUpdateBid, {bid, adId: [adId]}),
  },
};

export type AmountSheetProps = {
  kind: AmountKind;
  /** The plan with today's figures, as today's cost limits its budget. */
  plan: PlanRecord;
  onClose: () => void;
  /** Called at the press, with the name of the event. */
  onSave: (event: string) => void;
  onSaved: (amount: number) => void;
  /** Loads the plan as it is now. */
  load: () => Promise<PlanRecord | undefined>;
};

/** The height of the navigation bar at the bottom, which tall Android phones have. */
function barHeight() {
  const {width, height} = Dimensions.get('window');
  return Platform.OS === 'android' && height / width >= 16 / 9 ? 24 : 0;
}

const exactHeight = {offsetOf: () => 0};

/** Changes a plan's budget or bid. */
export function AmountSheet({kind, plan, onClose, onSave, onSaved, load}: AmountSheetProps) {
  const {title, noun, event, fault: faultOf, save} = editors[kind];
  const looks = useTheme(sheetLooks);
  const [paddingBottom] = useState(barHeight);
  const {keyboardHeight} = useKeyboard(exactHeight);
  useOpenSheet(true, onClose);
  const present = isNumeric(plan[kind]) ? plainText(Number(plan[kind])) : '';
  const [{text, fault}, setField] = useDraft({text: present, fault: ''}, true);
  const change = (next: string) => setField({text: next, fault: faultOf(readAmount(next), plan)});

  const send = surely(
    async (amount: number) => {
      const [result = {}] = listOf<PlanResult>(await save(plan.adId, amount));
      if (!isDone(result)) throw new BackendFailure('refused', result.msg || '未收到修改结果');
    },
    async amount => {
      const now = (await load())?.[kind];
      return isNumeric(now) && Number(now) === amount;
    },
  );
  const [submit, isSaving] = useOneAtATime(async () => {
    // The field was empty and stays empty: `change` tells that this is no amount.
    if (text === '') return change(text);
    const amount = readAmount(text);
    onSave(event);
    try {
      await send(amount);
    } catch (error) {
      return tellFailure(error, undefined, `${noun}修改失败(${failureText(error)})`);
    }
    Toast.success({content: `${noun}修改成功`, duration: 1});
    onSaved(amount);
    onClose();
  });

  return (
    <Modal
      visible
      maskOpacity={0}
      animationType="slide-bottom"
      style={[looks.sheet, {bottom: keyboardHeight, paddingBottom}]}
      onMaskPress={onClose}
    >
      <View style={looks.head}>
        <Text style={looks.title}>{title}</Text>
        <Pressable accessibilityRole="button" accessibilityLabel="关闭" hitSlop={15} onPress={onClose}>
          <Icon name="close" size={16} color={looks.close.color} />
        </Pressable>
      </View>
      <TextInput
        autoFocus
        accessibilityLabel={title}
        // Text typed during the save would be lost.
        editable={!isSaving}
        keyboardType="decimal-pad"
        value={text}
        style={looks.field}
        onChange={change}
      />
      {fault !== '' && <Text style={looks.fault}>{fault}</Text>}
      <Button
        title="确认设置"
        loading={isSaving}
        disabled={fault !== ''}
        style={looks.button}
        onPress={() => void submit()}
      />
    </Modal>
  );
}

const sheetLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    sheet: {
      position: 'absolute',
      width: '100%',
      paddingHorizontal: theme.padding_lg,
      borderTopLeftRadius: theme.border_radius_xxl,
      borderTopRightRadius: theme.border_radius_xxl,
      backgroundColor: theme.color_bg_white,
      boxShadow: '0 -4px 24px rgba(0, 0, 0, 0.12)',
    },
    head: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 52},
    title: {
      ...fonts.h3,
      ...FontWeightConfig.fontWeightbold,
      color: theme.color_text_title,
    },
    field: {
      height: 44,
      paddingHorizontal: theme.padding_md,
      borderRadius: theme.border_radius_md,
      backgroundColor: theme.color_bg_base,
      fontSize: 16,
    },
    fault: {marginTop: theme.padding_xs, ...fonts.h7, color: theme.color_brand_danger},
    button: {marginVertical: theme.padding_lg},
  }),
  close: {color: theme.color_text_placeholder},
});
