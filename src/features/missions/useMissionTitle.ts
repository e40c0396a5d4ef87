import messages, { useText } from '#/i18n/messages';

export function useMissionTitle() {
  const text = useText();
  return (counter?: number) => `${text(messages.app.missionsTab.historyList.itemTitle)} ${counter ?? ''}`.trim();
}
