import {StyleSheet} from 'react-native';
import {Button, type Theme, useTheme, View} from 'vantel';
import {webStyle} from 'vantel/inner';

export type FilterButtonsProps = {
  onReset: () => void;
  onConfirm: () => void;
  /** The reset stands on a light brand colour, not on grey. */
  isTinted?: boolean;
};

/** At the foot of a filter's panel. */
export function FilterButtons({onReset, onConfirm, isTinted = false}: FilterButtonsProps) {
  const looks = useTheme(buttonLooks);
  return (
    <View style={looks.buttons}>
      <Button
        title="重置"
        type={isTinted ? 'tint' : 'normal'}
        style={[looks.button, !isTinted && looks.reset]}
        textStyle={looks.resetText}
        onPress={onReset}
      />
      <Button title="确定" style={looks.button} onPress={onConfirm} />
    </View>
  );
}

const buttonLooks = (theme: Theme) =>
  StyleSheet.create({
    // In sight also where the panel is higher than the screen, and scrolls.
    buttons: webStyle({
      position: 'sticky',
      bottom: 0,
      flexDirection: 'row',
      gap: theme.padding_lg,
      padding: theme.padding_md,
      backgroundColor: theme.color_bg_white,
    }),
    button: {flex: 1},
    reset: {backgroundColor: theme.color_bg_base},
    resetText: {color: theme.color_brand_primary},
  });
