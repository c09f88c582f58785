import {isRecord} from '@library/core/isRecord';
import {ownNamesOf} from '../../app/ownNames';
import {settings} from '../../settings';

/** Our names for the messages that the analysis pages send to the app. */
export type H5EventType = keyof typeof settings.analysisMessages;

type Entries = Readonly<Record<string, unknown>>;

/** A handler for each type of message. `data` is the message's record, empty if it has none. */
export type MessageHandlers = {readonly [Type in H5EventType]?: (data: Entries) => void};

/**
 * Does what the page asks for; a message that isn't for this page does nothing. Says whether it could be read: web
 * views carry other messages, too, but all of them are JSON.
 */
export function handleMessage(text: string, handlers: MessageHandlers): boolean {
  let message: unknown;
  try {
    message = JSON.parse(text);
  } catch {
    return false;
  }
  if (!isRecord(message)) return true;
  const {data} = message;
  const types = ownNamesOf(settings.analysisMessages, message['type']) as H5EventType[];
  const type = types.find(one => handlers[one]);
  if (type) handlers[type]?.(isRecord(data) && !Array.isArray(data) ? data : {});
  return true;
}
