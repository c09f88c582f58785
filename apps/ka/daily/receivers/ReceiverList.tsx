/*
 * Lists the people or teams that can be chosen, without holding the selection. `ReceiverList`
 * works out each tick from `value` on every render and reports taps through `onChange`, while
 * `LoadState` gets the state of the request. `ReceiverRows` is the plain list beneath, which knows
 * nothing of loading or ticks and can be used by itself.
 */
import type {Requested} from '@library/shared/data';
import {LoadState} from '@library/shared/ui';
import type {ReactElement} from 'react';
import {FlatList, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme} from 'vantel';

type RowsProps<Item> = {
  items: readonly Item[];
  /**
   * Must be unique within the list and depend on the item's identity alone, since ticks are found
   * by it as well.
   */
  keyOf: (item: Item) => string;
  /** Redraws the rows when it changes. */
  selection: unknown;
  renderItem: (item: Item) => ReactElement;
};

export function ReceiverRows<Item>({items, keyOf, selection, renderItem}: RowsProps<Item>) {
  const looks = useTheme(listLooks);
  return (
    <FlatList
      data={items}
      extraData={selection}
      keyExtractor={keyOf}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      contentContainerStyle={looks.list}
      ListFooterComponent={<Text style={looks.end}>没有更多了</Text>}
      renderItem={({item}) => renderItem(item)}
    />
  );
}

export type ReceiverListProps<Item> = Omit<RowsProps<Item>, 'items' | 'selection' | 'renderItem'> & {
  /** The people or teams that can be chosen. */
  candidates: Requested<readonly Item[]>;
  /**
   * May hold items that aren't among the candidates; they get no row here.
   */
  value: readonly Item[];
  onChange: (item: Item, isSelected: boolean) => void;
  renderItem: (
    item: Item,
    choice: {selected: boolean; onSelected: (isSelected: boolean) => void},
  ) => ReactElement;
};

/** One group of receivers: a tick stands where the page's selection has it, also after a refused tap. */
export function ReceiverList<Item>({
  candidates,
  value,
  onChange,
  keyOf,
  renderItem,
}: ReceiverListProps<Item>) {
  // Keys are compared, not objects, so a chosen item keeps its tick when the candidates hold
  // another object for the same person or team.
  const chosen = new Set(value.map(keyOf));
  // The length is read in every state of the request, so `data` has to be an array during loading
  // and after a failure too.
  return (
    <LoadState {...candidates.state} isEmpty={candidates.data.length === 0}>
      <ReceiverRows
        items={candidates.data}
        keyOf={keyOf}
        selection={value}
        renderItem={item =>
          renderItem(item, {
            selected: chosen.has(keyOf(item)),
            onSelected: isSelected => onChange(item, isSelected),
          })
        }
      />
    </LoadState>
  );
}

const listLooks = (theme: Theme) =>
  StyleSheet.create({
    list: {gap: 12, padding: theme.padding_md},
    end: {
      paddingVertical: theme.padding_md,
      textAlign: 'center',
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_h6,
    },
  });
