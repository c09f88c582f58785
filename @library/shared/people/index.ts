export {AvatarRow, type AvatarRowProps} from './AvatarRow';
export {EmployeeAvatar, type EmployeeAvatarProps} from './EmployeeAvatar';
export {EmployeeChip, type EmployeeChipProps} from './EmployeeChip';
export {openChat} from './openChat';
export {PersonCard, type PersonCardProps} from './PersonCard';
