import type {Requested} from '@library/shared/data';
import {OptionField, type OptionFieldProps, type OptionValue} from '@library/shared/pickers';
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {Cascader, type CascaderProps, Text, type Theme, useTheme, View} from 'vantel';

/** Some fields of the form on a panel. */
export function FormSection({title, children}: {title?: string; children: ReactNode}) {
  const looks = useTheme(sectionLooks);
  return (
    <View style={looks.section}>
      {title !== undefined && <Text style={looks.title}>{title}</Text>}
      <View style={looks.panel}>{children}</View>
    </View>
  );
}

/** Inputs end where the rows' texts end. */
export const atTheEnd = {flex: 1, textAlign: 'right'} as const;

/** A choice from options, in a row of the form. */
export const RowChoice = <Value extends OptionValue>(props: OptionFieldProps<Value>) => (
  <View style={styles.choice}>
    <OptionField textStyle={atTheEnd} {...props} />
  </View>
);

/** A choice from a tree, in a row of the form. */
export const TreeChoice = <Node extends object, Value>(props: CascaderProps<Node, Value>) => (
  <View style={styles.tree}>
    <Cascader drawerHeight={520} {...props} />
  </View>
);

/** What stands below a field whose choices are loaded. */
export function loadHelp({loading, error, reload}: Requested<unknown>, loadingText?: string): ReactNode {
  if (loading) return loadingText;
  if (error === undefined) return undefined;
  return (
    <Text accessibilityRole="button" onPress={() => void reload()}>
      加载失败，点击重试
    </Text>
  );
}

// The row has its own height.
const styles = StyleSheet.create({choice: {flex: 1}, tree: {flex: 1, marginVertical: -10}});

const sectionLooks = (theme: Theme) =>
  StyleSheet.create({
    section: {marginTop: theme.padding_md},
    title: {
      paddingHorizontal: theme.padding_lg,
      paddingBottom: theme.padding_sm,
      fontWeight: '500',
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
      color: theme.color_text_placeholder,
    },
    panel: {paddingHorizontal: theme.padding_lg, backgroundColor: theme.color_bg_white},
  });
