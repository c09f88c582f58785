import {Container} from '@library/components';
import type {Id} from '@library/core/id';
import {usePagedRows} from '@library/shared/data';
import {tellFailure} from '@library/shared/http';
import {useMerchantChanges} from '@library/shared/localLife';
import type {ComponentType, ReactElement} from 'react';
import {StyleSheet} from 'react-native';
import {colors} from 'vantel';
import {RefreshList} from '../LocalLifeKit';

type Place = {isFirst: boolean; isLast: boolean};

type Props<Row> = {
  title: string;
  merchant: Id;
  load: (merchant: Id, page: {page: number; limit: number}) => Promise<readonly Row[]>;
  limit: number;
  failedText: string;
  renderRow: (row: Row, place: Place) => ReactElement;
  Separator?: ComponentType;
};

/** A page with all records of one kind about a merchant. */
export function RecordsPage<Row extends {readonly id?: Id}>({
  title,
  merchant,
  load,
  limit,
  failedText,
  renderRow,
  Separator = Nothing,
}: Props<Row>) {
  const {paging} = usePagedRows<Row>({
    // Without a merchant the back end would send the records of all.
    request: async ({page}) => ({items: merchant ? await load(merchant, {page, limit}) : []}),
    endsWith: 'shortPage',
    trigger: [merchant],
    refresh: useMerchantChanges(),
    limit,
    onError: error => tellFailure(error, failedText),
  });
  return (
    <Container title={title} headerProps={{title}}>
      <RefreshList
        paging={paging}
        containerStyle={styles.page}
        keyExtractor={({id}, at) => String(id ?? at)}
        renderItemSeparator={Separator}
        renderItem={(row, at, rows) => renderRow(row, {isFirst: at === 0, isLast: at === rows.length - 1})}
      />
    </Container>
  );
}

const Nothing = () => null;

const styles = StyleSheet.create({page: {flex: 1, backgroundColor: colors.grey_2}});
