import {useOpenSheet} from '@library/core/navigation';
import {useEffect, useEffectEvent, useMemo, useState} from 'react';
import {CascaderSliding, type CascaderSlidingProps, Toast} from 'vantel';
import {DepartmentNodeType, type DeptNode, followPath, withChildren, withoutEmployees} from './deptTree';

type Children = readonly DeptNode[];

export type DeptSheetProps = Pick<CascaderSlidingProps, 'cancelText' | 'confirmText' | 'zIndex'> & {
  /** It opens as soon as there is a tree. */
  visible: boolean;
  onClose: () => void;
  tree: Children;
  /** The way to what is chosen, from the top. It is shown as far as the tree has it. */
  value: readonly (number | string)[];
  title?: string;
  hideEmployees?: boolean;
  /** Nothing is a choice, too. */
  allowsEmpty?: boolean;
  /** Says that something has to be chosen. */
  emptyText?: string;
  /** Asked once for a department whose children aren't there yet, when it is opened. The tree itself stays as it is. */
  loadChildren?: (path: Children) => Promise<Children>;
  /** A department was opened whose people may have to be loaded, by a press or with the sheet. */
  onOpened?: (path: Children) => void;
  onConfirm: (path: Children) => void;
};

/** What was loaded below the nodes of a tree, by their ways from the top. */
function useLoaded(tree: Children, load: DeptSheetProps['loadChildren']) {
  const [loaded, setLoaded] = useState<readonly {path: Children; children: Children}[]>([]);
  const [asked] = useState(() => new Set<string>());
  const [lastTree, setLastTree] = useState(tree);
  if (tree !== lastTree) {
    setLastTree(tree);
    setLoaded([]);
    asked.clear();
  }
  const whole = useMemo(
    () => loaded.reduce((grown, {path, children}) => withChildren(grown, path, children), tree),
    [tree, loaded],
  );
  const open = async (path: Children) => {
    const last = path.at(-1);
    const key = path.map(({value}) => value).join('/');
    // Below the lowest departments and people there is nobody: a column would stay empty.
    if (!load || last?.type !== DepartmentNodeType.nomaral || asked.has(key)) return;
    if (last.children && last.children.length > 0) return;
    asked.add(key);
    try {
      const children = await load(path);
      setLoaded(old => (asked.has(key) ? [...old, {path, children}] : old));
    } catch {
      // The next press asks again.
      asked.delete(key);
    }
  };
  return {whole, open};
}

/** Chooses a department or a person from a tree. It knows no store. */
export function DeptSheet({
  visible: isAskedFor,
  onClose,
  tree,
  value,
  title = '部门选择',
  hideEmployees = false,
  allowsEmpty = false,
  emptyText = '请选择部门',
  loadChildren,
  onOpened,
  onConfirm,
  ...sheet
}: DeptSheetProps) {
  const {whole, open} = useLoaded(tree, loadChildren);
  const shown = hideEmployees ? withoutEmployees(whole) : whole;
  const visible = isAskedFor && tree.length > 0;
  // Also while it waits for the tree: whoever has gone on doesn't want it any more.
  useOpenSheet(isAskedFor, onClose);

  // A press on a department above marks it: then it is the one that is chosen.
  const [depth, setDepth] = useState<number>();
  const [isTouched, setTouched] = useState(false);
  if (!visible && isTouched) {
    setDepth(undefined);
    setTouched(false);
  }

  const openDepartment = (path: Children) => {
    void open(path);
    onOpened?.(path);
  };
  const begin = useEffectEvent(() => {
    const path = followPath(shown, value);
    const last = path.at(-1);
    const hasAll = hideEmployees || last?.type === DepartmentNodeType.employee || last?.children?.length;
    if (last && path.length === value.length && !hasAll) openDepartment(path);
  });
  useEffect(() => {
    if (visible) begin();
  }, [visible]);

  const confirm = (values: readonly unknown[]) => {
    // Whoever changes nothing keeps the choice, also where the sheet shows only the way to it.
    if (!isTouched && values.length > 0 && values.length < value.length) return onClose();
    // The picker's own entries may carry no more than a label and a value.
    const path = followPath(whole, values.slice(0, depth) as readonly (number | string)[]);
    if (path.length === 0 && !allowsEmpty) return void Toast.info(emptyText);
    onConfirm(path);
    onClose();
  };
  return (
    <CascaderSliding
      {...sheet}
      title={title}
      visible={visible}
      data={shown}
      value={followPath(shown, value).map(node => node.value)}
      onCancel={onClose}
      onMaskPress={onClose}
      onConfirm={confirm}
      onSelectedListChange={(marked, _node, selected) => {
        setTouched(true);
        setDepth(selected.findIndex(entry => entry.value === marked) + 1);
      }}
      onPickerChange={(_value, _node, selected) => {
        setTouched(true);
        setDepth(undefined);
        const path = followPath(
          whole,
          selected.map((entry: {value: unknown}) => entry.value as string),
        );
        if (path.length === 0 || path.length < selected.length) return;
        openDepartment(path);
      }}
    />
  );
}
