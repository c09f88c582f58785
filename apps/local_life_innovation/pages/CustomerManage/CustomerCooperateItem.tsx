import {usePageNavigation} from '@library/core/navigation';
import {collectOperation} from '@library/shared/localLife';
import {StyleSheet} from 'react-native';
import {fonts, Text, type Theme, Toast, useTheme} from 'vantel';
import type {LocalCustomerItem} from '../../api/customers';
import {CustomerCard} from '../../customers/CustomerCard';
import {PoiStores} from '../../customers/PoiStores';

/** A customer that already works with the company, with a button for reporting activities. */
export function CustomerCooperateItem({data}: {data: LocalCustomerItem}) {
  const looks = useTheme(itemLooks);
  const {navigateNext} = usePageNavigation<'local_life_innovation'>();
  const {localCustomerId, companyName, customerType, uid, saleId, saleName} = data;
  const report = () =>
    navigateNext({
      routeName: 'ActivityReport',
      params: {
        uid,
        customerType,
        localCustomerId,
        companyName,
        success: content => void Toast.info({content, duration: 2000}),
      },
    });
  return (
    <CustomerCard hasBareTags customer={data} button={{text: '活动提报', onPress: report}}>
      <PoiStores
        localCustomerId={localCustomerId}
        onOpen={() => collectOperation({fromPage: '合作客户', type: '查看POI门店'})}
      />
      <Text style={looks.owner}>{`客户归属：${saleId ? `${saleName ?? ''}(${saleId})` : '-'}`}</Text>
    </CustomerCard>
  );
}

const itemLooks = (theme: Theme) =>
  StyleSheet.create({owner: {...fonts.h7, color: theme.color_text_content}});
