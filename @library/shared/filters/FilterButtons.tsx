import {StyleSheet} from 'react-native';
import {Button, type Theme, useTheme, View} from 'vantel';
import {webStyle} from 'vantel/inner';

export type FilterButtonsProps = {
  onReset: () => void;
  onConfirm: () => void;
  /** Draws the reset button in a light brand colour, not in grey. */
  isTinted?: boolean;
};

/** The buttons 重置 and 确定 at the foot of a filter panel. */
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
    // Sticky, so that the buttons stay in sight where the panel is higher than the screen and scrolls.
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
