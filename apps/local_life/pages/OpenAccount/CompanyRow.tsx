import {Field, type FormModel, TextRow} from '@library/shared/forms';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Icon, Text, View} from 'vantel';
import {useCompanyName} from '../../merchants/useCompanyName';
import type {AccountValues} from './accountBody';

type Props = {
  form: FormModel<AccountValues>;
  /** The merchant's own name, which needs no check. */
  merchantName: string;
};

const BLUE = '#497EFD';

/** The company that opens the account, with the result of its check below. */
export function CompanyRow({form, merchantName}: Props) {
  const [found, setFound] = useState<{name: string; text: string}>();
  const {rules, actions} = useCompanyName(form, {
    ownName: merchantName,
    tell: text => setFound({name: form.get('name'), text}),
  });
  return (
    <Field form={form} name="name" rules={rules}>
      {field => {
        // The fault stands above, so this text is shown only if it is another one.
        const isNews = found?.name === field.value && found.text !== field.fault;
        return (
          <>
            <TextRow
              required
              alignRight
              // Several lines, because companies have long names.
              multiline
              label="注册公司"
              labelWidth={80}
              placeholder="请输入公司名称"
              {...field}
              onChange={name => field.onChange(name.replaceAll('\n', ''))}
            />
            <View style={styles.strip}>
              <View style={styles.pointer} />
              {isNews && <Icon name="attention-outline" size={16} color={BLUE} />}
              <Text style={[styles.text, styles.found]}>{isNews && found.text}</Text>
              {actions.map(({text, isActive, onPress}) => (
                <Pressable
                  key={text}
                  accessibilityRole="button"
                  disabled={!isActive}
                  hitSlop={10}
                  onPress={onPress}
                >
                  <Text style={[styles.text, !isActive && styles.inactive]}>{text}</Text>
                </Pressable>
              ))}
            </View>
          </>
        );
      }}
    </Field>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginVertical: 8,
    padding: 8,
    borderRadius: 4,
    backgroundColor: '#F4F7FF',
  },
  pointer: {
    position: 'absolute',
    top: -4,
    right: 16,
    width: 8,
    height: 8,
    backgroundColor: '#F4F7FF',
    transform: [{rotate: '45deg'}],
  },
  text: {...fonts.h6, color: BLUE},
  found: {flex: 1},
  inactive: {color: colors.grey_7},
});
