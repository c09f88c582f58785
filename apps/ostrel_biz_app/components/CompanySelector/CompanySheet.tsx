import {userInstance} from '@library/common/session';
import {createHistory} from '@library/shared/search';
import {useEffect, useState} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {shallowEqual, useSelector} from 'react-redux';
import {Drawer, Icon, Placeholder, Search, Text, type Theme, useTheme, View} from 'vantel';
import {bizAnalysisApi, type CompanyItem} from '../../api/operations';
import {useBasicRequest} from '../../home/useBasicRequest';
import {cutAt, DimensionSwitch, MarkedText, RankBadge, RatioText, SignedNumberText} from '../../kit';
import {COMPANY_SEARCH_DATA_TYPE, SearchEnumType} from '../../store/company';
import {type ContextProps, isWithoutScope, mapContextStateToProps} from '../../store/context';

const TYPING_PAUSE = 300;

export type CompanyChoice = Pick<CompanyItem, 'id' | 'name'>;
type CompanySheetProps = {
  visible: boolean;
  onCancel: () => void;
  onReset: () => void;
  onChoose: (choice: CompanyChoice) => void;
};

export function CompanySheet({visible, onCancel, onReset, onChoose}: CompanySheetProps) {
  const looks = useTheme(sheetLooks);
  return (
    <Drawer visible={visible} fullScreen drawerPosition="bottom" drawerHeight={560} onMaskPress={onCancel}>
      <View style={looks.sheet}>
        <View style={looks.head}>
          <Text accessibilityRole="button" style={looks.cancel} onPress={onCancel}>
            取消
          </Text>
          <Text style={looks.title}>选择公司</Text>
          <Text accessibilityRole="button" style={looks.reset} onPress={onReset}>
            重置
          </Text>
        </View>
        <Companies onChoose={onChoose} />
      </View>
    </Drawer>
  );
}

function Companies({onChoose}: Pick<CompanySheetProps, 'onChoose'>) {
  const looks = useTheme(sheetLooks);
  const [text, setText] = useState('');
  const [keyword, setKeyword] = useState('');
  const [type, setType] = useState<number>(SearchEnumType.group);
  useEffect(() => {
    const timer = setTimeout(() => setKeyword(text), TYPING_PAUSE);
    return () => clearTimeout(timer);
  }, [text]);

  const [history] = useState(() =>
    createHistory<CompanyChoice>({key: `${userInstance.getInfo().employeeId}-COMPANY_SELECTOR`}),
  );
  const [latest, setLatest] = useState<readonly CompanyChoice[]>([]);
  useEffect(() => void history.read().then(setLatest), [history]);
  const choose = ({id, name}: CompanyChoice) => {
    void history.add({id, name});
    onChoose({id, name});
  };

  const {contextLoading, contextVal}: ContextProps = useSelector(mapContextStateToProps, shallowEqual);
  const scope = {dept_id: contextVal.departmentId, sales_id: contextVal.employeeId, type};
  const [tries, setTries] = useState(0);
  const [hasFailed, setFailed] = useState(false);
  const {loading, data} = useBasicRequest<readonly CompanyItem[], {items?: readonly CompanyItem[]}>({
    reqConfig: keyword
      ? {api: bizAnalysisApi.searchCompany, params: {...scope, keyword}}
      : {api: bizAnalysisApi.getCompanyRank, params: scope},
    defaultData: [],
    contextVal: {loading: contextLoading},
    isWithoutScope: isWithoutScope({contextLoading, contextVal}),
    handleResponse({items}) {
      setFailed(false);
      return items ?? [];
    },
    onError: () => setFailed(true),
    fetchTrigger: tries,
  });
  return (
    <>
      <Search
        value={text}
        onChange={setText}
        placeholder="搜索集团或公司"
        showSearchIcon
        showCancelButton={false}
        clearButtonMode="always"
      />
      {latest.length > 0 && keyword === '' && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} style={looks.latest}>
          {latest.map(choice => (
            <Pressable
              key={`${choice.id} ${choice.name}`}
              accessibilityRole="button"
              style={looks.chip}
              onPress={() => choose(choice)}
            >
              <Text style={styles.small}>{choice.name}</Text>
            </Pressable>
          ))}
        </ScrollView>
      )}
      <DimensionSwitch value={type} dimensions={COMPANY_SEARCH_DATA_TYPE} onValueChange={setType} />
      <ScrollView style={looks.list} keyboardShouldPersistTaps="handled">
        {data.map((item, at) => (
          <Pressable
            key={`${item.id} ${item.name}`}
            accessibilityRole="button"
            style={looks.row}
            onPress={() => choose(item)}
          >
            {keyword === '' && <RankBadge num={at + 1} />}
            <MarkedText pieces={cutAt(item.name, keyword)} numberOfLines={1} style={looks.name} />
            <Icon name="right" size={12} color="#BCBBC3" />
            <View style={looks.figures}>
              <SignedNumberText type="money" value={item.cost} />
              <RatioText value={item.cost_ratio} style={styles.small} />
            </View>
          </Pressable>
        ))}
        {data.length === 0 && !loading && (
          <Placeholder
            type={hasFailed ? 'offline' : 'empty'}
            buttonText={hasFailed ? '重试' : undefined}
            onPress={() => setTries(tries + 1)}
          />
        )}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({small: {fontSize: 12}});

const sheetLooks = (theme: Theme) =>
  StyleSheet.create({
    sheet: {
      flex: 1,
      padding: theme.padding_lg,
      gap: theme.padding_md,
      borderTopLeftRadius: theme.border_radius_lg,
      borderTopRightRadius: theme.border_radius_lg,
      backgroundColor: theme.color_bg_white,
    },
    head: {flexDirection: 'row', alignItems: 'center'},
    cancel: {width: 60, color: theme.color_text_content},
    title: {flex: 1, textAlign: 'center', fontSize: 16, fontWeight: theme.font_weight_medium},
    reset: {width: 60, textAlign: 'right', color: theme.color_brand_primary},
    latest: {flexGrow: 0},
    chip: {
      marginRight: theme.margin_xs,
      paddingHorizontal: 10,
      paddingVertical: 4,
      borderRadius: 12,
      backgroundColor: theme.grey_2,
    },
    list: {flex: 1},
    row: {flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: theme.padding_md},
    name: {flexShrink: 1, fontSize: 14, color: theme.color_text_title},
    figures: {flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 8},
  });
