import {copyText} from '@library/common/nativeServices';
import type {Id} from '@library/core/id';
import {usePagedRows} from '@library/shared/data';
import {BottomSheet} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {fonts, Icon, RefreshList, Text, type Theme, useTheme, View} from 'vantel';
import {getCustomerPoiStoreInfo, type PoiStore} from '../api/customers';

/** A button that opens the customer's stores. */
export function PoiStores({localCustomerId, onOpen}: {localCustomerId: Id; onOpen?: () => void}) {
  const looks = useTheme(storeLooks);
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        hitSlop={6}
        style={looks.link}
        onPress={() => {
          setOpen(true);
          onOpen?.();
        }}
      >
        <Text style={looks.linkText}>POI门店</Text>
        <Icon name="right" size={13} color={looks.label.color} />
      </Pressable>
      <BottomSheet
        visible={isOpen}
        title="POI门店信息"
        cancelText="关闭"
        height={window => window * 0.76}
        onClose={() => setOpen(false)}
      >
        <StoreList localCustomerId={localCustomerId} />
      </BottomSheet>
    </>
  );
}

function StoreList({localCustomerId}: {localCustomerId: Id}) {
  const {paging} = usePagedRows<PoiStore>({
    async request({page, limit}) {
      const asked = {localCustomerId, pageNumber: page, pageSize: limit};
      const {poiInfos: items = [], total = 0} = (await getCustomerPoiStoreInfo(asked)) ?? {};
      return {items, total};
    },
    trigger: [localCustomerId],
    limit: 30,
  });
  return (
    <RefreshList
      paging={paging}
      renderItemSeparator={Nothing}
      keyExtractor={({poiId}) => String(poiId)}
      renderItem={store => <PoiStoreInfo data={store} />}
    />
  );
}

const Nothing = () => null;

function PoiStoreInfo({data: {poiName, poiId, address}}: {data: PoiStore}) {
  const looks = useTheme(storeLooks);
  return (
    <View style={looks.store}>
      <Text style={looks.name}>{poiName}</Text>
      <View style={looks.row}>
        <Text style={looks.label}>POI ID</Text>
        <Text style={looks.value}>{poiId}</Text>
        <Pressable
          accessibilityRole="button"
          hitSlop={10}
          onPress={() => void copyText(String(poiId), '复制成功')}
        >
          <Text style={looks.copy}>复制</Text>
        </Pressable>
      </View>
      <View style={looks.row}>
        <Text style={looks.label}>门店地址</Text>
        <Text style={looks.address}>{address}</Text>
      </View>
    </View>
  );
}

const storeLooks = (theme: Theme) => {
  const text = fonts.h6;
  return {
    ...StyleSheet.create({
      link: {
        flexDirection: 'row',
        alignItems: 'center',
        alignSelf: 'flex-start',
        gap: 2,
        paddingHorizontal: 6,
        borderRadius: 10,
        backgroundColor: theme.primary_1,
      },
      linkText: {...text, color: theme.color_text_placeholder},
      store: {
        gap: 6,
        marginHorizontal: 12,
        paddingVertical: 16,
        borderBottomWidth: StyleSheet.hairlineWidth,
        borderColor: theme.color_divider_line,
      },
      name: {fontSize: 15, lineHeight: 22, fontWeight: '500', color: theme.color_text_title},
      row: {flexDirection: 'row', gap: 8},
      value: {...text, color: theme.color_text_title},
      address: {...text, flex: 1, color: theme.color_text_title},
      copy: {...text, color: theme.color_brand_primary},
    }),
    label: {...text, width: 58, color: theme.color_text_content},
  };
};
