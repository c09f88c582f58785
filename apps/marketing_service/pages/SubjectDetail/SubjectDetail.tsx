import {Container} from '@library/components';
import {usePageNavigation, useRouteParams} from '@library/core/navigation';
import {usePagedRows} from '@library/shared/data';
import {inPairs} from '@library/shared/learning';
import {useMemo} from 'react';
import {StyleSheet} from 'react-native';
import {colors, LoadingStatus, Placeholder, RefreshList, View} from 'vantel';
import {type LearningMaterial, listMaterials} from '../../api';
import {MaterialRow} from '../../components/MaterialRow';

/** The materials of one topic. */
export function SubjectDetail() {
  const {topicId = '', title} = useRouteParams<'marketing_service', 'SubjectDetail'>();
  const {navigateNext} = usePageNavigation<'marketing_service'>();
  const pageTitle = title ? `专题：${title}` : '专题详情';
  // Memoized, as another object would draw all rows again.
  const eventParams = useMemo(
    () => ({topicId: topicId || 0, topicName: pageTitle, currentName: 'SubjectDetail'}),
    [topicId, pageTitle],
  );
  const {paging} = usePagedRows<readonly LearningMaterial[]>({
    trigger: [topicId],
    async request({page, limit}) {
      const {data, total} = await listMaterials({page, size: limit, topicId});
      return {data: inPairs(data), hasMore: total > page * limit};
    },
  });
  return (
    <Container title={pageTitle} useSafeFooter={false} style={styles.page}>
      <RefreshList
        paging={paging}
        renderItem={pair => <MaterialRow data={pair} navigate={navigateNext} eventParams={eventParams} />}
        renderItemSeparator={Separator}
        renderPlaceholder={status =>
          status === LoadingStatus.AllLoaded && (
            <Placeholder title={null} description="当前可见权限范围内暂无更多数据" />
          )
        }
        containerStyle={styles.list}
      />
    </Container>
  );
}

const Separator = () => <View style={styles.separator} />;

const styles = StyleSheet.create({
  page: {backgroundColor: colors.white},
  list: {marginTop: 12, paddingHorizontal: 12},
  separator: {height: 12},
});
