import type {PageRequest} from '@library/core/navigation';
import {usePagedRows} from '@library/shared/data';
import {isFullPage} from '@library/shared/http';
import {StyleSheet} from 'react-native';
import {colors, RefreshList} from 'vantel';
import {listTopics, type TopicRecord} from '../api';
import {TopicItem} from './TopicItem';

const MATERIALS_OF_EACH = 6;

export type TopicListProps = {
  /** Restricts the list to the topics of this menu. */
  menuCode?: string;
  navigate?: (page: PageRequest<'marketing_service'>) => void;
};

/** Whether a topic has materials. Empty ones keep their place among the rows, but aren't drawn. */
const isFilled = ({materials, materialsNumber}: TopicRecord) => !!materials?.length && materialsNumber !== 0;

/** All topics, page by page. */
export function TopicList({menuCode, navigate}: TopicListProps) {
  const {paging} = usePagedRows<TopicRecord>({
    trigger: [menuCode],
    async request({page, limit}) {
      const query = {page, size: limit, materialSize: MATERIALS_OF_EACH, ...(menuCode && {menuCode})};
      const {data, total} = await listTopics(query);
      // An empty page ends the list, whatever the total says.
      return {data, total: data.length > 0 ? total : 0, hasMore: isFullPage(data, limit)};
    },
  });
  return (
    <RefreshList
      paging={paging}
      keyExtractor={({id}) => String(id)}
      renderItem={topic => (isFilled(topic) ? <TopicItem data={topic} navigate={navigate} /> : null)}
      renderItemSeparator={NoSeparator}
      containerStyle={styles.list}
    />
  );
}

const NoSeparator = () => null;

const styles = StyleSheet.create({list: {backgroundColor: colors.white}});
