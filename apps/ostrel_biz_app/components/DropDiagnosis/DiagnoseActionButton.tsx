import {useRef} from 'react';
import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, fonts, Text, View} from 'vantel';
import {PopTip, type PopTipHandle} from '../../kit';
import {DiagnoseIcon} from './icons';

export type DiagnoseActionButtonProps = {
  /** For screen readers: the name of the account or plan. */
  label: string;
  onPress: () => void;
  showText?: boolean;
  showTip?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Opens the diagnosis of an account or a plan whose consumption has fallen. */
export function DiagnoseActionButton({
  label,
  onPress,
  showText = false,
  showTip = false,
  style,
}: DiagnoseActionButtonProps) {
  const tip = useRef<PopTipHandle>(null);
  const press = () => {
    onPress();
    tip.current?.close();
  };
  return (
    <View style={style}>
      {showTip && (
        <PopTip
          ref={tip}
          storageKey="diagnose_action_tip_storage_key_v1"
          text="一键获取Pomvar诊断内容"
          onPress={onPress}
        />
      )}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label}
        hitSlop={8}
        style={styles.button}
        onPress={press}
      >
        <DiagnoseIcon />
        {showText && <Text style={styles.text}>诊断</Text>}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  button: {flexDirection: 'row', alignItems: 'center', gap: 2},
  text: {...fonts.h7, color: colors.primary_6},
});
