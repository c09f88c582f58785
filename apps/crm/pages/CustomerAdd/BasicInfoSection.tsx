import type {BasicInfoProps} from './sections';

export function BasicInfoSection(_props: BasicInfoProps) {
  return null;
}
