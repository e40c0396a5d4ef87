import type { HistoryEntry } from '#/api/records/historyEntry';
import { useSelect } from '#/core/store/useSelect';
import { nameInSentence } from '#/core/text/nameInSentence';
import { selectName } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { colors } from '#/ui/theme/theme';
import { getValuesString } from '../valueChips';
import { ElementFrame, type ElementProps } from './ElementFrame';

const { label, destination } = messages.app.history.elements.transfer;

/** The name of the service's own account. */
const SERVICE = 'Ermolå';

const hasLeft = ({ cash = 0, points = 0 }: HistoryEntry) => cash < 0 || points < 0;

/** An entry names its parties as they were called on its day, and both may have one name: its amounts tell, too. */
export function ElementTransfer({ data, currency, rate }: ElementProps) {
  const text = useText();
  const { from, to } = data;
  const isFromMe = (useSelect(selectName) === from && from !== to) || hasLeft(data);
  return (
    <ElementFrame
      icon="currency"
      color={colors.MAIN_BLUE_300}
      title={text(label)}
      subtitle={
        isFromMe
          ? text(destination.to, { to: nameInSentence(to) })
          : text(destination.from, { from: nameInSentence(from) })
      }
      chips={getValuesString({ values: data, currency, rate, isFromMe })}
    />
  );
}

export function ElementSystem({ data, currency, rate }: ElementProps) {
  const text = useText();
  const { from, to } = data;
  const isFromMe = to === SERVICE;
  return (
    <ElementFrame
      icon="tobrin"
      color={colors.MAIN_GREEN_300}
      title={text(label)}
      subtitle={
        isFromMe || hasLeft(data)
          ? text(destination.to, { to: isFromMe ? to : from })
          : text(destination.from, { from })
      }
      chips={getValuesString({ values: data, currency, rate, isFromMe })}
    />
  );
}
