/** An index that is not as it should be. */
export type WarnIndexRecord = {
  /** The same for the same warning, whenever it is loaded. */
  readonly businessKey: string;
  readonly businessType?: string;
  readonly indexName?: string;
  readonly startDate?: string;
  readonly endDate?: string;
  /** Values may end in a unit. */
  readonly formInfo?: readonly {readonly name: string; readonly value?: string | number | null}[] | null;
  readonly warnMsg?: string;
};

const units = ['亿元', '万元', '亿', '万', '元'];

/** "1.2亿元" is 1.2 and 亿元. */
export function splitUnit(value: unknown): readonly [number: string, unit: string] {
  const text = String(value ?? '');
  const unit = units.find(one => text.includes(one)) ?? '';
  return [text.replace(unit, ''), unit];
}

export const warnPeriod = ({startDate, endDate}: Pick<WarnIndexRecord, 'startDate' | 'endDate'>) =>
  [startDate, endDate].filter(Boolean).join(' ~ ');
