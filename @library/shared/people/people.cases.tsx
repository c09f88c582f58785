/*
 * Gallery case that shows avatar rows and employee chips below each other with fixed data.
 */
import {AvatarRow, EmployeeChip} from '@library/shared/people';
import {View} from 'vantel';
import type {CaseProps} from '../../../tools/gallery/case';

/**
 * Both rows get the same six ids, so they differ by `showsRest` and `size` alone. The last chip
 * has an empty id.
 */
export const people = ({log}: CaseProps) => (
  <View style={{gap: 12, padding: 12}}>
    <AvatarRow employeeIds={[1000001, 1000002, 1000003, 1000004, 1000005, 1000006]} />
    <AvatarRow showsRest size={24} employeeIds={[1000001, 1000002, 1000003, 1000004, 1000005, 1000006]} />
    <EmployeeChip employeeId={1000012} name="陈晨" />
    <EmployeeChip employeeId={1000002} name="名字很长的商业化销售同事" onPress={() => log('onPress')} />
    <EmployeeChip employeeId="" name="系统" />
  </View>
);
