import {latest} from '@library/core/latest';
import {usePagedRows} from '@library/shared/data';
import {call, listOf} from '@library/shared/http';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {
  Divider,
  Icon,
  LoadingStatus,
  Placeholder,
  RefreshList,
  Text,
  type Theme,
  useTheme,
  View,
} from 'vantel';
import {type CompanyResult, reportApi} from '../../api/report';
import {listFooter} from '../../components/listFooter';
import type {CollectOperation} from '../../events';
import {searchResult} from '../../report/events';

async function search(customer_name: string, isEnterprise: boolean): Promise<readonly CompanyResult[]> {
  if (!isEnterprise) {
    const answer = await call(reportApi.orvaneSuggest, {customer_name}, {quiet: true});
    return listOf<CompanyResult>(answer?.items);
  }
  const company = await call(reportApi.getCustomerNameCheck, {customer_name}, {quiet: true});
  return company?.company_name ? [company] : [];
}

type CompanyResultListProps = {
  keyword: string;
  run: number;
  /** Whether the companies' register is searched, by the full name. */
  isEnterprise: boolean;
  collectFuncOperate: CollectOperation;
  onSelect: (company: CompanyResult) => void;
  /** Takes the name as it was typed. */
  onManual: () => void;
};

/** The companies found for a name. They have no further pages. */
export function CompanyResultList({
  keyword,
  run,
  isEnterprise,
  collectFuncOperate,
  onSelect,
  onManual,
}: CompanyResultListProps) {
  const looks = useTheme(listLooks);
  const [searches] = useState(latest);
  const tell = (result: Parameters<typeof searchResult>[1]) =>
    collectFuncOperate(searchResult(isEnterprise, result, keyword));
  const {rows, paging} = usePagedRows<CompanyResult>({
    request: async () => {
      const isLatest = searches.start();
      const data = await search(keyword, isEnterprise);
      if (isLatest()) tell(data.length > 0 ? 'success' : 'empty');
      return {data, hasMore: false};
    },
    trigger: [keyword, run],
    onError: () => tell('error'),
  });
  const nothing = isEnterprise ? (
    <Placeholder
      title="暂无天眼查结果"
      description="请确保客户公司名称准确完整"
      buttonText="直接填入 (手动补充证件信息)"
      customerStyle={{imageStyle: looks.noPicture}}
      onPress={onManual}
    />
  ) : (
    <Placeholder title="暂无搜索结果" />
  );
  return (
    <RefreshList
      paging={paging}
      keyboardShouldPersistTaps="handled"
      keyExtractor={({company_name}, at) => `${company_name}-${at}`}
      // The line below the row that stands above the list.
      renderHeader={() => rows.length > 0 && <Divider />}
      renderItemSeparator={Divider}
      renderFooter={listFooter}
      renderPlaceholder={status => status === LoadingStatus.AllLoaded && nothing}
      renderItem={company => {
        const {company_name, certificate_type, certificate_id, registry} = company;
        return (
          <Pressable accessibilityRole="button" style={looks.company} onPress={() => onSelect(company)}>
            <View style={looks.title}>
              {isEnterprise && <Icon name="plan" size={20} color={looks.icon.color} />}
              <Text style={looks.name}>{company_name || '--'}</Text>
            </View>
            <Text style={looks.detail}>
              {[certificate_type, certificate_id].filter(Boolean).join('-') || '--'}
            </Text>
            <Text style={looks.detail}>注册地：{registry || '--'}</Text>
          </Pressable>
        );
      }}
    />
  );
}

const listLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    company: {gap: 4, padding: theme.padding_lg, backgroundColor: theme.color_bg_white},
    title: {flexDirection: 'row', alignItems: 'center', gap: 4},
    name: {
      flexShrink: 1,
      fontWeight: '500',
      fontSize: theme.font_size_subTitle,
      lineHeight: theme.line_height_subTitle,
      color: theme.color_text_title,
    },
    detail: {
      fontSize: theme.font_size_tip,
      lineHeight: theme.line_height_tip,
      color: theme.color_text_placeholder,
    },
    noPicture: {display: 'none'},
  }),
  icon: {color: theme.color_brand_primary},
});
