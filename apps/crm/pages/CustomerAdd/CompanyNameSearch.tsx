import {SearchField} from '@library/shared/search';
import {FormRow, type FormRowProps} from '@library/shared/ui';
import {useRef, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {SearchDrawer, useFocusOnOpen} from '../../components/SearchDrawer';
import type {CollectOperation} from '../../events';
import {searchSelect, enterpriseSearchClick} from '../../report/events';
import {type CustomerNameInfo, ECUSTOMER_NAME_EDIT, nameInfoOf} from '../../report/values';
import {CompanyResultList} from './CompanyResultList';

export type CompanyNameSearchProps = Pick<FormRowProps, 'warning' | 'help'> & {
  isLocked?: boolean;
  value: CustomerNameInfo | undefined;
  onChange: (company: CustomerNameInfo) => void;
  collectFuncOperate: CollectOperation;
};

/** The company's name with its search: first in our own suggestions, then in the companies' register. */
export function CompanyNameSearch({
  value,
  onChange,
  collectFuncOperate,
  isLocked = false,
  ...row
}: CompanyNameSearchProps) {
  const looks = useTheme(searchLooks);
  const [isOpen, setOpen] = useState(false);
  const getRef = useFocusOnOpen(isOpen);
  // `run` counts the searches, so that the same name can be searched for again.
  const [search, setSearch] = useState({keyword: '', run: 0, isEnterprise: false});
  const {keyword, run, isEnterprise} = search;
  const typed = useRef('');

  const searchFor = (text: string) =>
    setSearch(({run: last}) => ({keyword: text, run: last + 1, isEnterprise: false}));
  const askRegister = () => {
    setSearch({...search, keyword: typed.current, isEnterprise: true});
    collectFuncOperate(enterpriseSearchClick(typed.current));
  };
  /** Leaves out a search that a press on the register's button has already begun for the same name. */
  const searchAfterPause = (text: string) => {
    if (!isEnterprise || text !== keyword) searchFor(text);
  };
  const choose = (company: CustomerNameInfo) => {
    const usual = isEnterprise ? ECUSTOMER_NAME_EDIT.enterprise : ECUSTOMER_NAME_EDIT.orvane;
    const _editType = company.isManual ? ECUSTOMER_NAME_EDIT.manual : usual;
    onChange({...company, _editType});
    setOpen(false);
    collectFuncOperate(searchSelect(_editType, company.customer_name));
  };
  return (
    <>
      <FormRow
        {...row}
        {...(isLocked
          ? {placeholder: value?.customer_name, right: <Icon name="right" size={18} color={colors.grey_5} />}
          : {
              placeholder: '请选择客户公司名称',
              content: value?.customer_name,
              onPress: () => setOpen(true),
            })}
        required
        alignRight
        label="客户名称"
      />
      <SearchDrawer title="选择客户公司名称" visible={isOpen} onClose={() => setOpen(false)}>
        <View style={looks.search}>
          <SearchField
            getRef={getRef}
            showSearchIcon={false}
            delay={800}
            placeholder="请输入客户公司名称"
            placeholderTextColor={colors.grey_9}
            onTyped={text => void (typed.current = text)}
            onSearch={searchAfterPause}
            onSubmitted={searchFor}
          />
        </View>
        {keyword !== '' && !isEnterprise && (
          <Pressable accessibilityRole="button" style={looks.register} onPress={askRegister}>
            <Icon name="search" size={16} color={colors.primary_6} />
            <Text style={looks.registerText}>输入完整公司名称查看『天眼查』结果</Text>
            <Icon name="right" size={16} color={colors.grey_7} />
          </Pressable>
        )}
        {keyword !== '' && (
          <CompanyResultList
            key={String(isEnterprise)}
            keyword={keyword}
            run={run}
            isEnterprise={isEnterprise}
            collectFuncOperate={collectFuncOperate}
            onSelect={company => choose(nameInfoOf(company))}
            // The search follows the field only after a pause.
            onManual={() => typed.current && choose({customer_name: typed.current, isManual: true})}
          />
        )}
      </SearchDrawer>
    </>
  );
}

const searchLooks = (theme: Theme) =>
  StyleSheet.create({
    search: {paddingHorizontal: theme.padding_lg, paddingVertical: theme.padding_sm},
    register: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_sm,
      paddingHorizontal: theme.padding_lg,
      paddingVertical: theme.padding_md,
    },
    registerText: {
      flex: 1,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
      color: theme.color_text_title,
    },
  });
