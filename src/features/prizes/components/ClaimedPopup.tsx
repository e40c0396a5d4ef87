import { useState } from 'react';
import type { LotteryPrizeData } from '#/api/proto/tobrin/gamification/v1/lottery';
import { PrizeCup } from '#/assets/illustrations/PrizeCup';
import messages, { useText } from '#/i18n/messages';
import { Popup } from '#/ui/modal/Popup';
import { usePrizeName } from '../usePrizeName';

type Props = { tier: LotteryPrizeData; isClaimed: boolean; isShipped?: boolean; onClose?: () => void };

/** Shows once, when the claim has gone through. */
export function ClaimedPopup({ tier, isClaimed, isShipped, onClose }: Props) {
  const text = useText();
  const prize = usePrizeName(tier);
  const [isClosed, setIsClosed] = useState(false);
  const {
    challenges: {
      claim: { done },
    },
    commons,
  } = messages.app;

  function close() {
    setIsClosed(true);
    onClose?.();
  }

  return (
    <Popup
      isVisible={isClaimed && !isClosed}
      image={() => <PrizeCup level={tier.level} size={120} />}
      title={text(done.title, { prize })}
      description={text(isShipped ? done.shipped : done.paid)}
      buttonCloseText={text(commons.navigation.close)}
      onClosePress={close}
    />
  );
}
