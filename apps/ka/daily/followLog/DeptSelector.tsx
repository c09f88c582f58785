import type {Id} from '@library/core/id';
import {DeptLabel} from '@library/shared/org';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {type Theme, useTheme, View} from 'vantel';
import {useDailyReportContext} from '../list/DailyReportContext';
import {ReportDeptPicker} from '../pickers/ReportDeptPicker';

type DeptSelectorProps = {deptId?: Id; onChange: (deptId: Id) => void};

/** Chooses the department whose reports are shown. */
export function DeptSelector({deptId, onChange}: DeptSelectorProps) {
  const looks = useTheme(selectorLooks);
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);

  const {deptTree, deptDict, hasFailed, reload} = useDailyReportContext();
  const dept = deptId !== undefined && Object.hasOwn(deptDict, deptId) ? deptDict[deptId] : undefined;
  const open = () => {
    if (hasFailed) reload?.();
    setOpen(true);
  };
  return (
    <View style={looks.bar}>
      <DeptLabel
        title="请选择部门"
        label={dept?.fullDeptName ?? (deptId === undefined ? '请选择部门' : '')}
        ellipsizeMode="head"
        iconName={isOpen ? 'up-filled' : 'down-filled'}
        iconColor={looks.name.color}
        textStyle={looks.name}
        onPress={open}
      />
      <ReportDeptPicker visible={isOpen} tree={deptTree} dept={dept} onClose={close} onChange={onChange} />
    </View>
  );
}

const selectorLooks = (theme: Theme) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      height: 40,
      paddingHorizontal: theme.padding_md,
      backgroundColor: theme.color_bg_white,
    },
    name: {color: theme.color_text_content, fontSize: theme.font_size_h5},
  });
