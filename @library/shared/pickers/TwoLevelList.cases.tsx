/*
 * Gallery case for the two-level list, in a box of fixed height, with the chosen id kept in state.
 */
import {useState} from 'react';
import {View} from 'vantel';
import type {CaseProps} from '../../../tools/gallery/case';
import {TwoLevelList} from './TwoLevelList';

/**
 * The entry with the empty id isn't shown, so 餐饮 unfolds to two options.
 */
const groups = [
  {
    id: 1,
    name: '餐饮',
    children: [
      {id: 11, name: '快餐'},
      {id: 12, name: '火锅'},
      {id: '', name: '没有编号'},
    ],
  },
  {id: 2, name: '美妆', children: [{id: 21, name: '护肤'}]},
];

export function industries({log}: CaseProps) {
  const [value, setValue] = useState<number | string>();
  return (
    <View style={{height: 320}}>
      <TwoLevelList
        groups={groups}
        value={value}
        onChosen={(group, option) => {
          // The option's id alone is enough to mark the row.
          setValue(option.id);
          log('onChosen', group, option);
        }}
      />
    </View>
  );
}
