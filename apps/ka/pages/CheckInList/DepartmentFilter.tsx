import type {Id} from '@library/core/id';
import {useRequest} from '@library/shared/data';
import {call} from '@library/shared/http';
import {
  buildDeptTree,
  DepartmentNodeType,
  DeptLabel,
  type DeptNode,
  DeptSheet,
  snakeDept,
} from '@library/shared/org';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {gatewayApi} from '../../app/api';

const everybody: DeptNode = {label: '全部', value: '', type: DepartmentNodeType.lastDepartment};
const none: readonly DeptNode[] = [];

type DepartmentFilterProps = {value: Id | undefined; onChange: (departmentId: Id | undefined) => void};

/** Chooses the department whose visits are shown. */
export function DepartmentFilter({value, onChange}: DepartmentFilterProps) {
  const looks = useTheme(filterLooks);
  const [isOpen, setOpen] = useState(false);
  const [path, setPath] = useState<readonly DeptNode[]>([everybody]);
  const tree = useRequest<readonly DeptNode[]>({
    request: async () => [
      everybody,
      ...buildDeptTree((await call(gatewayApi.getDeptTree, {}))?.items, snakeDept),
    ],
    defaultData: none,
    trigger: [],
  });
  const open = () => {
    if (tree.error) void tree.reload();
    setOpen(true);
  };
  return (
    <View style={looks.bar}>
      <Text style={looks.name}>部门</Text>
      <DeptLabel
        label={value === undefined ? everybody.label : path.map(({label}) => label).join('-')}
        iconName={isOpen ? 'up' : 'down'}
        style={looks.value}
        onPress={open}
      />
      <DeptSheet
        hideEmployees
        visible={isOpen}
        tree={tree.data}
        value={path.map(node => node.value)}
        onClose={() => setOpen(false)}
        onConfirm={chosen => {
          setPath(chosen);
          onChange(chosen.at(-1)?.value || undefined);
        }}
      />
    </View>
  );
}

const filterLooks = (theme: Theme) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 24,
      height: 44,
      marginBottom: 10,
      paddingHorizontal: 16,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: theme.color_divider_line,
      backgroundColor: theme.color_bg_white,
    },
    name: {fontSize: theme.font_size_base, color: theme.color_text_placeholder},
    value: {justifyContent: 'flex-end'},
  });
