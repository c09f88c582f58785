import {useCallback} from 'react';
import {StyleSheet} from 'react-native';
import {colors, LoadingStatus, RefreshList, Text, View} from 'vantel';
import {companyApi, type CustomerKind} from './companyApi';
import {CustomerCard} from './CustomerCard';

/** Of the page's footer, which covers the list's end. */
export const FOOTER_HEIGHT = 60;

type CompanyCustomerListProps = {customerType: CustomerKind; companyName: string};

const Gap = () => <View style={{height: 12}} />;

const endOf = (status: LoadingStatus) =>
  status === LoadingStatus.AllLoaded && <Text style={styles.end}>没有更多了</Text>;

/** A company's customers of one kind. */
export function CompanyCustomerList({customerType, companyName}: CompanyCustomerListProps) {
  const fetchPage = useCallback(
    ({page}: {page: number}) => companyApi.customers({companyName, category: customerType, page}),
    [companyName, customerType],
  );
  return (
    <RefreshList
      onFetch={fetchPage}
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
