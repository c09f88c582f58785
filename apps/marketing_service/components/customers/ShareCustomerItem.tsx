import {copyText} from '@library/common/nativeServices';
import {Highlight} from '@library/shared/ui';
import {Pressable, StyleSheet} from 'react-native';
import {fonts, Icon, Tag, type TagProps, Text, type Theme, Toast, useTheme, View} from 'vantel';
import type {ShareCustomer} from '../../api';

const statusColors: Readonly<Record<string, TagProps['color']>> = {
  已作废: 'grey',
  未提交审批: 'red',
  审批中: 'orange',
  审批通过: 'green',
  已冻结: 'red',
};

const copyId = (id: ShareCustomer['id'] | undefined) => {
  if (id === undefined || id === null || id === '') return void Toast.error('客户ID不存在');
  return void copyText(String(id), '已复制客户ID', '复制失败请重试');
};

export type ShareCustomerItemProps = {
  customer: ShareCustomer;
  selected?: boolean;
  keyword?: string;
  onPress: (customer: ShareCustomer) => void;
};

/** A customer for whom something can be shared. A tap on his number copies it. */
export function ShareCustomerItem({customer, selected = false, keyword, onPress}: ShareCustomerItemProps) {
  const looks = useTheme(itemLooks);
  const {id, customerName, status, subName} = customer;
  const isSought = !!keyword && String(id) === keyword;
  return (
    <Pressable style={looks.card} onPress={() => onPress(customer)}>
      <View style={looks.head}>
        <Highlight text={customerName ?? ''} word={keyword} style={looks.name} />
        {!!status && (
          <Tag size="md" color={statusColors[status] ?? 'grey'}>
            {status}
          </Tag>
        )}
      </View>
      <View style={looks.row}>
        <Text style={looks.label}>客户ID：</Text>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`复制客户ID${id ?? ''}`}
          hitSlop={8}
          style={looks.id}
          onPress={() => copyId(id)}
        >
          <Text style={[looks.value, isSought && looks.sought]}>{id}</Text>
          <Icon name="copy" size={12} color={looks.icon.color} />
        </Pressable>
      </View>
      <View style={looks.row}>
        <Text style={looks.label}>品牌事业部：</Text>
        <Text style={[looks.value, looks.division]}>{subName}</Text>
      </View>
      {selected && <Text style={looks.badge}>已选择</Text>}
    </Pressable>
  );
}

const itemLooks = (theme: Theme) => {
  const text = {fontSize: 12, lineHeight: 20};
  return {
    ...StyleSheet.create({
      card: {
        gap: 4,
        marginHorizontal: 12,
        marginBottom: 10,
        padding: 12,
        borderRadius: 10,
        overflow: 'hidden',
        backgroundColor: theme.color_bg_white,
      },
      head: {flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 2},
      name: {
        flexShrink: 1,
        ...fonts.h4,
        fontWeight: theme.font_weight_medium,
        color: theme.color_text_title,
      },
      row: {flexDirection: 'row', alignItems: 'flex-start'},
      label: {...text, width: 75, color: theme.color_text_placeholder},
      id: {flexDirection: 'row', alignItems: 'center', gap: 4},
      value: {...text, color: theme.color_text_title},
      sought: {color: theme.color_brand_primary},
      division: {flex: 1},
      badge: {
        position: 'absolute',
        right: 0,
        bottom: 0,
        paddingHorizontal: 8,
        borderTopLeftRadius: 10,
        fontSize: 11,
        lineHeight: 20,
        color: theme.color_text_white,
        backgroundColor: theme.color_brand_primary,
      },
    }),
    icon: {color: theme.color_text_placeholder},
  };
};
