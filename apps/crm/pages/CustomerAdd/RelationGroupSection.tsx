import type {RelationGroupProps} from './sections';

export function RelationGroupSection(_props: RelationGroupProps) {
  return null;
}
