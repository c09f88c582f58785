import {useRef} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, SwipeRow, type SwipeRowHandle, Text, type Theme, useTheme, View} from 'vantel';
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

export type MyCaseItemProps = {
  one: AdCase;
  onOpen: (one: AdCase) => void;
  onStar: (one: AdCase) => void;
  onShare: (one: AdCase) => void;
  onFile: (one: AdCase) => void;
  onUnMark: (one: AdCase) => void;
  /** Its actions have been uncovered: those of another row close. */
  onSwiped: (row: SwipeRowHandle | null) => void;
  /** While several are chosen: whether this one is. A press changes it, and does nothing else. */
  isChosen?: boolean;
  onToggle: (one: AdCase) => void;
};

const isOfPictures = ({imageMode}: AdCase) =>
  imageMode === IMAGE_MODE_SMALL || imageMode === IMAGE_MODE_GROUP;

/** One of the user's favourites. */
export function MyCaseItem({
  one,
  onOpen,
  onStar,
  onShare,
  onFile,
  onUnMark,
  onSwiped,
  isChosen,
  onToggle,
}: MyCaseItemProps) {
  const looks = useTheme(itemLooks);
  const row = useRef<SwipeRowHandle>(null);
  const isChoosing = isChosen !== undefined;
  const act = (action: (one: AdCase) => void) => () => {
    row.current?.closeRow();
    action(one);
  };
  const content = (
    <View style={looks.item}>
      <Pressable accessibilityRole="button" disabled={isChoosing} onPress={() => onOpen(one)}>
        <Text numberOfLines={2} style={looks.title}>
          {one.title}
        </Text>
        {isOfPictures(one) && (
          <View style={looks.pictures}>
            {picturesOf(one).map((uri, at) => (
              <SmallPicture key={at} uri={uri} />
            ))}
          </View>
        )}
      </Pressable>
      {!isOfPictures(one) && (
        <CaseMedia
          one={isNativeCase(one) ? {...one, imageMode: IMAGE_MODE_VIDEO_LARGE} : one}
          counts={false}
        />
      )}
      <CaseItemFooter one={one} onStar={onStar} onShare={onShare} />
    </View>
  );

  if (isChoosing) {
    return (
      <Pressable
        accessibilityRole="checkbox"
        accessibilityLabel={one.title}
        aria-checked={isChosen}
        style={looks.choice}
        onPress={() => onToggle(one)}
      >
        <ChoiceMark isChosen={isChosen} />
        <View style={looks.untouched}>{content}</View>
      </Pressable>
    );
  }
  return (
    <SwipeRow
      ref={row}
      disableRightSwipe
      right={[
        {text: '添加分类', width: 56, style: looks.file, textStyle: looks.action, onPress: act(onFile)},
        {text: '取消收藏', width: 56, style: looks.drop, textStyle: looks.action, onPress: act(onUnMark)},
      ]}
      onRowOpen={() => onSwiped(row.current)}
    >
      {content}
    </SwipeRow>
  );
}

export function ChoiceMark({isChosen}: {isChosen: boolean}) {
  const looks = useTheme(itemLooks);
  return (
    <View style={[looks.mark, isChosen && looks.marked]}>
      {isChosen && <Icon name="check" size={14} color={looks.action.color} />}
    </View>
  );
}

const itemLooks = (theme: Theme) =>
  StyleSheet.create({
    item: {backgroundColor: theme.color_bg_white},
    title: {paddingRight: 14, paddingBottom: 8, fontSize: 16, lineHeight: 25, color: theme.color_text_title},
    pictures: {flexDirection: 'row', gap: 6, paddingRight: 14},
    choice: {flexDirection: 'row', alignItems: 'center', gap: 12},
    untouched: {flex: 1, pointerEvents: 'none'},
    mark: {
      alignItems: 'center',
      justifyContent: 'center',
      width: 20,
      height: 20,
      borderWidth: 1,
      borderRadius: 10,
      borderColor: theme.color_text_placeholder,
    },
    marked: {borderColor: theme.color_brand_primary, backgroundColor: theme.color_brand_primary},
    file: {backgroundColor: '#6E55FC'},
    drop: {backgroundColor: '#F44F52'},
    action: {color: theme.color_bg_white, fontSize: 14, textAlign: 'center'},
  });
