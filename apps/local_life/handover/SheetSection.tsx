import {useFormValue} from '@library/shared/forms';
import type {ReactNode} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {Collapse} from '../LocalLifeKit';
import {fieldsOf, isShown, progressOf, type SectionKey} from './fields';
import type {SheetForm} from './rules';
import {SheetRow} from './SheetRow';

type FoldProps = {
  title: string;
  isOpen: boolean;
  onToggle: () => void;
  detail?: string;
  children: ReactNode;
};

/** Rows below a title that opens and closes them. */
export const Fold = ({title, isOpen, onToggle, detail, children}: FoldProps) => (
  <View style={styles.section}>
    <Pressable accessibilityRole="button" aria-expanded={isOpen} style={styles.head} onPress={onToggle}>
      <Text style={styles.title}>{title}</Text>
      {!!detail && <Text style={styles.detail}>{detail}</Text>}
      <View style={styles.space} />
      <Icon name={isOpen ? 'up' : 'down'} size={14} color={colors.grey_8} />
    </Pressable>
    <Collapse isOpen={isOpen}>{children}</Collapse>
  </View>
);

/** The rows of a section. Some fields depend on the values of others. */
export function SheetRows({form, section}: {form: SheetForm; section: SectionKey}) {
  const shown = useFormValue(form, values =>
    fieldsOf(section)
      .filter(field => isShown(field, values))
      .map(({key}) => key)
      .join(),
  ).split(',');
  return fieldsOf(section)
    .filter(({key}) => shown.includes(key))
    .map(field => <SheetRow key={field.key} form={form} field={field} />);
}

type Props = Pick<FoldProps, 'title' | 'isOpen' | 'onToggle'> & {
  form: SheetForm;
  section: SectionKey;
  /** Shows the missing fields, after the sheet couldn't be submitted because of them. */
  tellsMissing: boolean;
};

/** A section with the number of its filled fields. */
export function CountedSection({form, section, tellsMissing, ...fold}: Props) {
  const looks = useTheme(sectionLooks);
  const count = useFormValue(form, values => progressOf(section, values).count);
  const missing = useFormValue(form, values => progressOf(section, values).missing);
  return (
    <Fold {...fold} detail={count}>
      <SheetRows form={form} section={section} />
      {tellsMissing && missing !== '' && <Text style={looks.missing}>未填写：{missing}</Text>}
    </Fold>
  );
}

const sectionLooks = (theme: Theme) =>
  StyleSheet.create({
    missing: {paddingVertical: 12, ...fonts.h7, color: theme.color_brand_danger},
  });

const styles = StyleSheet.create({
  section: {marginTop: 10, paddingHorizontal: 16, backgroundColor: colors.white},
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 50,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.grey_4,
  },
  title: {fontSize: 15, fontWeight: 'bold', color: colors.grey_11},
  detail: {fontSize: 12, color: colors.grey_9},
  space: {flex: 1},
});
