import {OptionRow} from '@library/shared/pickers';
import {BottomSheet} from '@library/shared/ui';
import {ScrollView, StyleSheet} from 'react-native';
import {colors, fonts, Text} from 'vantel';
import type {BizLineEntry, CustomerId} from '../../../api/customers';
import type {CollectOperation} from '../../../events';
import {useRegisterLink} from './useRegisterLink';

export type RegisterSheetProps = {
  visible: boolean;
  onClose: () => void;
  lines: readonly BizLineEntry[];
  customerId: CustomerId;
  collectFuncOperate: CollectOperation;
};

/** The choice of a business line, whose link for opening accounts is copied. The sheet closes after that. */
export function RegisterSheet({visible, onClose, lines, customerId, collectFuncOperate}: RegisterSheetProps) {
  const register = useRegisterLink({customerId, collectFuncOperate, close: onClose});
  return (
    <BottomSheet visible={visible} title="复制注册链接" cancelText="" onClose={onClose}>
      <Text style={styles.description}>
        请选择需要复制的账户注册链接给客户进行注册，如果要通过代理商投放广告，请直接由代理商开户
      </Text>
      <ScrollView style={styles.list}>
        {lines.map(line => (
          <OptionRow
            key={line.biz_line}
            isCentred
            isChosen={false}
            label={`${line.biz_line_name}账户`}
            onPress={() => register(line)}
          />
        ))}
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  description: {
    paddingHorizontal: 16,
    paddingVertical: 10,
    ...fonts.h7,
    color: colors.grey_9,
    textAlign: 'center',
  },
  list: {flexGrow: 0, flexShrink: 1},
});
