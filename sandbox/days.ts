export const DAY = 24 * 60 * 60 * 1000;

/** The moment so many days from now, or before it. */
export const inDays = (days: number) => new Date(Date.now() + days * DAY).toISOString();

/** The midnight that begins a later day, in this machine's time zone. */
export function daysAfter(date: string, days: number): Date {
  const day = new Date(date);
  return new Date(day.getFullYear(), day.getMonth(), day.getDate() + days);
}

export const isToday = (date: string) => new Date(date).toDateString() === new Date().toDateString();
