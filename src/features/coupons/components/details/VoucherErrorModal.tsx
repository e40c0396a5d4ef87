import type { RefusalReading } from '#/api/rest/readRefusal';
import { useLastGiven } from '#/core/components/useLastGiven';
import { endSteps } from '#/core/navigation/navigationService';
import { VOUCHER } from '#/core/routes';
import { ScanErrorModal } from '#/features/cashback/components/ScanErrorModal';
import messages, { useText } from '#/i18n/messages';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';

type Props = { refusal?: RefusalReading; onClose: () => void };

/** Why a coupon can't be had. */
export function VoucherErrorModal({ refusal, onClose }: Props) {
  const text = useText();
  const { title, message, text: explanation } = useLastGiven(refusal) ?? {};
  const words = title || explanation || message;
  return (
    <ScanErrorModal
      isVisible={Boolean(refusal && (words || !refusal.isOffline))} // of a lack of network a popup tells
      title={title || (explanation ? '' : message || text(messages.app.form.error.unknown))}
      text={explanation}
      iconType="confused"
      buttonPrimaryText={text(messages.app.store.voucher.redeem.error.cta)}
      buttonPrimaryVariant={BUTTON_VARIANTS.SECONDARY}
      onPrimaryPress={() => {
        onClose();
        endSteps([VOUCHER]);
      }}
      onClose={onClose}
    />
  );
}
