import {messageTime} from '../format';
import type {ImConversation} from './protocol';

const lastTime = ({lastMessage}: ImConversation) => messageTime(lastMessage?.createdAt ?? 0).getTime() || 0;

/** Pins a conversation, which then comes first, or unpins it and sorts it by its time. */
export function withPin(list: readonly ImConversation[], id: string, pin: boolean): ImConversation[] {
  const at = list.findIndex(one => one.id === id);
  const conversation = list[at];
  if (!conversation) return [...list];
  const changed = {...conversation, isStickOnTop: pin};
  const others = list.toSpliced(at, 1);
  if (pin) return [changed, ...others];
  const time = lastTime(conversation);
  const next = others.findIndex((one, place) => place >= at && !one.isStickOnTop && lastTime(one) <= time);
  return others.toSpliced(next === -1 ? others.length : next, 0, changed);
}

const texts = new WeakMap<ImConversation, string>();

/** The JSON text of a conversation, cached by the record, because a message changes only one of maybe thousands. */
function textOf(conversation: ImConversation): string {
  const known = texts.get(conversation);
  if (known !== undefined) return known;
  const text = JSON.stringify(conversation);
  texts.set(conversation, text);
  return text;
}

export const listAsText = (list: readonly ImConversation[]): string => `[${list.map(textOf).join()}]`;

/** The new list, in which unchanged conversations are the old objects, so that only the others are drawn again. */
export function keepUnchanged(
  old: readonly ImConversation[],
  list: readonly ImConversation[],
): ImConversation[] {
  const known = new Map(old.map(one => [one.id, one]));
  return list.map(one => {
    const before = known.get(one.id);
    return before && (before === one || textOf(before) === textOf(one)) ? before : one;
  });
}
