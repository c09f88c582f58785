import {usePagedRows} from '@library/shared/data';
import {StyleSheet} from 'react-native';
import {colors, LoadingStatus, RefreshList, Text, View} from 'vantel';
import {companyApi, type CompanyCustomerRow, type CustomerKind} from './companyApi';
import {CustomerCard} from './CustomerCard';

/** The height of the page's footer, which covers the end of the list. */
export const FOOTER_HEIGHT = 60;

type CompanyCustomerListProps = {customerType: CustomerKind; companyName: string};

const Gap = () => <View style={{height: 12}} />;

const endOf = (status: LoadingStatus) =>
  status === LoadingStatus.AllLoaded && <Text style={styles.end}>没有更多了</Text>;

/** A company's customers of one kind. */
export function CompanyCustomerList({customerType, companyName}: CompanyCustomerListProps) {
  const {paging} = usePagedRows<CompanyCustomerRow>({
    request: async ({page, limit}) => ({
      items: await companyApi.customers({companyName, category: customerType, page, size: limit}),
    }),
    endsWith: 'shortPage',
    trigger: [companyName, customerType],
    limit: 10,
  });
  return (
    <RefreshList
      paging={paging}
      keyExtractor={({id}) => `${customerType}${id}`}
      renderItem={customer => <CustomerCard {...{customer, customerType, companyName}} />}
      renderItemSeparator={Gap}
      renderFooter={endOf}
      style={styles.list}
      contentStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  list: {backgroundColor: colors.background},
  content: {padding: 12, paddingBottom: FOOTER_HEIGHT},
  end: {marginVertical: 16, fontSize: 12, textAlign: 'center', color: colors.grey_8},
});
