import type {Id} from '@library/core/id';
import {BottomSheet} from '@library/shared/ui';
import {type ReactNode, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {webStyle} from 'vantel/inner';
import {ReportDeptPicker} from '../pickers/ReportDeptPicker';
import type {CardContainerProps} from './DailyReportCard';

type ScopeSheetProps = {
  visible: boolean;
  title: string;
  height: number;
  deptInfo: CardContainerProps['deptInfo'];
  /** False for salespeople, who see only their own figures. */
  showDeptFilter: boolean;
  deptId: Id | undefined;
  onDeptChange: (deptId: Id) => void;
  onCancel: () => void;
  onConfirm: () => void;
  children: ReactNode;
};

/** Asks whose figures a card shows, and for which time. */
export function ScopeSheet({
  visible,
  title,
  height,
  deptInfo: {deptTree, deptDict, deptLoading, hasFailed, reload},
  showDeptFilter,
  deptId,
  onDeptChange,
  onCancel,
  onConfirm,
  children,
}: ScopeSheetProps) {
  const looks = useTheme(sheetLooks);
  const [isChoosingDept, chooseDept] = useState(false);
  const dept = deptId !== undefined && Object.hasOwn(deptDict, deptId) ? deptDict[deptId] : undefined;
  const deptText = deptLoading ? '部门加载中...' : (dept?.fullDeptName ?? '请选择部门');
  const pressDept = () => {
    if (hasFailed) reload?.();
    if (deptTree.length > 0) chooseDept(true);
  };
  return (
    <>
      <BottomSheet
        visible={visible && !isChoosingDept}
        title={title}
        confirmText="确定"
        height={height}
        hasSafeBottomArea={false}
        style={looks.sheet}
        onClose={onCancel}
        onConfirm={onConfirm}
      >
        {showDeptFilter && (
          <Pressable accessibilityRole="button" style={looks.dept} onPress={pressDept}>
            <Text numberOfLines={1} ellipsizeMode="middle" style={looks.deptName}>
              {deptText}
            </Text>
            <Icon name="down" size={14} color={looks.deptName.color} />
          </Pressable>
        )}
        <View style={looks.content}>{children}</View>
      </BottomSheet>
      <ReportDeptPicker
        visible={visible && isChoosingDept}
        tree={deptTree}
        dept={dept}
        onClose={() => chooseDept(false)}
        onChange={onDeptChange}
      />
    </>
  );
}

type ScopeChoiceProps = {label: string; isChosen: boolean; onPress: () => void};

export function ScopeChoice({label, isChosen, onPress}: ScopeChoiceProps) {
  const looks = useTheme(choiceLooks);
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityState={{checked: isChosen}}
      style={[looks.choice, isChosen && looks.chosen]}
      onPress={onPress}
    >
      <Text style={[looks.text, isChosen && looks.chosenText]}>{label}</Text>
    </Pressable>
  );
}

const sheetLooks = (theme: Theme) =>
  StyleSheet.create({
    // The browser animates a change of height.
    sheet: webStyle({transitionProperty: 'height', transitionDuration: '500ms'}),
    dept: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 4,
      height: 36,
      paddingHorizontal: theme.padding_lg,
    },
    deptName: {
      flexShrink: 1,
      color: theme.color_text_title,
      fontSize: theme.font_size_subContent,
      lineHeight: theme.line_height_subContent,
    },
    content: {flex: 1, paddingHorizontal: theme.padding_lg},
  });

const choiceLooks = (theme: Theme) =>
  StyleSheet.create({
    choice: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      height: 36,
      borderRadius: 4,
      backgroundColor: theme.grey_1,
    },
    chosen: {backgroundColor: theme.primary_1},
    text: {fontSize: theme.font_size_subContent, color: theme.color_text_title},
    chosenText: {color: theme.color_brand_primary},
  });
