import {useOpenPage} from '@library/core/navigation';
import {usePagedRows, withoutRepeats} from '@library/shared/data';
import {useCallback, useEffect} from 'react';
import {StyleSheet} from 'react-native';
import {useSelector} from 'react-redux';
import {LoadingStatus, RefreshList, type Theme, useTheme, View} from 'vantel';
import {CLUE_LIST} from '../../analytics/radarEvents';
import {API} from '../../api';
import {store, type ToolkitState} from '../../store';
import {useChangesOf} from '../../store/changes';
import {pageOf, prepareContact} from '../../store/customers';
import {PrivateLibraryActions} from '../../store/privateLibrary';
import {NoCustomers} from '../../tracks/notices';
import type {ToolkitClue} from '../types';
import {useCustomerActions} from '../useCustomerActions';
import {ClueCard} from './ClueCard';

const idOf = ({clueId}: ToolkitClue) => String(clueId);
const keep = (rows: readonly ToolkitClue[]) => store.dispatch(PrivateLibraryActions.receiveClueList(rows));

/** The user's clues: visitors who may become customers. */
export function ClueList() {
  const looks = useTheme(listLooks);
  const openPage = useOpenPage('marketing_tools');
  const rows = useSelector(({privateLibrary}: ToolkitState) => privateLibrary.clueList);
  const {renderActions, sheets} = useCustomerActions(CLUE_LIST);
  // This list can be the first page that opens: without the loaded texts, an empty message would be sent.
  useEffect(() => void prepareContact(), []);

  const list = usePagedRows<ToolkitClue>({
    request: ({page, limit}) => pageOf(API.getClueList, {page, limit}),
    trigger: [],
    refresh: useChangesOf('clues'),
    limit: 10,
    held: {rows, keep},
  });

  const openClue = useCallback(
    ({clueId}: ToolkitClue) => openPage({routeName: 'ClueDetail', params: {clueId}}),
    [openPage],
  );
  return (
    <View style={looks.page}>
      <RefreshList
        paging={list.paging}
        data={withoutRepeats(rows, idOf)}
        keyExtractor={idOf}
        contentStyle={looks.content}
        renderItemSeparator={NoSeparator}
        renderItem={clue => <ClueCard clue={clue} onPress={openClue} renderActions={renderActions} />}
        renderPlaceholder={status =>
          status === LoadingStatus.AllLoaded && <NoCustomers title="暂无线索" onRefresh={list.startOver} />
        }
      />
      {sheets}
    </View>
  );
}

/** No separators, as the cards have margins. */
const NoSeparator = () => null;

const listLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {flex: 1, backgroundColor: theme.color_bg_base},
    content: {padding: 12},
  });
