import type {ReactNode} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, type IconName, Text, type Theme, useTheme, View} from 'vantel';
import {useMark} from '../../store/cases';
import type {AdCase} from '../model';
import {canPlayInJintra} from '../share/shareTargets';
import {JintraHint} from './JintraHint';

export type CaseActions = {
  /** Called when the star is pressed: see `caseStar`. */
  onStar: (one: AdCase) => void;
  /** Without it there is no button for sharing. */
  onShare?: (one: AdCase) => void;
};

type CountProps = {
  icon: IconName;
  label: string;
  count: number;
  isOn?: boolean;
  isWide: boolean;
  size?: number;
  /** Stands above the icon. */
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
  /** Gives each button half of the width, for the lower edge of a page. */
  isWide?: boolean;
  /** Whether the user has already seen the case. Only given for lists with the hint at Jintra. */
  isSeen?: boolean;
};

/** The numbers of favourites and shares of a case, as buttons. */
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
