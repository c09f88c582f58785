import type {Id} from '@library/core/id';
import {useRequest} from '@library/shared/data';
import {isSameValue, OptionRow, useDraft} from '@library/shared/pickers';
import {BottomSheet, FormRow} from '@library/shared/ui';
import {useState} from 'react';
import {Text} from 'vantel';
import type {Tree} from '../../components/tree';
import {TreeColumns} from '../../components/TreeColumns';
import {LABEL_WIDTH} from './labelWidth';

export type TreeRowProps = {
  label: string;
  tree: Tree;
  /** The codes from the first level down. */
  value: readonly Id[];
  disabled: boolean;
  warning: string;
  onChange: (value: readonly Id[]) => void;
};

const none: readonly string[] = [];

/** A row of the form whose value is chosen from a tree. */
export function TreeRow({label, tree, value, disabled, warning, onChange}: TreeRowProps) {
  const [isOpen, setOpen] = useState(false);
  const [picked, pick] = useDraft(value, isOpen);
  const names = useRequest({request: () => tree.namesOf(value), defaultData: none, trigger: [value]});
  const retry = !!names.error && (
    <Text accessibilityRole="button" onPress={() => void names.reload()}>
      加载失败，点击重试
    </Text>
  );
  return (
    <>
      <FormRow
        labelWidth={LABEL_WIDTH}
        required
        label={label}
        content={names.data.join(' / ')}
        placeholder={value.length > 0 && names.isLoading ? '加载中...' : '请选择'}
        disabled={disabled}
        warning={warning}
        help={retry}
        onPress={() => setOpen(true)}
      />
      <BottomSheet
        visible={isOpen}
        title={label}
        height={480}
        canConfirm={picked.length > 1}
        onConfirm={() => {
          onChange(picked);
          setOpen(false);
        }}
        onClose={() => setOpen(false)}
      >
        <TreeColumns
          tree={tree}
          opened={value[0]}
          renderLeaf={({code, name}, parent) => (
            <OptionRow
              key={code}
              label={name}
              isChosen={isSameValue(code, picked[1])}
              onPress={() => pick([parent, code])}
            />
          )}
        />
      </BottomSheet>
    </>
  );
}
