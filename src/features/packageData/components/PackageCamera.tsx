import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { readRefusal } from '#/api/rest/readRefusal';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import messages, { useText } from '#/i18n/messages';
import { imageTools } from '#/platform/imageTools';
import { removePhoto } from '#/platform/removeDocument';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { NumericListItem } from '#/ui/blocks/NumericListItem';
import { Button } from '#/ui/button/Button';
import { getCropSize, getOffset, PACKAGE_PHOTO_WIDTH } from '#/ui/photo/packagePhoto';
import { TakePhoto } from '#/ui/photo/TakePhoto';
import type { CapturedPhoto } from '#/ui/photo/useCapture';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { H3 } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { NewPackageActions } from '../newPackageSlice';

const { photo, error } = messages.app.scanner.addPackage;
const { title, one, light, people } = photo.help;

/** The middle of the photo, once that is no wider than a package's photo is. No file is left of it. */
async function cropToFrame({ uri, width, height }: CapturedPhoto['img']) {
  const factor = Math.min(1, PACKAGE_PHOTO_WIDTH / Math.min(width, height));
  const resize = { width: Math.round(width * factor), height: Math.round(height * factor) };
  const small = await imageTools.edit(uri, { resize }).finally(() => removePhoto(uri));
  const crop = { ...getOffset(small.width, small.height), ...getCropSize(small.width, small.height) };
  const middle = await imageTools.edit(small.path, { crop }).finally(() => removePhoto(small.path));
  return imageTools.toBase64(middle.path).finally(() => removePhoto(middle.path));
}

type Props = { type: 'front' | 'back'; packageId?: string; onSent: (fileName: string) => void };

/** Photographs one side of a package, and sends it. After a failure the shutter is ready again. */
export function PackageCamera({ type, packageId, onSent }: Props) {
  const text = useText();
  const dispatch = useDispatch();
  const { run: upload } = useRequest(NewPackageActions.updatePackageImage);
  const [isSending, setIsSending] = useState(false);
  const [isHelpOpen, setIsHelpOpen] = useState(false);
  const closeHelp = () => setIsHelpOpen(false);

  async function send({ img }: CapturedPhoto) {
    const fileName = `${type}.jpg`;
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.ADD_PACKAGE_V3_CLICK_TAKE_PHOTO);
    setIsSending(true);
    try {
      await upload({ params: { packageId, type }, fileName, data: await cropToFrame(img) });
      onSent(fileName);
    } catch (failure) {
      const { message, isCancelled, isServiceDown } = readRefusal(failure);
      const notice = { message: message || text(error.notSent) };
      if (!isCancelled && !isServiceDown) dispatch(AppNotificationActions.addNotification(notice));
    }
    setIsSending(false);
  }

  return (
    <>
      <TakePhoto
        withCameraFrame
        withFlashlight
        withInfoButton
        cameraFrameText={text(photo[type])}
        disabled={!packageId || isSending}
        inProgress={isSending}
        onInfoButtonPress={() => setIsHelpOpen(true)}
        onNewPhoto={send}
      />
      <DynamicModal isVisible={isHelpOpen} onDismiss={closeHelp}>
        <View style={styles.help}>
          <H3>{text(title)}</H3>
          {[one, light, people].map((tip, index) => (
            <NumericListItem key={index} num={index + 1} text={text(tip)} />
          ))}
          <Button onPress={closeHelp}>{text(messages.app.commons.navigation.text.gotIt)}</Button>
        </View>
      </DynamicModal>
    </>
  );
}

const styles = StyleSheet.create({ help: { width: '100%', gap: sizes.SPACING_BASE } });
