import {useRequest} from '@library/shared/data';
import {DeptPicker, type DeptPickerProps} from '@library/shared/org';
import {channelEvents, type Place} from '../../events';
import {type DeptPath, getDepartmentName} from './departments';
import {childrenOf, openTree} from './scope';

export type ScopePickerProps = Pick<DeptPickerProps, 'style' | 'textStyle' | 'iconColor'> & {
  /** The highest that can be chosen. */
  roots: DeptPath;
  value: DeptPath;
  onChosen: (path: DeptPath) => void;
  place: Place;
};

/** Chooses a department or a salesperson. What lies below one is loaded when it is opened. */
export function ScopePicker({roots, value, onChosen, place, ...looks}: ScopePickerProps) {
  const ids = value.map(node => node.value);
  const {data: tree} = useRequest({
    request: async () => (await openTree(roots, value)).tree,
    defaultData: roots,
    trigger: [ids],
    keepData: true,
  });
  const choose = (path: DeptPath) => {
    onChosen(path);
    channelEvents.reportDepartmentSelect(place, path.at(-1)?.value ?? '');
  };
  return (
    <DeptPicker
      {...looks}
      label={getDepartmentName(value)}
      ellipsizeMode="head"
      tree={tree}
      value={ids}
      loadChildren={async opened => {
        const last = opened.at(-1);
        return last ? childrenOf(last) : [];
      }}
      // The tree has only nodes of ours.
      onConfirm={path => choose(path as DeptPath)}
    />
  );
}
