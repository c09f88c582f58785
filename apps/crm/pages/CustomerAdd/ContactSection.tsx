import type {SectionProps} from './sections';

export function ContactSection(_props: SectionProps) {
  return null;
}
