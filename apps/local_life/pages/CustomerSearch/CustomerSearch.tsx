import {usePageInFront, usePageNavigation} from '@library/core/navigation';
import {useEmitterState} from '@library/core/store';
import {usePagedRows} from '@library/shared/data';
import {tellFailure} from '@library/shared/http';
import {useMerchantChanges} from '@library/shared/localLife';
import {createHistory, memoryStore, useHistory} from '@library/shared/search';
import {SearchPage} from '@library/shared/search/SearchPage';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Text, View} from 'vantel';
import {RefreshList} from '../../LocalLifeKit';
import {MerchantCard} from '../../merchants/MerchantCard';
import {type LocalOpportunity, searchMerchants} from '../../merchants/pool';
import {views} from '../../merchants/views';
import {ownSide, salesperson, sideOf} from '../../salesperson';

/** Kept in memory only, until the app ends. */
const searches = createHistory<string>({key: 'merchants', limit: 20, store: memoryStore()});

export function CustomerSearch() {
  const {navigatePrev} = usePageNavigation<'local_life'>();
  return (
    <SearchPage
      placeholder="搜索商机名称"
      inputStyle={styles.field}
      onBack={() => navigatePrev(-1)}
      onSearch={keyword => void searches.add(keyword)}
      renderLanding={search => <Searches onChosen={search} />}
    >
      {keyword => <Found keyword={keyword} />}
    </SearchPage>
  );
}

function Found({keyword}: {keyword: string}) {
  const {user} = useEmitterState(salesperson);
  const {navigateNext} = usePageNavigation<'local_life'>();
  const {check: isStillInFront} = usePageInFront();
  const {paging} = usePagedRows<LocalOpportunity>({
    request: ({page, limit}) => searchMerchants(keyword, page, limit),
    trigger: [keyword],
    refresh: useMerchantChanges(),
    limit: 15,
    onError: error => tellFailure(error, '查询失败'),
  });
  const open = async ({id, name}: LocalOpportunity) => {
    try {
      const {page} = views[await ownSide()];
      if (!isStillInFront()) return;
      navigateNext({routeName: page, params: {id, name}});
    } catch (failure) {
      tellFailure(failure);
    }
  };
  return (
    <RefreshList
      paging={paging}
      keyExtractor={({id}) => String(id)}
      renderItemSeparator={Gap}
      containerStyle={styles.found}
      contentStyle={styles.rows}
      renderItem={merchant => (
        <MerchantCard
          merchant={merchant}
          side={sideOf(user)}
          word={keyword}
          onPress={() => void open(merchant)}
        />
      )}
    />
  );
}

function Searches({onChosen}: {onChosen: (text: string) => void}) {
  const texts = useHistory(searches);
  if (texts.length === 0) return <Text style={styles.empty}>暂无搜索历史</Text>;
  return (
    <>
      {texts.map(text => (
        <View key={text} style={styles.row}>
          <Pressable accessibilityRole="button" style={styles.search} onPress={() => onChosen(text)}>
            <Icon name="time" size={16} color={colors.grey_9} />
            <Text numberOfLines={1} style={styles.text}>
              {text}
            </Text>
          </Pressable>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`删除${text}`}
            hitSlop={12}
            onPress={() => void searches.remove(text)}
          >
            <Icon name="close" size={14} color={colors.grey_9} />
          </Pressable>
        </View>
      ))}
      <Pressable
        accessibilityRole="button"
        hitSlop={6}
        style={styles.clear}
        onPress={() => void searches.clear()}
      >
        <Icon name="trash" size={18} color={colors.grey_9} />
        <Text style={styles.faint}>清除全部历史记录</Text>
      </Pressable>
    </>
  );
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  field: {borderRadius: 10, backgroundColor: colors.grey_2},
  found: {flex: 1, backgroundColor: colors.grey_2},
  rows: {paddingTop: 10},
  gap: {height: 10},
  empty: {marginTop: 60, fontSize: 14, textAlign: 'center', color: colors.grey_9},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: '#E4E4E8',
  },
  search: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 14},
  text: {flex: 1, fontSize: 14, lineHeight: 20, color: colors.grey_11},
  clear: {flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 6, marginVertical: 16},
  faint: {fontSize: 13, color: colors.grey_9},
});
