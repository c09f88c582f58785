import {LoadState} from '@library/shared/ui';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Text, View} from 'vantel';
import {ToolIcon, type ToolName} from '../../LocalLifeKit';

export type FooterButton = {text: string; icon: ToolName; onPress: () => void};

type Props = {
  buttons: readonly (FooterButton | false)[];
  /** Loads the rights again; missing unless that has failed. With them there may be more buttons. */
  onRetry: (() => void) | undefined;
};

/** The buttons for a merchant. There is no bar without any. */
export function Footer({buttons, onRetry}: Props) {
  const shown = buttons.filter(button => button !== false);
  return (
    (shown.length > 0 || !!onRetry) && (
      <View style={styles.footer}>
        {shown.map(({text, icon, onPress}) => (
          <Pressable key={text} accessibilityRole="button" style={styles.button} onPress={onPress}>
            <ToolIcon name={icon} />
            <Text style={styles.text}>{text}</Text>
          </Pressable>
        ))}
        {!!onRetry && <LoadState isSmall hasFailed style={styles.failed} onRetry={onRetry} />}
      </View>
    )
  );
}

const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    height: 50,
    borderTopWidth: 1,
    borderColor: colors.grey_4,
    backgroundColor: colors.white,
  },
  button: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  failed: {flex: 1, minHeight: 0},
  text: {fontSize: 11, lineHeight: 16, color: colors.grey_10},
});
