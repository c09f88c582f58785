import {safeBottom} from '@platform/screen/safeArea';
import {useOneAtATime} from '@library/shared/data';
import {Image, Pressable, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {HintBubble} from './HintBubble';
import {type PosterAction, posterActions, type PosterFile, sendPoster} from './posterActions';

export type PosterBarProps = {
  poster: PosterFile;
  /** The buttons in their order, with `true` or a label that replaces the usual one. */
  actions: Partial<Record<PosterAction, string | true>>;
  /** Called before the action runs. */
  onAction?: (action: PosterAction) => void;
  savedText?: string;
};

/** The buttons at the foot of a poster's page, which save or share the poster. */
export function PosterBar({poster, actions, onAction, savedText}: PosterBarProps) {
  const looks = useTheme(barLooks);
  const send = (action: PosterAction) => {
    onAction?.(action);
    return sendPoster(action, poster, savedText);
  };
  // Each save is a further picture in the gallery.
  const [save] = useOneAtATime(send);
  const entries = Object.entries(actions) as [PosterAction, string | true][];
  return (
    <View style={looks.bar}>
      {entries.map(([action, label], at) => (
        <Pressable
          key={action}
          accessibilityRole="button"
          style={looks.action}
          onPress={() => void (action === 'save' ? save(action) : send(action))}
        >
          <Image source={posterActions[action].icon} style={looks.icon} />
          <Text style={looks.label}>{label === true ? posterActions[action].label : label}</Text>
          {at < entries.length - 1 && <View style={looks.line} />}
        </Pressable>
      ))}
      {entries.at(-1)?.[0] === 'system' && <HintBubble style={looks.hint} />}
    </View>
  );
}

const barLooks = (theme: Theme) =>
  StyleSheet.create({
    bar: {flexDirection: 'row', paddingBottom: safeBottom(), backgroundColor: theme.color_bg_white},
    action: {flex: 1, height: 60, alignItems: 'center', justifyContent: 'center'},
    icon: {width: 20, height: 20},
    label: {marginTop: 4, fontSize: 10, lineHeight: 14, color: theme.color_text_title},
    line: {
      position: 'absolute',
      right: 0,
      top: 21,
      width: StyleSheet.hairlineWidth,
      height: 18,
      backgroundColor: theme.color_divider_line,
    },
    hint: {right: 16, bottom: '100%', marginBottom: -4},
  });
