import {SortableList} from '@library/components/SortableList';
import type {ReactNode} from 'react';
import {Pressable, type StyleProp, StyleSheet, type TextStyle} from 'react-native';
import {colors, Icon, Text, type Theme, useTheme, View} from 'vantel';

type Entry = {id: number | string; name: string};

export type ShownHiddenListProps<Item extends Entry> = {
  shown: readonly Item[];
  hidden: readonly Item[];
  /** A row is moved by a long press anywhere on it. By default it is moved by its handle, without a wait. */
  longPress?: boolean;
  /** Draws a line below each row over the whole width. By default shorter lines stand between the rows. */
  isRuled?: boolean;
  nameStyle?: StyleProp<TextStyle>;
  shownHead?: ReactNode;
  hiddenHead?: ReactNode;
  onHide: (item: Item) => void;
  onShow: (item: Item) => void;
  onSorted: (shown: readonly Item[]) => void;
  onGrabbed?: (item: Item) => void;
};

type Looks = Pick<ShownHiddenListProps<Entry>, 'isRuled' | 'nameStyle'>;
type RowProps = Looks & {name: string; isFirst: boolean; onPress: () => void};

function Line({isRuled, isFirst}: Pick<RowProps, 'isRuled' | 'isFirst'>) {
  const looks = useTheme(listLooks);
  if (isRuled) return <View style={[looks.line, looks.rule]} />;
  return !isFirst && <View style={[looks.line, looks.separator]} />;
}

/** A press anywhere on the row moves it to the shown ones. */
function HiddenRow({name, nameStyle, onPress, ...line}: RowProps) {
  const looks = useTheme(listLooks);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`添加${name}`}
      style={looks.row}
      onPress={onPress}
    >
      <Line {...line} />
      <Icon name="plus-filled" size={20} color="#76D672" />
      <Text style={[looks.name, nameStyle]} numberOfLines={1}>
        {name}
      </Text>
    </Pressable>
  );
}

/** Only the icon hides the row: the other parts move it. */
function ShownRow({name, nameStyle, onPress, ...line}: RowProps) {
  const looks = useTheme(listLooks);
  return (
    <View style={looks.row}>
      <Line {...line} />
      <Pressable accessibilityRole="button" accessibilityLabel={`隐藏${name}`} hitSlop={12} onPress={onPress}>
        <Icon name="minus-filled" size={20} color={colors.danger_6} />
      </Pressable>
      <Text style={[looks.name, looks.besideHandle, nameStyle]} numberOfLines={1}>
        {name}
      </Text>
    </View>
  );
}

/** Lets the user choose which items are shown, and in which order. */
export function ShownHiddenList<Item extends Entry>({
  shown,
  hidden,
  longPress,
  isRuled,
  nameStyle,
  shownHead,
  hiddenHead,
  onHide,
  onShow,
  onSorted,
  onGrabbed,
}: ShownHiddenListProps<Item>) {
  const looks = useTheme(listLooks);
  const rowLooks = {isRuled, nameStyle};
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
            <ShownRow {...rowLooks} name={item.name} isFirst={at === 0} onPress={() => onHide(item)} />
          )}
          onGrabbed={onGrabbed}
          onSorted={onSorted}
        />
      )}
      {hidden.length > 0 && hiddenHead}
      {hidden.map((item, at) => (
        <HiddenRow
          key={item.id}
          {...rowLooks}
          name={item.name}
          isFirst={at === 0}
          onPress={() => onShow(item)}
        />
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
    line: {position: 'absolute', backgroundColor: theme.color_divider_line},
    separator: {top: 0, left: 16, right: 16, height: 1},
    rule: {bottom: 0, left: 0, right: 0, height: StyleSheet.hairlineWidth},
    name: {flex: 1, color: theme.color_text_title, fontSize: theme.font_size_subTitle},
    besideHandle: {marginRight: 36},
    handle: {padding: 16},
  });
