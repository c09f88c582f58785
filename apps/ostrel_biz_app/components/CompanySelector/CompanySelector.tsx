import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {useDispatch, useSelector} from 'react-redux';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {PopTip} from '../../kit';
import type {BizState} from '../../store';
import {companyActions} from '../../store/company';
import {CompanySheet} from './CompanySheet';

/** Until the user has closed it. */
const TIP_WIDTH = 172;
const ALWAYS = ['2000-01-01', '9999-12-31'] as const;

/** Narrows the figures to the customers of one company or business group. */
export function CompanySelector({isAtEdge}: {isAtEdge: boolean}) {
  const looks = useTheme(selectorLooks);
  const dispatch = useDispatch();
  const {company_name, group_name} = useSelector(({CompanySelector: slice}: BizState) => slice);
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="选择公司"
        style={looks.control}
        onPress={() => setOpen(true)}
      >
        <Text numberOfLines={1} style={looks.text}>
          {company_name ?? group_name ?? '全部公司'}
        </Text>
        <Icon name="down" size={12} color="#6A6974" />
      </Pressable>
      <PopTip
        text="可按集团或公司查看数据"
        storageKey="COMPANY_SELECTOR_TIP"
        effectTime={ALWAYS}
        style={isAtEdge ? looks.tipAtEdge : looks.tip}
      />
      <CompanySheet
        visible={isOpen}
        onCancel={close}
        onReset={() => {
          dispatch(companyActions.resetCompanySelector());
          close();
        }}
        onChoose={({id, name}) => {
          dispatch(
            id === undefined
              ? companyActions.updateGroupName(name)
              : companyActions.updateCompanyId({company_id: id, company_name: name}),
          );
          close();
        }}
      />
    </View>
  );
}

const selectorLooks = (theme: Theme) =>
  StyleSheet.create({
    control: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 4,
      maxWidth: 140,
      paddingHorizontal: 8,
      paddingVertical: 4,
      borderRadius: 12,
      backgroundColor: theme.color_bg_white,
    },
    text: {flexShrink: 1, fontSize: theme.font_size_tip, color: theme.color_text_content},
    tip: {width: TIP_WIDTH},
    tipAtEdge: {left: 0, width: TIP_WIDTH},
  });
