import type { ReactElement } from 'react';
import { GRPC_ERROR_CODES, GRPC_ERROR_MESSAGES } from '#/core/constants';
import { RateBanner } from './feedback/RateBanner';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { IntercomService } from '#/services/chat/IntercomService';
import { BottomPopup } from '#/ui/sheet/BottomPopup';
import { colors } from '#/ui/theme/theme';
import { PackageScene } from './drawings/PackageScene';
import type { StatusData } from './ScannerToolkit';

const { cantDetect, multiple } = messages.app.scanner.barcodeless.error;
const { internalServerError } = messages.app.barcodelessScanner.error;

type Explanation = { title: TextDescriptor; description: TextDescriptor; image: ReactElement; isRated?: boolean };

const NOTHING_FOUND: Explanation = {
  title: cantDetect.button.primary,
  description: cantDetect.button.secondary,
  image: <PackageScene packages={['jar']} icon="help" color={colors.MAIN_PURPLE_300} />,
  isRated: true,
};
const SEVERAL_ITEMS: Explanation = {
  title: multiple.title,
  description: multiple.body,
  image: <PackageScene packages={['can', 'bottle', 'jar']} icon="camera" color={colors.MAIN_PURPLE_300} />,
};
const NO_SERVER: Explanation = {
  title: internalServerError.title,
  description: internalServerError.desc,
  image: <PackageScene packages={['carton']} icon="reload" color={colors.BACKGROUND_HIGHTLIGH_MEDIUM} />,
};

function explain(failure: StatusData | null): Explanation {
  const { code, errorData } = failure ?? {};
  if (code === GRPC_ERROR_CODES.NOT_FOUND) return NOTHING_FOUND;
  const hasSeveral = code === GRPC_ERROR_CODES.SUCCESS && errorData === GRPC_ERROR_MESSAGES.MULTIPLE_ITEM_DETECTED;
  return hasSeveral ? SEVERAL_ITEMS : NO_SERVER;
}

type Props = { isVisible: boolean; failure: StatusData | null; close: () => void; onDismiss: () => void };

/** Tells why a photo was no scan. */
export function PhotoErrorPopup({ isVisible, failure, close, onDismiss }: Props) {
  const text = useText();
  const { title, description, image, isRated } = explain(failure);

  function readMore() {
    close();
    IntercomService.openBarcodelessIntroductionArticle();
  }

  return (
    <BottomPopup
      isVisible={isVisible}
      onDismiss={onDismiss}
      image={image}
      title={text(title)}
      description={text(description)}
      outsideContent={isRated && <RateBanner origin="error" onClose={close} />}
      buttonPrimaryText={text(multiple.button.primary)}
      onPrimaryPress={readMore}
      buttonCloseText={text(messages.app.commons.navigation.close)}
      onClosePress={close}
    />
  );
}
