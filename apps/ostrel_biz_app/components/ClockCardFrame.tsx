import {useInnerNet} from '@library/common/innerNet';
import {InnerNetWrapper, type InnerNetWrapperProps} from '@library/components/InnerNetWrapper';
import {type ReactNode, useEffect, useState} from 'react';
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import {useSelector} from 'react-redux';
import {Text, type Theme, useTheme, View} from 'vantel';
import {type Help, QuestionMark} from '../kit';
import type {BizState} from '../store';
import {PillButton} from './PillButton';

export type ClockCardFrameProps = {
  title: string;
  helpInfo?: Help;
  /** Leads to more; without it there is no button. */
  onDetails?: () => void;
  vpnProps?: Partial<InnerNetWrapperProps>;
  style?: StyleProp<ViewStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
  children: ReactNode;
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
  const looks = useTheme(frameLooks);
  const [hours, minutes] = new Date(useShownTime()).toTimeString().split(':');
  return (
    <View style={looks.row}>
      <Text style={looks.digits}>{hours}</Text>
      <Text style={looks.colon}>{' : '}</Text>
      <Text style={looks.digits}>{minutes}</Text>
    </View>
  );
}

/** A card with figures of this very moment, which only the company's network gives. */
export function ClockCardFrame({
  title,
  helpInfo,
  onDetails,
  vpnProps,
  style,
  onLayout,
  children,
}: ClockCardFrameProps) {
  const looks = useTheme(frameLooks);
  return (
    <View testID={title} style={[looks.card, style]} onLayout={onLayout}>
      <View style={looks.head}>
        <Text style={looks.title}>{title}</Text>
        {helpInfo && <QuestionMark helpInfo={helpInfo} />}
        <Clock />
        {onDetails && (
          <View style={looks.details}>
            <PillButton text="详情" icon="right" onPress={onDetails} />
          </View>
        )}
      </View>
      <InnerNetWrapper type="card" vpnNode="cn" {...vpnProps}>
        {children}
      </InnerNetWrapper>
    </View>
  );
}

const frameLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {padding: 12, borderRadius: theme.border_radius_md, backgroundColor: theme.white},
    head: {flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 24, marginBottom: 8},
    row: {flexDirection: 'row', alignItems: 'center'},
    title: {
      fontSize: theme.font_size_h3,
      fontWeight: theme.font_weight_semibold,
      color: theme.color_text_title,
    },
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
    details: {marginLeft: 'auto'},
  });
