import type {Id} from '@library/core/id';
import {FilterButtons} from '@library/shared/filters';
import type {DeptNode} from '@library/shared/org';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {CascaderCore, View} from 'vantel';

export type DepartmentPanelProps = {
  tree: readonly DeptNode[];
  value: readonly Id[];
  onConfirm: (path: readonly Id[]) => void;
};

export function DepartmentPanel({tree, value, onConfirm}: DepartmentPanelProps) {
  const [path, setPath] = useState(value);
  return (
    <View>
      <View style={styles.tree}>
        <CascaderCore options={tree} value={path} onChange={setPath} />
      </View>
      <FilterButtons onReset={() => setPath([])} onConfirm={() => onConfirm(path)} />
    </View>
  );
}

const styles = StyleSheet.create({tree: {height: 300}});
