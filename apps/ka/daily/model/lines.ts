import type {DailyReportCardItem, LineText} from './types';

export const listOf = <Row>(rows: unknown): readonly Row[] => (Array.isArray(rows) ? rows : []);

const isToDo = (text: LineText) => 'isDone' in text;

/**
 * One entry for each line. Lines below a card also come as their texts alone, with or without a record around them, and
 * to-dos together in one entry, each text with its own tick.
 */
export const singleLines = (lines: unknown): readonly DailyReportCardItem[] =>
  listOf<DailyReportCardItem | LineText | string>(lines).flatMap(entry => {
    const line = typeof entry === 'string' ? {text: entry} : entry;
    if (!('card_type' in line)) return {card_type: 'text', data: {content: [line]}};
    const texts = listOf<LineText>(line.data?.['content']);
    // With a tick of its own the entry is one line, and its texts are parts, such as bold ones.
    const isOneLine = line.card_type !== 'todo_list' || line.data?.['isDone'] !== undefined;
    if (isOneLine || !texts.some(isToDo)) return line;
    return texts.map(text => ({...line, data: {...line.data, isDone: text.isDone, content: [text]}}));
  });
