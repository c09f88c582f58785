import {OptionRow, SearchSheet} from '@library/shared/pickers';
import type {LoadStateProps} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import type {AuthRoleOption} from './authApi';

type Roles = readonly AuthRoleOption[];

export type RolePickerProps = {
  visible: boolean;
  options: Roles;
  /** The state in which the roles are loading. */
  state: LoadStateProps;
  defaultValue: Roles;
  onCancelPress: () => void;
  onConfirmPress: (chosen: Roles) => void;
};

/** Chooses one or several roles, including those that not everybody gets. */
export const RolePickerDrawer = ({
  visible,
  options,
  state,
  defaultValue,
  onCancelPress,
  onConfirmPress,
}: RolePickerProps) => (
  <SearchSheet
    multiple
    title="选择角色权限"
    placeholder="请输入权限名"
    height={window => window * 0.86}
    delay={0}
    visible={visible}
    options={options}
    optionsState={state}
    value={defaultValue}
    idOf={({key}) => key}
    labelOf={({value}) => value}
    renderItem={({value, disabled}, {isChosen, onPress}) => (
      <OptionRow
        isCheckBox
        label={value}
        isFaint={disabled}
        isChosen={isChosen}
        style={styles.role}
        onPress={onPress}
      />
    )}
    onClose={onCancelPress}
    onConfirm={onConfirmPress}
  />
);

const styles = StyleSheet.create({role: {minHeight: 46}});
