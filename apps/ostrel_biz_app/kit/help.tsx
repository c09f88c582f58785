import appEventBus from '@library/core/eventBus';
import type {ReactNode} from 'react';
import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, Dialog, Icon, View} from 'vantel';
import {TRIGGER_PV} from '../events';

/** One text, or several with a label each. */
export type Help = string | readonly {label?: string; text: string}[];

export function showHelpInfo(help: Help | undefined) {
  if (!help?.length) return;
  const lines =
    typeof help === 'string' ? [help] : help.map(({label, text}) => (label ? `${label}：${text}` : text));
  Dialog.alert({showTitle: false, size: 'md', content: lines.join('\n'), okText: '我知道了'});
}

export type QuestionMarkProps = {
  helpInfo: Help | undefined;
  /** An icon, or a dashed line under the text that is explained. */
  type?: 'icon' | 'underline';
  color?: string;
  disabled?: boolean;
  /** Stands in a tab, which says the help to screen readers: they find no button within it. */
  isWithin?: boolean;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  underLineStyle?: StyleProp<ViewStyle>;
};

/** Explains a figure when it is pressed. */
export function QuestionMark({
  helpInfo,
  type = 'icon',
  color = colors.grey_10,
  disabled = false,
  isWithin = false,
  children,
  style,
  underLineStyle,
}: QuestionMarkProps) {
  const isIcon = type === 'icon';
  if (isIcon && disabled) return null;
  const press = () => {
    showHelpInfo(helpInfo);
    appEventBus.emit(TRIGGER_PV);
  };
  const hasLine = !disabled && Boolean(helpInfo?.length);
  return (
    <Pressable
      accessibilityRole={isWithin ? undefined : 'button'}
      accessibilityLabel={isIcon && !isWithin ? '说明' : undefined}
      hitSlop={8}
      disabled={disabled}
      style={style}
      onPress={press}
    >
      {isIcon ? (
        <Icon name="question-outline" size={14} color={color} />
      ) : (
        <View style={hasLine && [styles.underlined, underLineStyle]}>{children}</View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  underlined: {borderBottomWidth: 1, borderStyle: 'dashed', borderColor: colors.grey_8},
});
