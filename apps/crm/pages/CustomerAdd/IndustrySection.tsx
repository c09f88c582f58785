import type {SectionProps} from './sections';

export function IndustrySection(_props: SectionProps) {
  return null;
}
