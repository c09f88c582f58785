import {memo} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from 'vantel';
import {CaseMedia} from '../media/CaseMedia';
import {SmallPicture} from '../media/pictures';
import {coverOf, picturesOf} from '../media/sources';
import {
  type AdCase,
  IMAGE_MODE_GROUP,
  IMAGE_MODE_LARGE,
  IMAGE_MODE_SMALL,
  IMAGE_MODE_VIDEO_LARGE,
  IMAGE_MODE_VIDEO_VERTICAL,
} from '../model';
import {type CaseActions, CaseItemFooter} from './CaseItemFooter';
import {CaseTags} from './CaseTags';

export type CaseItemProps = CaseActions & {
  one: AdCase;
  onOpen: (one: AdCase) => void;
  /** Passed on to `CaseItemFooter`. */
  isSeen?: boolean;
};

/** A press anywhere on the case opens it. */
function CaseItemWithGraphic({one, onOpen}: CaseItemProps) {
  const looks = useTheme(itemLooks);
  return (
    <Pressable accessibilityRole="button" style={looks.head} onPress={() => onOpen(one)}>
      <View style={looks.beside}>
        <Text style={[looks.title, looks.wide]}>{one.title}</Text>
        <SmallPicture uri={picturesOf(one)[0] ?? coverOf(one)} />
      </View>
      <CaseTags one={one} />
    </Pressable>
  );
}

function CaseItemWithPictures({one, onOpen}: CaseItemProps) {
  const looks = useTheme(itemLooks);
  return (
    <Pressable accessibilityRole="button" style={looks.head} onPress={() => onOpen(one)}>
      <Text style={looks.title}>{one.title}</Text>
      <CaseTags one={one} />
      <View style={looks.group}>
        {picturesOf(one).map((uri, at) => (
          <SmallPicture key={at} uri={uri} />
        ))}
      </View>
    </Pressable>
  );
}

/** The video handles presses itself. */
function CaseItemWithVideo({one, onOpen}: CaseItemProps) {
  const looks = useTheme(itemLooks);
  return (
    <>
      <Pressable accessibilityRole="button" style={looks.head} onPress={() => onOpen(one)}>
        <Text style={looks.title}>{one.title}</Text>
        <CaseTags one={one} />
      </Pressable>
      <CaseMedia one={one} />
    </>
  );
}

const known: readonly number[] = [
  IMAGE_MODE_SMALL,
  IMAGE_MODE_LARGE,
  IMAGE_MODE_GROUP,
  IMAGE_MODE_VIDEO_LARGE,
  IMAGE_MODE_VIDEO_VERTICAL,
];

function ItemContent(props: CaseItemProps) {
  switch (props.one.imageMode) {
    case IMAGE_MODE_SMALL:
      return <CaseItemWithGraphic {...props} />;
    case IMAGE_MODE_GROUP:
      return <CaseItemWithPictures {...props} />;
    default:
      return <CaseItemWithVideo {...props} />;
  }
}

/** A case in a list of the library, drawn by its `imageMode`. */
export const CaseItem = memo(function CaseItem(props: CaseItemProps) {
  const looks = useTheme(itemLooks);
  const {one, onStar, onShare, isSeen} = props;
  // Without an id the case can't be opened, kept or shared.
  if (!one.id || !known.includes(one.imageMode ?? IMAGE_MODE_VIDEO_LARGE)) return null;
  return (
    <View style={looks.item}>
      <ItemContent {...props} />
      <CaseItemFooter one={one} onStar={onStar} onShare={onShare} isSeen={isSeen} />
    </View>
  );
});

const itemLooks = (theme: Theme) =>
  StyleSheet.create({
    item: {marginBottom: 8, backgroundColor: theme.color_bg_white},
    head: {gap: 10, paddingHorizontal: 16, paddingVertical: 12},
    title: {...fonts.h3, color: theme.color_text_title},
    beside: {flexDirection: 'row', gap: 12, minHeight: 50},
    wide: {flex: 2},
    group: {flexDirection: 'row', gap: 6},
  });
