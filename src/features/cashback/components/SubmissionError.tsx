import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useSelect } from '#/core/store/useSelect';
import { selectReceiptError, selectReceiptErrorExtraInfo } from '../receiptsSelectors';
import { ScanErrorModal } from './ScanErrorModal';

type Props = {
  /** Also tells of a failure from before the screen opened. */
  tellsEarlier?: boolean;
  /** Clears the failure. That also ends an upload's busy state, so only an open sheet calls it, and once. */
  onClose: () => void;
};

/** Tells why a receipt was not taken, as soon as its screen is in front. */
export function SubmissionError({ tellsEarlier, onClose }: Props) {
  const isFocused = useIsFocused();
  const error = useSelect(selectReceiptError);
  const extraInfo = useSelect(selectReceiptErrorExtraInfo);
  const [seen, setSeen] = useState(tellsEarlier ? null : error);
  // The words are kept here, and so outlast the error while the sheet leaves.
  const [modal, setModal] = useState<{ isVisible: boolean; title?: string; text?: string }>({ isVisible: false });

  if (isFocused && error !== seen) {
    setSeen(error);
    if (error) setModal({ isVisible: true, title: extraInfo?.title || error, text: extraInfo?.text });
  }

  function close() {
    if (!modal.isVisible) return;
    setModal({ ...modal, isVisible: false });
    onClose();
  }

  return <ScanErrorModal {...modal} iconType="bonus" onClose={close} />;
}
