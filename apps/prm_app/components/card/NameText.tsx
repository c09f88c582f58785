import {Pressable} from 'react-native';
import {colors, Dialog, Text} from 'vantel';

/** A name in one line; a press shows all of it. */
export const NameText = ({name, title}: {name: string; title: string}) => (
  <Pressable
    accessibilityRole="button"
    onPress={() => Dialog.alert({title, content: name, okText: '我知道了'})}
  >
    <Text style={look} numberOfLines={1}>
      {name}
    </Text>
  </Pressable>
);

const look = {fontSize: 12, lineHeight: 18, color: colors.grey_11};
