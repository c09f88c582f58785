import {plainData} from '@library/common/analytics/plainData';
import {AppLog, LogTag} from '@library/common/log';
import {redact} from '@library/common/security/redact';

export type ConsoleLine = {id: number; time: string; log: string};

const MOST_KEPT = 100;
const LONGEST = 10_000;

const clean = (text: string) => redact(text.length > LONGEST ? `${text.slice(0, LONGEST)}…` : text);

/** The text of a logged value. Of a large record only the beginning is read, so that logging doesn't delay the app. */
function textOf(item: unknown): string {
  try {
    if (item === null || item === undefined) return typeof item;
    if (typeof item !== 'object' || item instanceof Error)
      return typeof item === 'function' ? '' : clean(String(item));
    const record = Array.isArray(item) ? item : {...item};
    return clean(JSON.stringify(redact(plainData(record)), null, 2));
  } catch {
    return typeof item;
  }
}

/** Records the latest lines of the console, the newest first, and copies each into the phone's log. */
export class ConsoleLogRecorder {
  private static instance: ConsoleLogRecorder | undefined;
  private messageQueue: readonly ConsoleLine[] = [];
  private lastId = 0;
  readonly giveBack: () => void;

  constructor(private readonly messageLimit = MOST_KEPT) {
    ConsoleLogRecorder.release();
    ConsoleLogRecorder.instance = this;
    const write = console.log;
    const record = (...items: readonly unknown[]) => {
      if (ConsoleLogRecorder.instance === this) this.keep(items);
      write(...items);
    };
    console.log = record;
    this.giveBack = () => {
      // Another module may have replaced `console.log` since.
      if (console.log === record) console.log = write;
    };
  }

  static shareInstance = () => ConsoleLogRecorder.instance ?? new ConsoleLogRecorder();
  static getAllLogs = () => ConsoleLogRecorder.shareInstance().getAllLogs();

  static clear() {
    if (ConsoleLogRecorder.instance) ConsoleLogRecorder.instance.messageQueue = [];
  }

  /** Removes the recorded lines and restores the console. */
  static release() {
    ConsoleLogRecorder.instance?.giveBack();
    ConsoleLogRecorder.instance = undefined;
  }

  getAllLogs = () => this.messageQueue;

  private keep(items: readonly unknown[]) {
    const texts = items.map(textOf);
    const time = new Date().toTimeString().slice(0, 8);
    this.lastId += 1;
    const line = {id: this.lastId, time, log: texts.join(',')};
    this.messageQueue = [line, ...this.messageQueue].slice(0, this.messageLimit);
    AppLog.debug(LogTag.CONSOLE, ...texts);
  }
}
