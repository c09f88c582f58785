import {useOneAtATime} from '@library/shared/data';
import {movePoint} from '@library/shared/format';
import {call, tellFailure} from '@library/shared/http';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {Button, Text, type Theme, useTheme, View} from 'vantel';
import {BottomDialog} from '../../../components/BottomDialog';
import {projectApi} from '../../../projects/api';
import {renderMoneySimple} from '../../../projects/model/indexValue';
import {KeyboardSpacer} from './KeyboardSpacer';
import {NumberInput} from './NumberInput';

type ActivityCalculatorModalProps = {visible: boolean; onClose: () => void; projectId: number};

/** The amount is typed in units of ten thousand yuan. */
const inYuan = (wan: string) => movePoint(Number(wan), 4);

/** Calculates what a customer would earn for spending so much a day. */
export function ActivityCalculatorModal({visible, onClose, projectId}: ActivityCalculatorModalProps) {
  const looks = useTheme(sheetLooks);
  const [wan, setWan] = useState('');
  const [answer, setAnswer] = useState<{wan: string; reward: number | undefined}>();
  const [calculate, isCalculating] = useOneAtATime(async () => {
    try {
      const data = await call(projectApi.activityCalculate, {projectId, dailyCost: inYuan(wan)});
      setAnswer({wan, reward: data?.reward});
    } catch (error) {
      tellFailure(error);
    }
  });
  const [isSent, setSent] = useState(false);
  const [send, isSending] = useOneAtATime(async () => {
    try {
      await call(projectApi.sendActivityProgressBoardLink, {projectId});
      setSent(true);
    } catch (error) {
      tellFailure(error);
    }
  });
  // The reward holds only for the amount that was calculated.
  const reward = answer?.wan === wan ? answer.reward : undefined;
  return (
    <BottomDialog
      visible={visible}
      title="活动测算"
      keepContent
      onClose={() => {
        setSent(false);
        onClose();
      }}
    >
      <View style={looks.form}>
        <View style={looks.row}>
          <Text style={looks.label}>预计日均消耗</Text>
          <NumberInput value={wan} placeholder="请输入" style={looks.input} onChange={setWan} />
          <Text style={looks.label}>万元</Text>
        </View>
        <View style={looks.row}>
          <Text style={looks.label}>预计激励</Text>
          <Text style={looks.value}>{renderMoneySimple(reward)}</Text>
        </View>
        <Button
          title="测算"
          disabled={!(Number(wan) > 0) || isCalculating}
          style={looks.button}
          onPress={() => void calculate()}
        />
        <Button
          type="tint"
          title={isSent ? '已发送' : '发送进度看板'}
          disabled={isSending || isSent}
          onPress={() => void send()}
        />
      </View>
      <KeyboardSpacer />
    </BottomDialog>
  );
}

const sheetLooks = (theme: Theme) => {
  const text = {fontSize: theme.font_size_base, lineHeight: theme.line_height_base};
  return StyleSheet.create({
    form: {gap: 12, padding: theme.padding_lg},
    row: {flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 40},
    label: {...text, color: theme.color_text_placeholder},
    input: {...text, flex: 1, textAlign: 'right'},
    value: {...text, flex: 1, color: theme.color_text_title, textAlign: 'right'},
    button: {marginTop: 12},
  });
};
