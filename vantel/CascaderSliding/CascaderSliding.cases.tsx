/*
 * Shows the sliding cascader behind a button, started empty, started with a preset path, and with
 * children that load after a press.
 */
import {useState} from 'react';
import type {CascaderSlidingProps} from 'vantel';
import type {CaseProps} from '../../tools/gallery/case';
import {type Department, departments} from './departments.sample';
import {useKit} from '../../tools/gallery/kits';

/**
 * Plays the page's part: it holds `visible` and `value`, and gives the confirmed path back as the
 * next start. `props.value` counts only at the first render.
 */
function Opened({log, ...props}: CaseProps & CascaderSlidingProps<Department>) {
  const {Button, CascaderSliding} = useKit();
  const [visible, setVisible] = useState(false);
  const [value, setValue] = useState(props.value);
  return (
    <>
      <Button title="选择部门" onPress={() => setVisible(true)} />
      <CascaderSliding
        title="部门选择"
        {...props}
        visible={visible}
        value={value}
        onCancel={() => setVisible(false)}
        onMaskPress={() => setVisible(false)}
        onConfirm={(values, path) => {
          log('onConfirm', values, path.length);
          setValue(values);
          setVisible(false);
        }}
      />
    </>
  );
}

export const empty = (props: CaseProps) => <Opened {...props} data={departments} />;
export const preset = (props: CaseProps) => <Opened {...props} data={departments} value={[1, 2, 21, 211]} />;

/** The children of a department arrive when it is pressed. */
export function onDemand(props: CaseProps) {
  const [data, setData] = useState<Department[]>([{value: 1, label: '总部', children: []}]);
  // Any press starts the load. The chosen path stays as it is when the new data comes, because the
  // columns look up children by value in the current data.
  const load = () =>
    setTimeout(() => setData([{value: 1, label: '总部', children: [{value: 2, label: '刚刚加载'}]}]), 300);
  return <Opened {...props} data={data} onPickerChange={load} />;
}
