/*
 * Draws sample screens for the gallery with the cascader that useKit hands out. The exported
 * functions call that hook while drawing, so they have to be drawn as components. The field is
 * shown at rest, in its three modes and with thousands of options, and the bare core comes last.
 * Handlers write what they get to the log of the gallery.
 */
import {View} from 'react-native';
import type {CaseProps} from '../../tools/gallery/case';
import {manyRegions, regions} from './regions.sample';
import {useKit} from '../../tools/gallery/kits';

export const states = () => {
  const {Cascader} = useKit();
  return (
    <View>
      <Cascader label="地区" placeholder="请选择" options={regions} />
      <Cascader label="地区" options={regions} defaultValue={['zj', 'hz', 'xh']} />
      <Cascader label="地区" options={regions} mode="multi-circle" defaultValue={['xh', 'ns']} disabled />
    </View>
  );
};

export const single = ({log}: CaseProps) => {
  const {Cascader} = useKit();
  return (
    <Cascader
      label="地区"
      title="选择地区"
      placeholder="请选择"
      options={regions}
      onChange={(values, nodes) => log('onChange', values, nodes.length)}
    />
  );
};

export const circles = ({log}: CaseProps) => {
  const {Cascader} = useKit();
  return (
    <Cascader
      title="选择地区"
      placeholder="可多选"
      options={regions}
      mode="multi-circle"
      useSelectAll
      onChange={values => log('onChange', values)}
    />
  );
};

export const numbers = ({log}: CaseProps) => {
  const {Cascader} = useKit();
  return (
    <Cascader
      title="选择地区"
      placeholder="可多选"
      options={regions}
      mode="multi-number"
      useSelectAll
      defaultValue={['xh', 'yh']}
      onChange={values => log('onChange', values)}
    />
  );
};

/**
 * Made once for the module, because a list made at each drawing would have the tree built again
 * each time. Ten regions get 500 cities each.
 */
const many = manyRegions(5000);

export const fiveThousand = ({log}: CaseProps) => {
  const {Cascader} = useKit();
  return (
    <Cascader
      title="选择城市"
      placeholder="五千个城市"
      options={many}
      mode="multi-circle"
      useSelectAll
      onChange={values => log('onChange', values.length)}
    />
  );
};

export const core = ({log}: CaseProps) => {
  const {CascaderCore} = useKit();
  // The panel of the core has flex 1 and no height of its own, so this frame has to give it one.
  return (
    <View style={{height: 240}}>
      <CascaderCore options={regions} onChange={values => log('onChange', values)} />
    </View>
  );
};
