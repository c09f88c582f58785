import {isAndroid} from '@library/common/platformUtils';
import type {Id} from '@library/core/id';
import {usePageNavigation} from '@library/core/navigation';
import {StyleSheet} from 'react-native';
import {Tabs} from 'vantel';
import {learningEvents} from '../../analytics/events';
import {TopicList} from '../../components/TopicList';
import {FIRST_CATEGORY_TABS} from '../../content/codes';
import {SecondCategoryMaterialList} from './SecondCategoryMaterialList';

const TOPICS = 0;

export type MaterialSearchTabsProps = {
  /** The category that is open at first. For an unknown one it is the first. */
  initialTab: Id;
  keyword: string;
  topicId?: Id;
  handleTagsModalShow: (tags: readonly string[]) => void;
  handleFirstCategoryChanged: (id: Id) => void;
};

/** The results, with a tab for each category. The tab of topics always has all of them. */
export function MaterialSearchTabs({
  initialTab,
  handleFirstCategoryChanged,
  ...found
}: MaterialSearchTabsProps) {
  const {navigateNext} = usePageNavigation<'marketing_service'>();
  return (
    <Tabs
      data={FIRST_CATEGORY_TABS.map(category => ({
        tabKey: String(category.id),
        title: category.title,
        screen:
          category.id === TOPICS ? (
            <TopicList navigate={navigateNext} />
          ) : (
            <SecondCategoryMaterialList firstCategory={category} {...found} />
          ),
      }))}
      initialPage={String(initialTab)}
      useGesture={!isAndroid}
      tabBarAlign="left"
      tabBarStyle={styles.bar}
      onTabChange={({title}, key, previousKey) => {
        const from = FIRST_CATEGORY_TABS.find(({id}) => String(id) === previousKey)?.title ?? '';
        learningEvents.collectSearchResultTabChange(from, String(title));
        handleFirstCategoryChanged(key);
      }}
    />
  );
}

const styles = StyleSheet.create({bar: {paddingTop: 4}});
