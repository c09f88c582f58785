import type {Id} from '@library/core/id';
import {EMAIL, type FormModel, required} from '@library/shared/forms';
import {type AnswerBody, callForBody} from '@library/shared/http';
import {FormSection} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {InputForm} from '../../LocalLifeKit';
import type {AccountContact} from './accountBody';
import {accountApi, type PhoneCheck} from './api';
import {askedRule} from './askedRule';

const NO_ANSWER = '网络异常，请稍后重试';
const REMARK_LENGTH = 50;

const nameRules = [required('请填写联系人姓名')];
const emailRules = [
  (email: string) => (!email.trim() || EMAIL.test(email.trim()) ? undefined : '请输入正确的邮箱'),
];

const phoneRule = (form: FormModel<AccountContact>, opportunity_id: Id) =>
  askedRule({
    form,
    name: 'phone',
    emptyText: '请填写手机号1',
    failedText: NO_ANSWER,
    asked: ({phone}) => phone,
    async ask(phone) {
      const {success, msg}: AnswerBody & PhoneCheck = await callForBody(accountApi.checkPhone, {
        phone,
        opportunity_id,
      });
      return success === true ? undefined : String(msg || NO_ANSWER);
    },
  });

/** The form for a new or an existing contact. */
export function ContactForm({form, merchant}: {form: FormModel<AccountContact>; merchant: Id}) {
  const [phoneRules] = useState(() => [phoneRule(form, merchant).rule]);
  return (
    <FormSection title="基本信息">
      <InputForm required form={form} name="name" label="联系人姓名" rules={nameRules} />
      <InputForm
        required
        form={form}
        name="phone"
        label="手机号"
        keyboardType="number-pad"
        rules={phoneRules}
      />
      <InputForm form={form} name="email" label="邮箱" keyboardType="email-address" rules={emailRules} />
      <InputForm form={form} name="department" label="部门" />
      <InputForm form={form} name="post" label="职位" />
      <InputForm
        multiline
        form={form}
        name="remark"
        label="添加备注"
        placeholder={`限制输入${REMARK_LENGTH}字`}
        maxLength={REMARK_LENGTH}
      />
    </FormSection>
  );
}

type CardsProps = {
  contacts: readonly AccountContact[];
  /** Edits the contact at this place, or a new one without a place. */
  onEdit: (at?: number) => void;
};

export function ContactCards({contacts, onEdit}: CardsProps) {
  const looks = useTheme(addLooks);
  const isEmpty = contacts.length === 0;
  return (
    <View style={styles.cards}>
      {contacts.map(({name, phone}, at) => (
        <View key={at} style={styles.card}>
          <View style={styles.texts}>
            <Text style={styles.name}>{name}</Text>
            <Text style={styles.phone}>{phone}</Text>
          </View>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`编辑${name}`}
            hitSlop={12}
            onPress={() => onEdit(at)}
          >
            <Icon name="more" size={20} color={colors.grey_10} />
          </Pressable>
        </View>
      ))}
      <Pressable
        accessibilityRole="button"
        style={[styles.add, isEmpty && styles.firstAdd]}
        onPress={() => onEdit()}
      >
        <Icon name="plus" size={isEmpty ? 28 : 16} color={looks.add.color} />
        <Text style={looks.add}>添加联系人</Text>
      </Pressable>
    </View>
  );
}

const addLooks = (theme: Theme) => ({
  add: {fontSize: 14, lineHeight: 20, color: theme.color_brand_primary},
});

const styles = StyleSheet.create({
  cards: {gap: 10, padding: 12},
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 16,
    borderRadius: 8,
    backgroundColor: colors.white,
  },
  texts: {flex: 1, gap: 4},
  name: {fontSize: 15, lineHeight: 22, fontWeight: '500', color: colors.grey_11},
  phone: {...fonts.h6, color: colors.grey_10},
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 48,
    borderRadius: 8,
    backgroundColor: colors.white,
  },
  firstAdd: {flexDirection: 'column', minHeight: 140},
});
