import messages, { useText } from '#/i18n/messages';
import { PS } from '#/ui/text/Text';
import { colors } from '#/ui/theme/theme';
import { DetailRow, ElementFrame, amountChips, type ElementProps } from './ElementFrame';

const { elements, noValue } = messages.app.history;

/** A trophy's reward. One that was paid for each photographed item lists the items. */
export function ElementChallenge(props: ElementProps) {
  const text = useText();
  const { achievement, extra_challenge_information: details, points = 0, cash = 0 } = props.data;
  const hasImage = details?.image_recycling_id !== '';
  const count = (hasImage && details?.reward_per_item && details.items_count) || 0;
  const share = amountChips({ ...props, data: { ...props.data, points: points / count, cash: cash / count } }, '+');

  return (
    <ElementFrame
      icon="challenge"
      color={colors.MAIN_YELLOW_300}
      title={achievement?.name}
      subtitle={hasImage && !details?.reward_per_item ? text(elements.challenge.label) : undefined}
      chips={amountChips(props)}
    >
      {Array.from({ length: count }, (_, index) => (
        <DetailRow
          key={index}
          isPale
          label={details?.listOfValidCodes[0]}
          chips={share.length ? share : <PS numberOfLines={1}>{text(noValue)}</PS>}
        />
      ))}
    </ElementFrame>
  );
}
