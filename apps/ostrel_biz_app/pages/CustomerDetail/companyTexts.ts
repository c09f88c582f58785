import {toDate} from '@library/shared/dates';
import type {SearchCompanyRecord} from './companyApi';

const DAY = 86_400_000;
const MOST_DAYS = 999;

/** From units of 10,000 yuan, cut off after the second decimal. */
export const formatCapital = (value: number): string =>
  value >= 10_000 ? `${Math.floor(value / 100) / 100}亿元` : `${value}万元`;

export function capitalOf({exyInfoVO}: SearchCompanyRecord): string {
  const value = parseFloat(String(exyInfoVO?.registeredCapital ?? '').replaceAll(',', ''));
  return Number.isNaN(value) ? '' : formatCapital(value);
}

/** How long ago the day "YYYY-MM-DD" was; empty for a day to come. */
export function formatCreateDate(text?: string): string {
  if (!text) return '';
  // Rounded, as not every day has 24 hours.
  const days = Math.round((new Date().setHours(0, 0, 0, 0) - toDate(text).setHours(0, 0, 0, 0)) / DAY);
  if (days === 0) return '今天';
  if (days > MOST_DAYS) return `${MOST_DAYS}+天前`;
  return days > 0 ? `${days}天前` : '';
}

export function regionOf({province, city}: SearchCompanyRecord): string {
  if (!province || !city) return province || city || '';
  return province === city ? `${city}市` : `${province}- ${city}`;
}
