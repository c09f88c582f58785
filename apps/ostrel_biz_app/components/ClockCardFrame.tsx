import {PillButton} from '@library/shared/ui';
import {useInnerNet} from '@library/common/innerNet';
import {useEffect, useState} from 'react';
import {StyleSheet, type TextStyle} from 'react-native';
import {useSelector} from 'react-redux';
import {Text, type Theme, useTheme, View} from 'vantel';
import {type Help, QuestionMark} from '../kit';
import type {BizState} from '../store';
import {CardFrame, type CardFrameProps} from './CardFrame';

export type ClockCardFrameProps = Pick<CardFrameProps, 'title' | 'style' | 'children'> & {
  helpInfo?: Help;
  /** Leads to more; without it there is no button. */
  onDetails?: () => void;
};

const MINUTE = 60_000;

/** The time of the last tick, which is that of the figures; where there are none, the time now. */
function useShownTime(): number {
  const tick = useSelector(({DataBoard}: BizState) => DataBoard.refreshTag.consumeBoard);
  const {isInnerNet, isChinaNode} = useInnerNet();
  const hasFigures = isInnerNet && isChinaNode;
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    if (hasFigures) return;
    const read = () => setNow(Date.now());
    read();
    const timer = setInterval(read, MINUTE);
    return () => clearInterval(timer);
  }, [hasFigures]);
  return hasFigures ? tick : now;
}

function Clock() {
  const looks = useTheme(clockLooks);
  const [hours, minutes] = new Date(useShownTime()).toTimeString().split(':');
  return (
    <View style={looks.row}>
      <Text style={looks.digits}>{hours}</Text>
      <Text style={looks.colon}>{' : '}</Text>
      <Text style={looks.digits}>{minutes}</Text>
    </View>
  );
}

/** A card with figures of this very moment. */
export const ClockCardFrame = ({helpInfo, onDetails, ...card}: ClockCardFrameProps) => (
  <CardFrame
    {...card}
    extra={
      <>
        {helpInfo && <QuestionMark helpInfo={helpInfo} />}
        <Clock />
      </>
    }
    right={onDetails && <PillButton text="详情" icon="right" onPress={onDetails} />}
  />
);

const clockLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {flexDirection: 'row', alignItems: 'center'},
    digits: {
      paddingHorizontal: 3,
      borderWidth: 1,
      borderColor: theme.grey_5,
      borderRadius: 3,
      fontFamily: 'monospace',
      fontSize: 12,
      lineHeight: 16,
      fontWeight: 'bold',
    },
    colon: {fontSize: 12, fontWeight: 'bold', whiteSpace: 'pre'} as TextStyle,
  });
