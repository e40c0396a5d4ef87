import { serviceTime } from '../time/serviceClock';
import { dayjs, type DateInput } from './dayjs';

export type TimeLeft = {
  /** In words, such as "5 hours"; empty when there is no time left. */
  text: string;
  hours: number;
  /** Whether the moment has passed. */
  expire: boolean;
};

export function timeLeft(date: DateInput): TimeLeft {
  const now = dayjs(serviceTime());
  const deadline = dayjs(date ?? null);
  if (!deadline.isAfter(now)) return { text: '', hours: 0, expire: deadline.isValid() };
  return { text: deadline.from(now, true), hours: deadline.diff(now, 'hour'), expire: false };
}
