import type {ReactNode} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, type IconName, Text, type Theme, useTheme, View} from 'vantel';
import {useMark} from '../../store/cases';
import type {AdCase} from '../model';
import {canPlayInJintra} from '../share/shareTargets';
import {JintraHint} from './JintraHint';

export type CaseActions = {
  /** The star was pressed: see `caseStar`. */
  onStar: (one: AdCase) => void;
  /** Without it there is no way to share. */
  onShare?: (one: AdCase) => void;
};

type CountProps = {
  icon: IconName;
  label: string;
  count: number;
  isOn?: boolean;
  isWide: boolean;
  size?: number;
  /** Over the icon. */
  hint?: ReactNode;
  onPress: () => void;
};

function Count({icon, label, count, isOn = false, isWide, size = 16, hint, onPress}: CountProps) {
  const looks = useTheme(footerLooks);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${label} ${count}`}
      hitSlop={8}
      style={[looks.count, isWide && looks.half]}
      onPress={onPress}
    >
      <Icon name={icon} size={size} color={isOn ? looks.on.color : looks.text.color} />
      {hint}
      <Text style={looks.text}>{count}</Text>
    </Pressable>
  );
}

export type CaseItemFooterProps = CaseActions & {
  one: AdCase;
  /** Each takes half of the width: along the lower edge of a page. */
  isWide?: boolean;
  /** Of a list that hints at Jintra: whether the user has had the case before him. */
  isSeen?: boolean;
};

/** How many have kept and shared a case, and the way to do so. */
export function CaseItemFooter({one, onStar, onShare, isWide = false, isSeen}: CaseItemFooterProps) {
  const looks = useTheme(footerLooks);
  const {remark, remarkCount, shareCount} = useMark(one);
  return (
    <View style={[looks.footer, isWide && looks.wide]}>
      <Count
        icon={remark ? 'collect-filled' : 'collect'}
        label={remark ? '取消收藏' : '收藏'}
        count={remarkCount}
        isOn={remark}
        isWide={isWide}
        size={isWide ? 20 : undefined}
        onPress={() => onStar(one)}
      />
      {onShare && (
        <Count
          icon="share"
          label="分享"
          count={shareCount}
          isWide={isWide}
          hint={isSeen !== undefined && canPlayInJintra(one) && <JintraHint isSeen={isSeen} />}
          onPress={() => onShare(one)}
        />
      )}
    </View>
  );
}

const footerLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    footer: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'flex-end',
      gap: 20,
      height: 48,
      paddingHorizontal: 16,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderColor: theme.color_divider_line,
    },
    wide: {height: 52},
    count: {flexDirection: 'row', alignItems: 'center', gap: 4},
    half: {flex: 1, justifyContent: 'center'},
    text: {fontSize: 14, lineHeight: 20, fontWeight: '600', color: theme.color_text_content},
  }),
  on: {color: theme.primary_5},
});
