import type {Id} from '@library/core/id';
import {useRequest} from '@library/shared/data';
import {failureText} from '@library/shared/http';
import {isSameValue} from '@library/shared/pickers';
import {LoadState} from '@library/shared/ui';
import {type ReactElement, useState} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import type {Tree, TreeNode} from './tree';

const none: readonly TreeNode[] = [];

export type TreeColumnsProps = {
  tree: Tree;
  /** The node of the first level that is open at first; by default the topmost. */
  opened?: Id | undefined;
  /** Draws a node of the second level. Only these can be chosen. */
  renderLeaf: (leaf: TreeNode, parent: Id) => ReactElement;
};

/** The two levels of a tree in two columns. */
export function TreeColumns({tree, opened, renderLeaf}: TreeColumnsProps) {
  const looks = useTheme(columnLooks);
  const [pressed, open] = useState(opened);
  const top = useRequest({request: tree.top, defaultData: none, trigger: []});
  const current = pressed ?? top.data[0]?.code;
  const leaves = useRequest({
    request: async () => (current === undefined ? none : tree.below(current)),
    defaultData: none,
    trigger: [current],
    skip: current === undefined,
  });
  return (
    <LoadState {...top.state} failedText={failureText(top.error)} isEmpty={top.data.length === 0}>
      <View style={looks.columns}>
        <ScrollView style={looks.top}>
          {top.data.map(({code, name}) => {
            const isCurrent = isSameValue(code, current);
            return (
              <Pressable
                key={code}
                accessibilityRole="button"
                style={[looks.node, isCurrent && looks.current]}
                onPress={() => open(code)}
              >
                <Text style={isCurrent ? looks.currentName : looks.name}>{name}</Text>
              </Pressable>
            );
          })}
        </ScrollView>
        <ScrollView style={looks.leaves}>
          <LoadState
            {...leaves.state}
            failedText={failureText(leaves.error)}
            isEmpty={leaves.data.length === 0}
          >
            {current !== undefined && leaves.data.map(leaf => renderLeaf(leaf, current))}
          </LoadState>
        </ScrollView>
      </View>
    </LoadState>
  );
}

const columnLooks = (theme: Theme) => {
  const name = {fontSize: theme.font_size_subTitle, lineHeight: theme.line_height_subTitle};
  return StyleSheet.create({
    columns: {flex: 1, flexDirection: 'row'},
    top: {flexGrow: 2, flexBasis: 0, backgroundColor: theme.color_bg_base},
    // As high as the options in the other column.
    node: {justifyContent: 'center', minHeight: 52, paddingHorizontal: theme.padding_lg},
    current: {backgroundColor: theme.color_bg_white},
    name: {...name, color: theme.color_text_title},
    currentName: {...name, color: theme.color_brand_primary},
    leaves: {flexGrow: 3, flexBasis: 0},
  });
};
