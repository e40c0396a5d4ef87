import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useSelect } from '#/core/store/useSelect';
import { selectReceiptError, selectReceiptErrorExtraInfo } from '../receiptsSelectors';
import { ScanErrorModal } from './ScanErrorModal';

type Props = {
  /** Also tells of a failure from before the screen opened, and does not wait until the screen is in front. */
  tellsAll?: boolean;
  /** Clears the failure. That also ends an upload's busy state, so only an open sheet calls it, and once. */
  onClose: () => void;
};

/** Tells why a receipt was not taken. */
export function SubmissionError({ tellsAll, onClose }: Props) {
  const isFocused = useIsFocused();
  const error = useSelect(selectReceiptError);
  const extraInfo = useSelect(selectReceiptErrorExtraInfo);
  const [seen, setSeen] = useState(tellsAll ? null : error);
  // The words are kept here, and so outlast the error while the sheet leaves.
  const [modal, setModal] = useState<{ isVisible: boolean; title?: string; text?: string }>({ isVisible: false });

  if ((tellsAll || isFocused) && error !== seen) {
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
