import {Field, required} from '@library/shared/forms';
import {FormRow} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Icon, Text, TextInput, type Theme, useTheme, View} from 'vantel';
import {type LinkRow, newRow, type SameCustomerForm} from '../sameCustomer/model';
import {checkRepeated, linkRules, REPEATED_LINK} from '../sameCustomer/rules';
import {childRow} from './CustomerSubject';
import {RadioCircle, yesNo} from './RadioCircle';
import {RemoveButton} from './RemoveButton';

const protectRules = [required('是否保护推广链接是必填项')];
const listRules = [required('您填写的推广链接不正确，请重新输入')];

/** The merchant's protected links, which no other merchant may advertise. */
export function PopularizeLink({form}: {form: SameCustomerForm}) {
  return (
    <Field form={form} name="protect_promotion_link" rules={protectRules}>
      {({value, fault}) => (
        <>
          <RadioCircle
            label="保护推广链接"
            options={yesNo}
            value={value}
            fault={fault}
            onChange={choice => form.set({protect_promotion_link: choice, promotion_link_domains: []})}
          />
          {value === '1' && <Links form={form} />}
        </>
      )}
    </Field>
  );
}

function Links({form}: {form: SameCustomerForm}) {
  const looks = useTheme(linkLooks);
  return (
    <Field form={form} name="promotion_link_domains" rules={listRules}>
      {({value: rows, onChange, fault}) => (
        <>
          {rows.map(row => (
            <LinkField
              key={row.form.id}
              all={form}
              row={row}
              onLeft={() => checkRepeated('promotion_link', REPEATED_LINK, rows)}
              onRemove={() => {
                const others = rows.filter(other => other !== row);
                onChange(others);
                checkRepeated('promotion_link', REPEATED_LINK, others);
              }}
            />
          ))}
          <Pressable
            accessibilityRole="button"
            style={[childRow, styles.add]}
            onPress={() => onChange([...rows, newRow({promotion_link: '', domain_url: ''})])}
          >
            <Icon name="plus-filled" size={ICON} color={looks.brand.color} style={styles.plus} />
            <Text style={looks.brand}>添加推广链接</Text>
          </Pressable>
          {!!fault && <Text style={[childRow, looks.fault]}>{fault}</Text>}
        </>
      )}
    </Field>
  );
}

type LinkProps = {all: SameCustomerForm; row: LinkRow; onLeft: () => void; onRemove: () => void};

function LinkField({all, row, onLeft, onRemove}: LinkProps) {
  const [rules] = useState(() => linkRules(all, row));
  return (
    <Field form={row.form} name="promotion_link" rules={rules}>
      {({value, fault, onBlur}) => (
        <FormRow
          label={<RemoveButton label="删除推广链接" onPress={onRemove} />}
          labelWidth={24}
          right={null}
          warning={fault ?? ''}
          style={childRow}
        >
          <View style={styles.link}>
            <TextInput
              placeholder="请输入链接"
              value={value}
              // Clears the domain, which belongs to the former link.
              onChange={promotion_link => row.form.set({promotion_link, domain_url: ''})}
              onBlur={() => {
                onBlur();
                onLeft();
              }}
            />
            {!fault && (
              <Field form={row.form} name="domain_url">
                {({value: domain}) => !!domain && <Text style={styles.domain}>{`主域网址：${domain}`}</Text>}
              </Field>
            )}
          </View>
        </FormRow>
      )}
    </Field>
  );
}

const linkLooks = (theme: Theme) =>
  StyleSheet.create({
    brand: {color: theme.color_brand_primary, fontSize: theme.font_size_base},
    fault: {paddingBottom: 12, color: theme.color_brand_danger, fontSize: theme.font_size_tip},
  });

const CIRCLE = 15;
/** The size of an icon whose circle takes up three quarters of it. */
const ICON = CIRCLE / 0.75;

const styles = StyleSheet.create({
  plus: {margin: (CIRCLE - ICON) / 2},
  add: {flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 48},
  link: {flex: 1, gap: 4},
  domain: {...fonts.h7, color: colors.grey_9},
});
