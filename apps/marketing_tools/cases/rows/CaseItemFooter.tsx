import {Pressable, StyleSheet} from 'react-native';
import {Icon, type IconName, Text, type Theme, useTheme, View} from 'vantel';
import {useMark} from '../../store/cases';
import type {AdCase} from '../model';

export type CaseActions = {
  /** The star was pressed: see `caseStar`. */
  onStar: (one: AdCase) => void;
  /** Without it there is no way to share. */
  onShare?: (one: AdCase) => void;
};

type CountProps = {icon: IconName; label: string; count: number; isOn?: boolean; onPress: () => void};

function Count({icon, label, count, isOn = false, onPress}: CountProps) {
  const looks = useTheme(footerLooks);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${label} ${count}`}
      hitSlop={8}
      style={looks.count}
      onPress={onPress}
    >
      <Icon name={icon} size={16} color={isOn ? looks.on.color : looks.text.color} />
      <Text style={looks.text}>{count}</Text>
    </Pressable>
  );
}

/** How many have kept and shared a case, and the way to do so. */
export function CaseItemFooter({one, onStar, onShare}: CaseActions & {one: AdCase}) {
  const looks = useTheme(footerLooks);
  const {remark, remarkCount} = useMark(one);
  return (
    <View style={looks.footer}>
      <Count
        icon={remark ? 'collect-filled' : 'collect'}
        label={remark ? '取消收藏' : '收藏'}
        count={remarkCount}
        isOn={remark}
        onPress={() => onStar(one)}
      />
      {onShare && (
        <Count icon="share" label="分享" count={one.shareCount ?? 0} onPress={() => onShare(one)} />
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
    count: {flexDirection: 'row', alignItems: 'center', gap: 4},
    text: {fontSize: 14, lineHeight: 20, fontWeight: '600', color: theme.color_text_content},
  }),
  on: {color: theme.color_brand_primary},
});
