import messages, { formatMessage } from '#/i18n/messages';

const words = messages.app.challenge.AlreadyCompleted;

function wordsOf(typeInterval: string | undefined) {
  if (typeInterval === 'MONTHLY') return [words.monthly, words.month] as const;
  return typeInterval === 'WEEK' ? ([words.weekly, words.week] as const) : ([words.daily, words.day] as const);
}

/** How often a challenge can be done: "weekly" and "week". */
export function getIntervalLocal(typeInterval: string | undefined) {
  const [adjective, noun] = wordsOf(typeInterval);
  return { intervalLocalAdj: formatMessage(adjective), intervalLocal: formatMessage(noun) };
}
