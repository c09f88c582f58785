import type {AttachmentProps} from './sections';

export function ReportAttachmentFields(_props: AttachmentProps) {
  return null;
}
