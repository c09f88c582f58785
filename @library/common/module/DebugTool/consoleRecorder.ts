import {plainData} from '@library/common/analytics/plainData';
import {AppLog, LogTag} from '@library/common/log';
import {redact} from '@library/common/security/redact';

export type ConsoleLine = {id: number; time: string; log: string};

const MOST_KEPT = 100;
const LONGEST = 10_000;

const clean = (text: string) => redact(text.length > LONGEST ? `${text.slice(0, LONGEST)}…` : text);

/** Of a large record only its beginning is read: whoever writes to the console isn't kept waiting. */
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

/** Keeps the console's latest lines, the newest first, and copies each to the phone's log. */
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
      // Somebody else may have taken the console over since.
      if (console.log === record) console.log = write;
    };
  }

  static shareInstance = () => ConsoleLogRecorder.instance ?? new ConsoleLogRecorder();
  static getAllLogs = () => ConsoleLogRecorder.shareInstance().getAllLogs();

  static clear() {
    if (ConsoleLogRecorder.instance) ConsoleLogRecorder.instance.messageQueue = [];
  }

  /** Forgets all, and leaves the console as it was. */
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
