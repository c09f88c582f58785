import {useRef} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, SwipeRow, type SwipeRowHandle, Text, type Theme, useTheme, View} from 'vantel';
import {CaseMedia} from '../../cases/media/CaseMedia';
import {SmallPicture} from '../../cases/media/pictures';
import {picturesOf} from '../../cases/media/sources';
import {
  type AdCase,
  IMAGE_MODE_GROUP,
  IMAGE_MODE_SMALL,
  IMAGE_MODE_VIDEO_LARGE,
  isNativeCase,
} from '../../cases/model';
import {CaseItemFooter} from '../../cases/rows/CaseItemFooter';
import {ChoiceMark} from './ChoiceMark';

export type MyCaseItemProps = {
  one: AdCase;
  /** Whether the case is chosen; `undefined` unless several are being chosen. */
  isChosen?: boolean;
  onPress: (one: AdCase) => void;
  onStar: (one: AdCase) => void;
  onShare: (one: AdCase) => void;
  onFile: (one: AdCase) => void;
  onUnMark: (one: AdCase) => void;
  /** Called when a swipe begins to show the actions, so that those of another row can close. */
  onSwiped: (row: SwipeRowHandle | null) => void;
};

type ContentProps = {one: AdCase; onPress: () => void};

function Pictures({one, onPress}: ContentProps) {
  const looks = useTheme(itemLooks);
  const isSmall = one.imageMode === IMAGE_MODE_SMALL;
  const pictures = picturesOf(one);
  return (
    <Pressable accessibilityRole="button" style={isSmall && looks.beside} onPress={onPress}>
      <Text numberOfLines={2} style={[looks.title, isSmall && looks.wide]}>
        {one.title}
      </Text>
      {isSmall ? (
        <SmallPicture uri={pictures[0]} />
      ) : (
        <View style={looks.group}>
          {pictures.map((uri, at) => (
            <SmallPicture key={at} uri={uri} />
          ))}
        </View>
      )}
    </Pressable>
  );
}

function Video({one, onPress}: ContentProps) {
  const looks = useTheme(itemLooks);
  return (
    <>
      <Pressable accessibilityRole="button" onPress={onPress}>
        <Text numberOfLines={2} style={looks.title}>
          {one.title}
        </Text>
      </Pressable>
      <CaseMedia one={one} counts={false} />
    </>
  );
}

/** One of the user's favourites. */
export function MyCaseItem({
  one,
  isChosen,
  onPress,
  onStar,
  onShare,
  onFile,
  onUnMark,
  onSwiped,
}: MyCaseItemProps) {
  const looks = useTheme(itemLooks);
  const row = useRef<SwipeRowHandle>(null);
  const act = (action: (one: AdCase) => void) => () => {
    row.current?.closeRow();
    action(one);
  };
  const action = {width: 56, textStyle: looks.action, textProps: {numberOfLines: 2}};
  const press = () => onPress(one);
  // A native case is always a video, whatever its `imageMode`.
  const shown = isNativeCase(one) ? {...one, imageMode: IMAGE_MODE_VIDEO_LARGE} : one;
  const isOfPictures = shown.imageMode === IMAGE_MODE_SMALL || shown.imageMode === IMAGE_MODE_GROUP;
  const footer = <CaseItemFooter one={one} onStar={onStar} onShare={onShare} />;

  return (
    <View style={looks.row}>
      {isChosen !== undefined && (
        <Pressable
          accessibilityRole="checkbox"
          accessibilityLabel={one.title}
          aria-checked={isChosen}
          style={looks.mark}
          onPress={press}
        >
          <ChoiceMark isChosen={isChosen} />
        </Pressable>
      )}
      <SwipeRow
        ref={row}
        style={looks.item}
        right={[
          {...action, text: '添加分类', style: looks.file, onPress: act(onFile)},
          {...action, text: '取消收藏', style: looks.drop, onPress: act(onUnMark)},
        ]}
        swipeGestureBegan={() => onSwiped(row.current)}
        // While several cases are being chosen, a press anywhere on the row counts.
        onPress={isChosen === undefined ? undefined : press}
      >
        {isOfPictures ? (
          <>
            <Pictures one={shown} onPress={press} />
            {footer}
          </>
        ) : (
          <>
            <Video one={shown} onPress={press} />
            <Pressable focusable={false} onPress={press}>
              {footer}
            </Pressable>
          </>
        )}
      </SwipeRow>
    </View>
  );
}

const itemLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {flexDirection: 'row'},
    item: {flex: 1},
    mark: {justifyContent: 'center', paddingHorizontal: 20},
    title: {marginBottom: 8, fontSize: 16, lineHeight: 25, color: theme.color_text_title},
    beside: {flexDirection: 'row', gap: 12, paddingBottom: 8},
    wide: {flex: 2},
    group: {flexDirection: 'row', gap: 6, paddingBottom: 8},
    file: {paddingHorizontal: 10, backgroundColor: colors.primary_5},
    drop: {paddingHorizontal: 10, backgroundColor: colors.danger_6},
    action: {fontSize: 14, lineHeight: 20, textAlign: 'center', color: theme.color_text_white},
  });
