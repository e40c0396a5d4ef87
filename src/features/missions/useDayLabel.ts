import { formatDateddddMMMD } from '#/core/dates/formatDate';
import { useInLanguage } from '#/core/locale/useInLanguage';
import messages, { useText } from '#/i18n/messages';

const DAY = 24 * 60 * 60 * 1000;

const { expireToday, expireTomorrow, expireYesterday } = messages.app.missionTab.historyList;
const NEAR_DAYS = [expireYesterday, expireToday, expireTomorrow];

const utcDaysUntil = (date: string) => Math.floor(Date.parse(date) / DAY) - Math.floor(Date.now() / DAY);

/** Names a day as the service counts it, in UTC. */
export function useDayLabel() {
  const text = useText();
  const writeDate = useInLanguage(formatDateddddMMMD);
  return (date?: string) => {
    if (!date) return undefined;
    const label = NEAR_DAYS[utcDaysUntil(date) + 1];
    return label ? text(label) : writeDate(date);
  };
}
