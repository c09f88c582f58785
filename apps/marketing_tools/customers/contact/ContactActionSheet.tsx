/*
 * Shows a list of choices in a bottom sheet, with a separate cancel row below it. The parent holds
 * the open state: it passes `actions` to show the sheet and takes them away in `onClose` to hide
 * it. A press hands the option's text to `actions.onPress` and then calls `onClose`. Both shapes
 * of option are brought to one before drawing, so the rows need to know only `text` and
 * `description`.
 */
import {BottomSheet} from '@library/shared/ui';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from 'vantel';

/** The description stands below the text, in smaller letters. */
export type ContactOption = string | {text: string; description: string};

export type ContactActions = {
  title: string;
  options: readonly ContactOption[];
  /** Gets the option's text. */
  onPress: (option: string) => void;
};

/**
 * A plain string gets an empty description, and the row then leaves out its second line.
 */
const textsOf = (option: ContactOption) =>
  typeof option === 'string' ? {text: option, description: ''} : option;

/** Options in a block that floats above the one to cancel. The parent closes it at any press. */
export function ContactActionSheet({actions, onClose}: {actions?: ContactActions; onClose: () => void}) {
  // Stands before the early return, since React needs the same hooks in the same order at every
  // render.
  const looks = useTheme(sheetLooks);
  // Closes without a motion, as the next sheet follows at once.
  if (!actions) return null;
  const {title, onPress} = actions;
  const options = actions.options.map(textsOf);
  // The key is made of the texts: ['A', 'B'] gives 'A,B'. Other options therefore mount a new
  // sheet, while a new array with the same texts keeps the one on the screen.
  return (
    <BottomSheet
      key={options.map(({text}) => text).join()}
      visible
      cancelText=""
      style={looks.sheet}
      onClose={onClose}
    >
      <View style={[looks.block, looks.options]}>
        {!!title && <Text style={looks.title}>{title}</Text>}
        <ScrollView>
          {options.map(({text, description}, at) => (
            <Pressable
              key={at}
              accessibilityRole="button"
              style={[looks.row, at > 0 && looks.ruled]}
              onPress={() => {
                // The handler gets the text and not the position, so two options with equal texts
                // can't be told apart.
                onPress(text);
                onClose();
              }}
            >
              <Text style={looks.option}>{text}</Text>
              {description !== '' && <Text style={looks.description}>{description}</Text>}
            </Pressable>
          ))}
        </ScrollView>
      </View>
      <Pressable accessibilityRole="button" style={[looks.block, looks.row]} onPress={onClose}>
        <Text style={looks.option}>取消</Text>
      </Pressable>
    </BottomSheet>
  );
}

/**
 * `flexShrink` lets the block of options give way when there are many, so that they scroll and the
 * cancel row keeps its place.
 */
const sheetLooks = (theme: Theme) =>
  StyleSheet.create({
    sheet: {paddingHorizontal: 8, backgroundColor: 'transparent'},
    block: {marginBottom: 8, borderRadius: 14, overflow: 'hidden', backgroundColor: theme.color_bg_white},
    options: {flexShrink: 1},
    title: {
      paddingVertical: 14,
      paddingHorizontal: 16,
      fontSize: 16,
      textAlign: 'center',
      color: '#757779',
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: theme.grey_4,
    },
    row: {alignItems: 'center', paddingVertical: 16},
    ruled: {borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: theme.grey_4},
    option: {...fonts.h4, color: theme.color_brand_primary},
    description: {
      paddingHorizontal: 12,
      ...fonts.h7,
      textAlign: 'center',
      color: theme.color_text_placeholder,
    },
  });
