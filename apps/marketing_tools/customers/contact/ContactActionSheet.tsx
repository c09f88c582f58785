import {BottomSheet} from '@library/shared/ui';
import {Pressable, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

export type ContactActions = {
  title: string;
  options: readonly string[];
  onPress: (option: string) => void;
};

/** Ways to reach a customer, in a block that floats above the one to cancel. Its owner closes it by any press. */
export function ContactActionSheet({actions, onClose}: {actions?: ContactActions; onClose: () => void}) {
  const looks = useTheme(sheetLooks);
  // It goes at once: what was chosen comes next.
  if (!actions) return null;
  const {title, options, onPress} = actions;
  return (
    <BottomSheet key={options.join()} visible cancelText="" style={looks.sheet} onClose={onClose}>
      <View style={looks.block}>
        {!!title && <Text style={looks.title}>{title}</Text>}
        {options.map((option, at) => (
          <Pressable
            key={at}
            accessibilityRole="button"
            style={[looks.row, at > 0 && looks.ruled]}
            onPress={() => {
              onClose();
              onPress(option);
            }}
          >
            <Text style={looks.option}>{option}</Text>
          </Pressable>
        ))}
      </View>
      <Pressable accessibilityRole="button" style={[looks.block, looks.row]} onPress={onClose}>
        <Text style={looks.option}>取消</Text>
      </Pressable>
    </BottomSheet>
  );
}

const sheetLooks = (theme: Theme) =>
  StyleSheet.create({
    sheet: {paddingHorizontal: 8, backgroundColor: 'transparent'},
    block: {marginBottom: 8, borderRadius: 14, overflow: 'hidden', backgroundColor: theme.color_bg_white},
    title: {
      paddingVertical: 14,
      fontSize: 16,
      textAlign: 'center',
      color: theme.color_text_placeholder,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: theme.grey_4,
    },
    row: {alignItems: 'center', paddingVertical: 16},
    ruled: {borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: theme.grey_4},
    option: {fontSize: 15, lineHeight: 23, color: theme.color_brand_primary},
  });
