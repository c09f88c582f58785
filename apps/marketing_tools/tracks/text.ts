import {secondToISOString} from '../constants/texts';
import type {VisitorTrack} from './types';

type Values = VisitorTrack['contentFilling'];
/** A part of a title: a text, a web address to open, or a link into the app. */
export type TitlePart = {text: string; url?: string; link?: string};
/** A line without a colon is a label alone. */
export type ContentLine = {label: string; value?: string};

const PLACEHOLDER = /\$\{([^{}]+)\}/g;

/** Only the record's own keys, not inherited ones such as `toString`. */
const valueOf = (values: Values, key: string) =>
  values && Object.hasOwn(values, key) ? String(values[key] ?? '') : '';

const hasPlaceholder = (text?: string | null): text is string => !!text && text.search(PLACEHOLDER) >= 0;

const partOf = (key: string, values: Values): TitlePart => {
  const text = valueOf(values, key);
  if (key === 'url' && text) return {text: valueOf(values, 'urlAlias') || '详情链接', url: text};
  const link = key === 'title' && valueOf(values, 'link');
  return link ? {text, link} : {text};
};

const partsOf = (template: string, values: Values) =>
  template
    .split(PLACEHOLDER)
    // Every second piece is a key.
    .map((piece, at): TitlePart => (at % 2 === 0 ? {text: piece} : partOf(piece, values)))
    .filter(({text}) => text);

/** The parts of a title, some of which can be pressed. */
export const titlePartsOf = ({title, originTitle, contentFilling}: VisitorTrack) =>
  hasPlaceholder(originTitle) ? partsOf(originTitle, contentFilling) : [{text: title ?? ''}];

/** The same title as a plain text, with its addresses. */
export const titleOf = ({title, originTitle, contentFilling}: VisitorTrack): string =>
  hasPlaceholder(originTitle)
    ? originTitle.replace(PLACEHOLDER, (_all, key: string) => valueOf(contentFilling, key))
    : (title ?? '');

/** The parts of a suggestion. Of its links only the web address can be pressed. */
export const suggestionPartsOf = ({
  suggestion,
  originSuggestion,
  contentFilling,
}: VisitorTrack): Pick<TitlePart, 'text' | 'url'>[] =>
  hasPlaceholder(originSuggestion)
    ? partsOf(originSuggestion, contentFilling).map(({link: _link, ...part}) => part)
    : [{text: suggestion ?? ''}].filter(({text}) => text);

export const contentLinesOf = ({originContent, contentFilling}: VisitorTrack): ContentLine[] =>
  (originContent || undefined)?.split('\n').map(line => {
    const colon = [':', '：'].find(one => line.includes(one));
    if (!colon) return {label: line};
    const [label = '', placeholder = ''] = line.split(colon);
    return {label, value: valueOf(contentFilling, placeholder.slice(2, -1))};
  }) ?? [];

/** "01 时 02 分 05 秒"; empty if the duration isn't known. */
export function durationText(duration: unknown): string {
  if (typeof duration !== 'number' || !Number.isFinite(duration) || duration < 0) return '';
  const [hours = '00', minutes = '00', seconds = '00'] = secondToISOString(duration);
  return [hours !== '00' && `${hours} 时`, minutes !== '00' && `${minutes} 分`, `${seconds} 秒`]
    .filter(Boolean)
    .join(' ');
}
