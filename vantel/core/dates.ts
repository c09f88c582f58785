// Days, weeks and months of the phone's local time. A week runs from Monday to Sunday.

export const addDays = (date: Date, days: number) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + days);

export const startOfDay = (date: Date) => addDays(date, 0);
export const startOfWeek = (date: Date) => addDays(date, -((date.getDay() + 6) % 7));
/** The first day of the month, or of one so many months away. */
export const startOfMonth = (date: Date, months = 0) =>
  new Date(date.getFullYear(), date.getMonth() + months, 1);

const justBefore = (date: Date) => new Date(date.getTime() - 1);
export const endOfDay = (date: Date) => justBefore(addDays(date, 1));
export const endOfWeek = (date: Date) => justBefore(addDays(startOfWeek(date), 7));
export const endOfMonth = (date: Date) => justBefore(startOfMonth(date, 1));

export const isSameDay = (one?: Date, other?: Date) =>
  !!one && !!other && startOfDay(one).getTime() === startOfDay(other).getTime();

export const twoDigits = (number: number) => String(number).padStart(2, '0');

export const monthAndDay = (date: Date) => `${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;
export const isoDay = (date: Date) => `${date.getFullYear()}-${monthAndDay(date)}`;
