import type {Id} from '@library/core/id';
import {isRecord} from '@library/core/isRecord';
import {listOf} from '@library/shared/http';
import {singleLines} from '../model/lines';
import type {TextLine} from '../model/types';

/** A report's card about a project. */
export type ProjectFollowCard = {
  readonly card_id: Id;
  readonly report_id: Id;
  readonly report_date: string;
  readonly creator_id: Id;
  readonly creator_name: string;
  readonly department_name?: string;
  /** The report's card, as JSON. */
  readonly card: string;
};

/** The lines under a card. A card that can't be read has none. */
export function linesOf(card: string): readonly TextLine[] {
  try {
    const read: unknown = JSON.parse(card);
    const data = isRecord(read) ? read['data'] : undefined;
    return isRecord(data) ? singleLines(listOf(data['content']).filter(Boolean)) : [];
  } catch {
    return [];
  }
}
