import {Highlight, InfoRows} from '@library/shared/ui';
import {Pressable, StyleSheet} from 'react-native';
import {type Theme, useTheme} from 'vantel';
import type {SignedShop} from '../api';

type ShopRowProps = {shop: SignedShop; keyword?: string; onPress: () => void};

/** A shop in which there is material. */
export function ShopRow({shop, keyword = '', onPress}: ShopRowProps) {
  const looks = useTheme(rowLooks);
  const {poiName, companyName, lastSignTime, signCount} = shop;
  return (
    <Pressable accessibilityRole="button" style={looks.row} onPress={onPress}>
      <Highlight text={poiName} word={keyword} match="first" numberOfLines={1} style={looks.name} />
      <InfoRows
        labelWidth={100}
        gap={4}
        lines={1}
        selectable={false}
        rows={[
          {label: '公司名称:', value: companyName},
          {label: '最近入店时间:', value: lastSignTime},
          {label: '入店次数:', value: signCount},
        ]}
      />
    </Pressable>
  );
}

const rowLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {
      gap: theme.padding_sm,
      marginHorizontal: theme.padding_md,
      padding: theme.padding_lg,
      borderRadius: 8,
      backgroundColor: theme.color_bg_white,
    },
    name: {
      fontWeight: '500',
      fontSize: theme.font_size_subTitle,
      lineHeight: theme.line_height_subTitle,
      color: theme.color_text_title,
    },
  });
