import {SortableList} from '@library/components/SortableList';
import type {ReactNode} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Text, type Theme, useTheme, View} from 'vantel';

type Entry = {id: number | string; name: string};

export type ShownHiddenListProps<Item extends Entry> = {
  shown: readonly Item[];
  hidden: readonly Item[];
  /** A row is moved by a long press anywhere on it, and not at once by its handle. */
  longPress?: boolean;
  shownHead?: ReactNode;
  hiddenHead?: ReactNode;
  onHide: (item: Item) => void;
  onShow: (item: Item) => void;
  onSorted: (shown: readonly Item[]) => void;
  onGrabbed?: (item: Item) => void;
};

type RowProps = {name: string; kind: 'shown' | 'hidden'; isFirst: boolean; onPress: () => void};

function Row({name, kind, isFirst, onPress}: RowProps) {
  const looks = useTheme(listLooks);
  return (
    <View style={looks.row}>
      {!isFirst && <View style={looks.separator} />}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${kind === 'shown' ? '隐藏' : '添加'}${name}`}
        hitSlop={12}
        onPress={onPress}
      >
        <Icon
          name={kind === 'shown' ? 'minus-filled' : 'plus-filled'}
          size={20}
          color={kind === 'shown' ? colors.danger_6 : '#76D672'}
        />
      </Pressable>
      <Text style={[looks.name, kind === 'shown' && looks.besideHandle]} numberOfLines={1}>
        {name}
      </Text>
    </View>
  );
}

/** Which of some things are shown, and in which order. */
export function ShownHiddenList<Item extends Entry>({
  shown,
  hidden,
  longPress,
  shownHead,
  hiddenHead,
  onHide,
  onShow,
  onSorted,
  onGrabbed,
}: ShownHiddenListProps<Item>) {
  const looks = useTheme(listLooks);
  return (
    <>
      {shown.length > 0 && shownHead}
      {shown.length > 0 && (
        <SortableList
          items={shown}
          longPress={longPress}
          handle={
            <View style={looks.handle}>
              <Icon name="drag" size={20} color={colors.grey_9} />
            </View>
          }
          renderItem={(item, at) => (
            <Row name={item.name} kind="shown" isFirst={at === 0} onPress={() => onHide(item)} />
          )}
          onGrabbed={onGrabbed}
          onSorted={onSorted}
        />
      )}
      {hidden.length > 0 && hiddenHead}
      {hidden.map((item, at) => (
        <Row key={item.id} name={item.name} kind="hidden" isFirst={at === 0} onPress={() => onShow(item)} />
      ))}
    </>
  );
}

const listLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      height: 52,
      paddingHorizontal: 16,
      backgroundColor: theme.color_bg_white,
    },
    separator: {
      position: 'absolute',
      top: 0,
      left: 16,
      right: 16,
      height: 1,
      backgroundColor: theme.color_divider_line,
    },
    name: {flex: 1, color: theme.color_text_title, fontSize: theme.font_size_subTitle},
    besideHandle: {marginRight: 36},
    handle: {padding: 16},
  });
