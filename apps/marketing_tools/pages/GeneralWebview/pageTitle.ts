import {isRecord} from '@library/core/isRecord';

/** The title in a message from the page, which may have any content. */
export function titleIn(message: string): string {
  try {
    const told: unknown = JSON.parse(message);
    if (!isRecord(told) || told['type'] !== 'setTitle') return '';
    return typeof told['title'] === 'string' ? told['title'] : '';
  } catch {
    return '';
  }
}
