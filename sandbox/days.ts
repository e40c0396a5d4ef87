/** The midnight that begins a later day, in this machine's time zone. */
export function daysAfter(date: string, days: number): Date {
  const day = new Date(date);
  return new Date(day.getFullYear(), day.getMonth(), day.getDate() + days);
}

export const isToday = (date: string) => new Date(date).toDateString() === new Date().toDateString();
