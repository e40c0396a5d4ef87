import type { RefusalReading } from '#/api/rest/readRefusal';
import { useLastGiven } from '#/core/components/useLastGiven';
import { ScanErrorModal } from './ScanErrorModal';

type Props = { refusal?: RefusalReading; onClose: () => void };

/** Tells why a receipt was not taken. */
export function ReceiptErrorModal({ refusal, onClose }: Props) {
  const { title, message, text } = useLastGiven(refusal) ?? {};
  return (
    <ScanErrorModal
      isVisible={Boolean(refusal)}
      title={title || message}
      text={text}
      iconType="bonus"
      onClose={onClose}
    />
  );
}
