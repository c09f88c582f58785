import {isRecord} from '@library/core/isRecord';

/** The title that a page tells in a message of its own. Any page may say anything. */
export function titleIn(message: string): string {
  try {
    const told: unknown = JSON.parse(message);
    if (!isRecord(told) || told['type'] !== 'setTitle') return '';
    return typeof told['title'] === 'string' ? told['title'] : '';
  } catch {
    return '';
  }
}
