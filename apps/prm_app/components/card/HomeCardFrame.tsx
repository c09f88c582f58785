import {type ReactNode, useEffect, useEffectEvent} from 'react';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {channelEvents} from '../../events';
import {type CardTip, TipDialog} from './TipDialog';

export type HomeCardFrameProps = {
  name: string;
  code: string;
  tips?: readonly CardTip[];
  /** Filters and buttons at the right of the name. */
  extra?: ReactNode;
  children: ReactNode;
};

/** The frame of all cards of the channel. */
export function HomeCardFrame({name, code, tips, extra, children}: HomeCardFrameProps) {
  const looks = useTheme(frameLooks);
  const place = {cardName: name, cardCode: code};
  const reportView = useEffectEvent(() => channelEvents.reportCardPV(place));
  useEffect(() => reportView(), []);
  return (
    <View testID={name} style={looks.card}>
      <View style={looks.head}>
        <Text accessibilityRole="header" style={looks.name}>
          {name}
        </Text>
        {tips && <TipDialog content={tips} onClick={() => channelEvents.reportChartTipsClick(place)} />}
        <View style={looks.extra}>{extra}</View>
      </View>
      {children}
    </View>
  );
}

const frameLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {padding: 12, borderRadius: theme.border_radius_md, backgroundColor: theme.white},
    // On narrow phones what doesn't fit beside the name stands below it.
    head: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      columnGap: 4,
      rowGap: 8,
      minHeight: 24,
      marginBottom: 12,
    },
    name: {fontSize: 15, fontWeight: theme.font_weight_medium, color: theme.color_text_title},
    extra: {
      flexGrow: 1,
      flexShrink: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'flex-end',
      gap: 8,
    },
  });
