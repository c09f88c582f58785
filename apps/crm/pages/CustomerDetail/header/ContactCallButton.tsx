import {openLink} from '@library/common/links';
import {useOpenSheet} from '@library/core/navigation';
import {useRequest} from '@library/shared/data';
import {call, listOf} from '@library/shared/http';
import {LoadState} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, ScrollView, StyleSheet, useWindowDimensions} from 'react-native';
import {ActionSheet, colors, fonts, Icon, Text, Toast} from 'vantel';
import {type CrmContact, customerApi, type CustomerId} from '../../../api/customers';
import type {CollectOperation} from '../../../events';
import {useCustomerChanges} from '../../../api/changes';

type Phone = {text: string; number: string};

const phonesOf = ({contact_name, contact_tel}: CrmContact): readonly Phone[] =>
  listOf<string>(contact_tel)
    .filter(Boolean)
    .map(number => ({text: [contact_name, number].filter(Boolean).join('：'), number}));

const none: readonly CrmContact[] = [];

export type ContactCallButtonProps = {customerId: CustomerId; collectFuncOperate: CollectOperation};

export function ContactCallButton({customerId, collectFuncOperate}: ContactCallButtonProps) {
  const {height} = useWindowDimensions();
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  useOpenSheet(isOpen, close);
  const {data, isLoading, error, state} = useRequest({
    request: async () =>
      listOf<CrmContact>(await call(customerApi.getContactInfo, {customer_id: customerId}, {quiet: true})),
    defaultData: none,
    trigger: [customerId],
    refresh: useCustomerChanges(),
  });
  const phones = data.flatMap(phonesOf);
  const isKnown = !isLoading && error === undefined;

  const press = () => {
    collectFuncOperate({func_type: '拨打电话', ext_info: ''});
    if (isKnown && phones.length === 0) Toast.info({content: '当前客户无联系人', duration: 1000});
    else setOpen(true);
  };
  async function dial(number: string) {
    try {
      if (!(await openLink(`tel:${number}`))) throw new Error(`暂不支持拨打该电话，请手动拨打${number}`);
      close();
    } catch (failure) {
      Toast.error({content: (failure as Error).message, duration: 1000});
    }
  }
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="拨打电话"
        style={styles.button}
        onPress={press}
      >
        <Icon name="phone" size={16} color={colors.primary_6} />
      </Pressable>
      <ActionSheet visible={isOpen} cancelText="取消" onCancel={close} onMaskPress={close}>
        <LoadState {...state} isSmall isEmpty={phones.length === 0} emptyText="当前客户无联系人">
          <ScrollView style={[styles.phones, {maxHeight: height - 165}]}>
            {phones.map(({text, number}, at) => (
              <Pressable
                key={at}
                accessibilityRole="button"
                style={styles.row}
                onPress={() => void dial(number)}
              >
                <Text style={styles.phone}>{text}</Text>
              </Pressable>
            ))}
          </ScrollView>
        </LoadState>
      </ActionSheet>
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 32,
    height: 32,
    borderRadius: 16,
    backgroundColor: colors.primary_1,
  },
  phones: {flexGrow: 0},
  row: {
    alignItems: 'center',
    marginHorizontal: 16,
    paddingVertical: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.grey_4,
  },
  phone: {...fonts.h4, color: colors.primary_6},
});
