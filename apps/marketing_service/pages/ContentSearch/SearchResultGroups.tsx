import {LinearGradient} from '@library/common/nativeServices';
import {usePageNavigation} from '@library/core/navigation';
import {inPairs} from '@library/shared/learning';
import {AnchorTabs} from '@library/shared/ui/AnchorTabs';
import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Icon, Text, View} from 'vantel';
import {learningEvents} from '../../analytics/events';
import {MaterialRow} from '../../components/MaterialRow';
import type {ResultGroup} from './findGroups';

const NAME = 'ContentSearch';

type SearchResultGroupsProps = {
  searchResult: readonly ResultGroup[];
  /** The text in the search field. */
  searchText: string;
};

/** The first results of each menu, with a link to all of them. */
export function SearchResultGroups({searchResult, searchText}: SearchResultGroupsProps) {
  const {navigateNext} = usePageNavigation<'marketing_service'>();
  const showMore = ({name, code}: ResultGroup) => {
    navigateNext({routeName: 'SearchViewMore', params: {searchType: name, searchText, code}});
    learningEvents.collectSearchMoreClick({currentName: NAME, menuCode: code, title: name});
  };
  const draw = (group: ResultGroup) => (
    <View style={styles.group}>
      <View style={styles.header}>
        <View>
          <LinearGradient
            colors={['rgba(76, 47, 251, 0.2)', 'rgba(76, 47, 251, 0)']}
            start={{x: 0, y: 0}}
            end={{x: 1, y: 1}}
            style={styles.underline}
          />
          <Text style={styles.name}>{group.name}</Text>
        </View>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`更多${group.name}`}
          hitSlop={12}
          style={styles.more}
          onPress={() => showMore(group)}
        >
          <Text style={styles.moreText}>更多</Text>
          <Icon name="right" size={12} color={colors.grey_9} />
        </Pressable>
      </View>
      {inPairs(group.items).map(pair => (
        <MaterialRow
          key={pair[0]?.id}
          data={pair}
          navigate={navigateNext}
          eventParams={{menuCode: group.code, currentName: NAME}}
        />
      ))}
    </View>
  );
  return (
    <AnchorTabs
      tabs={searchResult.map(group => ({key: group.code, title: group.name, render: () => draw(group)}))}
    />
  );
}

const styles = StyleSheet.create({
  group: {gap: 12, padding: 12},
  header: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  name: {...fonts.h4, fontWeight: '500', color: colors.grey_11},
  underline: {position: 'absolute', left: 0, right: 0, bottom: 1, height: 8, borderRadius: 4},
  more: {flexDirection: 'row', alignItems: 'center', gap: 2},
  moreText: {fontSize: 12, color: colors.grey_9},
});
