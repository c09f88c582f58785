/*
 * Shows groups that unfold to their options and reports a pressed option together with its group.
 * Which groups are open is state of each `Group`; which option is chosen comes from the caller as
 * `value`, so a press changes the mark only after the caller has passed the new id back.
 * `TwoLevelList` draws the scrolling frame or the empty state and hands its remaining props to
 * every group.
 */
import {type ReactNode, useState} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {Collapse, LoadState} from '../ui';
import {OptionRow} from './OptionRow';
import {isSameValue, type OptionValue} from './options';

export type LevelOption<Id extends OptionValue = OptionValue> = {id: Id; name: string};
export type LevelGroup<Id extends OptionValue = OptionValue> = LevelOption<Id> & {
  children?: readonly LevelOption<Id>[] | null;
};
/** The chosen option, after its group. */
export type TwoLevelChoice<Id extends OptionValue = OptionValue> = readonly [
  LevelOption<Id>,
  LevelOption<Id>,
];

/**
 * Ids of options have to differ across all groups, because `value` names an option without its
 * group.
 */
export type TwoLevelListProps<Id extends OptionValue> = {
  groups: readonly LevelGroup<Id>[];
  /** The id of the chosen option. */
  value?: Id | null;
  /**
   * Shown when there are no groups. A group without options still gets its row.
   */
  emptyText?: string;
  /** Draws a circle beside each option instead of the tick, filled when it is chosen. */
  hasCircles?: boolean;
  /** Replaces the row of an option. */
  renderOption?: (option: LevelOption<Id>, isChosen: boolean, choose: () => void) => ReactNode;
  /**
   * Called on every press of an option, also when it is chosen already, so a second press doesn't
   * take the choice back.
   */
  onChosen: (...choice: TwoLevelChoice<Id>) => void;
};

type GroupProps<Id extends OptionValue> = Omit<TwoLevelListProps<Id>, 'groups' | 'emptyText'> & {
  group: LevelGroup<Id>;
};

/**
 * Given to `OptionRow` as `markSize`, in place of its default of 20.
 */
const TICK = 14;
/** The icon's size: the circle in it is 16 wide. */
const CIRCLE = 21;

/**
 * Copies just these two fields, so that a group reaches `onChosen` without its `children` or other
 * fields from the data.
 */
const only = <Id extends OptionValue>({id, name}: LevelOption<Id>): LevelOption<Id> => ({id, name});

function Group<Id extends OptionValue>({
  group,
  value,
  hasCircles = false,
  renderOption,
  onChosen,
}: GroupProps<Id>) {
  const looks = useTheme(listLooks);
  // Each group keeps its own state, so several can be open at once. All start folded, even the one
  // that holds the chosen option.
  const [isOpen, setOpen] = useState(false);
  // Missing or null `children` count as an empty list. Options with an empty id or no name are
  // left out, but an id of 0 stays. The position of the last row is taken from this filtered list.
  const options = (group.children ?? []).filter(({id, name}) => id !== '' && Boolean(name));
  return (
    <>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        style={looks.group}
        onPress={() => setOpen(!isOpen)}
      >
        <Text numberOfLines={1} style={[looks.name, isOpen && looks.open]}>
          {group.name}
        </Text>
        <Icon name={isOpen ? 'up' : 'down'} size={14} color={looks.arrow.color} />
      </Pressable>
      <Collapse isOpen={isOpen} dropsContent>
        <View style={looks.options}>
          {options.map((option, at) => {
            const isChosen = isSameValue(option.id, value);
            const choose = () => onChosen(only(group), only(option));
            // A custom row gets its key from the `View` around it. `hasCircles` has no effect on
            // such a row.
            return renderOption ? (
              <View key={option.id}>{renderOption(option, isChosen, choose)}</View>
            ) : (
              <OptionRow
                key={option.id}
                label={option.name}
                isChosen={isChosen}
                hasCircle={hasCircles}
                markSize={hasCircles ? CIRCLE : TICK}
                textStyle={looks.text}
                style={[looks.option, at === options.length - 1 && looks.last]}
                onPress={choose}
              />
            );
          })}
        </View>
      </Collapse>
    </>
  );
}

/** Groups that unfold. One option of one group can be chosen. */
export function TwoLevelList<Id extends OptionValue>({groups, emptyText, ...group}: TwoLevelListProps<Id>) {
  return (
    <LoadState isEmpty={groups.length === 0} emptyText={emptyText}>
      <ScrollView>
        {groups.map(one => (
          <Group key={one.id} group={one} {...group} />
        ))}
      </ScrollView>
    </LoadState>
  );
}

/**
 * `arrow` stays outside `StyleSheet.create` because it isn't a style: just its colour is read, for
 * the icon.
 */
const listLooks = (theme: Theme) => {
  // The line below groups and options. `last` comes after `option` in the row's style list, so it
  // takes the line away from the last option.
  const rule = {borderBottomWidth: theme.border_width_light, borderColor: theme.color_divider_line};
  return {
    ...StyleSheet.create({
      group: {
        ...rule,
        flexDirection: 'row',
        alignItems: 'center',
        height: 49,
        marginLeft: 16,
        paddingRight: 16,
      },
      name: {flex: 1, color: theme.color_text_title, fontSize: theme.font_size_base},
      open: {fontWeight: theme.font_weight_semibold},
      options: {backgroundColor: theme.color_ground_light},
      option: {...rule, minHeight: 45, marginLeft: 16, paddingLeft: 0},
      last: {borderBottomWidth: 0},
      text: {fontSize: theme.font_size_base},
    }),
    arrow: {color: theme.grey_8},
  };
};
