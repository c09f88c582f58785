import {FilterButtons} from '@library/shared/filters';
import {OptionRow} from '@library/shared/pickers';
import {useState} from 'react';
import {StyleSheet, useWindowDimensions} from 'react-native';
import {type Theme, useTheme, View} from 'vantel';
import {createTree} from '../../components/tree';
import {TreeColumns} from '../../components/TreeColumns';
import {type Category, choices} from './api';
import type {ChosenCategory} from './loadLeads';

/** Moves the category 其他 to the end. */
function othersLast(categories: readonly Category[]): readonly Category[] {
  const others = categories.find(({name}) => name === '其他');
  return others ? [...categories.filter(one => one !== others), others] : categories;
}

const createCategories = () =>
  createTree(async kind => {
    const categories = await choices.categories(kind);
    return kind === undefined ? othersLast(categories) : categories;
  });

/** The height of the header and the bar, and of some room below the panel. */
const ABOVE = 140;

type CategoryPanelProps = {
  value: readonly ChosenCategory[];
  onConfirm: (chosen: readonly ChosenCategory[]) => void;
};

/** Filters leads by the kind of store. Only the second level can be chosen. */
export function CategoryPanel({value, onConfirm}: CategoryPanelProps) {
  const looks = useTheme(panelLooks);
  const [tree] = useState(createCategories);
  const [picked, pick] = useState(value);
  const {height} = useWindowDimensions();
  return (
    <View style={[looks.panel, {maxHeight: height - ABOVE}]}>
      <TreeColumns
        tree={tree}
        opened={value[0]?.parent}
        renderLeaf={({code, name}, parent) => {
          const isChosen = picked.some(one => one.code === code);
          return (
            <OptionRow
              key={code}
              isCheckBox
              hasCircle
              label={name}
              isChosen={isChosen}
              onPress={() =>
                pick(isChosen ? picked.filter(one => one.code !== code) : [...picked, {code, parent}])
              }
            />
          );
        }}
      />
      <FilterButtons isTinted onReset={() => pick([])} onConfirm={() => onConfirm(picked)} />
    </View>
  );
}

const panelLooks = (theme: Theme) =>
  StyleSheet.create({panel: {height: 500, backgroundColor: theme.color_bg_white}});
