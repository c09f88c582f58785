import {DeviceUtils} from '@platform/device';
import {plainFetch} from '@platform/plainFetch';
import {settings} from '../config/settings';
import {redact} from '../security/redact';

/** Where something happened: `position` is a short place name, `file` the source file. */
export type MonitorContext = {position?: string; file?: string; [name: string]: unknown};

type Level = 'log' | 'warn' | 'error';

// A lost connection is no fault of the app: failures that speak of one are shown, not reported.
const NETWORK_WORDS = /net|request|connect|timeout|fetch/i;

let user: Record<string, unknown> = {};

export function setUserContext({
  employeeId,
  employeeName,
}: {employeeId?: number; employeeName?: string} = {}) {
  user = employeeId ? {employee_id: String(employeeId), employee_name: employeeName} : {};
}

function textOf(data: unknown): string {
  if (!data) return '';
  if (typeof data === 'string') return data;
  const {message} = data as {message?: unknown};
  return typeof message === 'string' ? message : JSON.stringify(data);
}

/** Reports never disturb what they report on. */
async function send(kind: string, payload: unknown, context: MonitorContext) {
  if (!settings.monitorHost) return;
  try {
    const record = {
      ev_type: kind,
      payload,
      context: {...context, ...user, app_version: DeviceUtils.getAppVersion()},
      deviceId: await DeviceUtils.getDeviceId(),
    };
    await plainFetch(`${settings.monitorHost}/report`, {
      method: 'POST',
      credentials: 'omit',
      headers: {'Content-Type': 'application/json'},
      body: JSON.stringify(redact(record)),
    });
  } catch (error) {
    console.warn('The report was lost', error);
  }
}

/** An error that the user need not have seen. */
export function errorReport(error: unknown, context: MonitorContext = {}) {
  // Also without what can't be written as JSON.
  const clean = redact(error);
  const message = textOf(clean);
  console.error(context.position ?? '', clean);
  if (NETWORK_WORDS.test(message)) return;
  const {name = context.position ?? 'Error', stack} = error instanceof Error ? (clean as Error) : {};
  void send('jserr', {error: {name, message, stack, filename: context.file}}, context);
}

const log =
  (level: Level) =>
  (data: unknown, context: MonitorContext = {}) =>
    void send('log', {level, content: textOf(redact(data))}, context);

export const logger = {log: log('log'), warn: log('warn'), error: errorReport};
