import {useRequest} from '@library/shared/data';
import {DeptLabel, type DeptLabelProps, DeptSheet} from '@library/shared/org';
import {useState} from 'react';
import {channelEvents, type Place} from '../../events';
import {type DeptPath, getDepartmentName} from './departments';
import {childrenOf, openTree} from './scope';

export type ScopePickerProps = Pick<DeptLabelProps, 'style' | 'textStyle' | 'iconColor' | 'iconName'> & {
  /** The highest departments that can be chosen. */
  roots: DeptPath;
  value: DeptPath;
  onChosen: (path: DeptPath) => void;
  place: Place;
};

/** Chooses a department or a salesperson. The lower levels load when a department is opened. */
export function ScopePicker({roots, value, onChosen, place, ...looks}: ScopePickerProps) {
  const [isOpen, setOpen] = useState(false);
  const ids = value.map(node => node.value);
  const {data: tree, state} = useRequest({
    request: async () => (await openTree(roots, value)).tree,
    defaultData: roots,
    trigger: [ids],
  });
  const open = () => {
    setOpen(true);
    if (state.hasFailed) state.onRetry();
  };
  const choose = (path: DeptPath) => {
    onChosen(path);
    channelEvents.reportDepartmentSelect(place, path.at(-1)?.value ?? '');
  };
  return (
    <>
      <DeptLabel {...looks} label={getDepartmentName(value)} ellipsizeMode="head" onPress={open} />
      <DeptSheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        // Another tree would take away what the user has opened in this one.
        tree={state.isLoading ? [] : tree}
        value={ids}
        loadChildren={async opened => {
          const last = opened.at(-1);
          return last ? childrenOf(last) : [];
        }}
        // All nodes of the tree are `ChannelDeptNode`s.
        onConfirm={path => choose(path as DeptPath)}
      />
    </>
  );
}
