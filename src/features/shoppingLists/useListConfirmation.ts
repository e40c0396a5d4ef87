import { nameInSentence } from '#/core/text/nameInSentence';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { askUser } from '#/ui/askUser';

const { modal, commons } = messages.app;

/** Asks before what can't be undone. */
export function useListConfirmation() {
  const text = useText();
  return (deed: 'cleanList' | 'deleteList' | 'leaveList', listName?: string) => {
    const { title, desc }: Record<'title' | 'desc', TextDescriptor> = modal[deed];
    return askUser(text(title, { listName: nameInSentence(listName) }), text(desc), [
      { text: text(commons.navigation.cancel), style: 'cancel' },
      { text: text(commons.navigation[deed]), style: 'destructive' },
    ]);
  };
}
