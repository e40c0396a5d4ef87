import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { SIDES } from '#/core/limits';
import { SCREENSHOT_CONFIG } from '#/core/links/SCREENSHOT_CONFIG';
import { share } from '#/core/links/share';
import { sleep } from '#/core/time/sleep';
import { useAfter } from '#/core/time/useAfter';
import messages, { useText } from '#/i18n/messages';
import { captureView } from '#/platform/viewCapture';
import { screenHeight } from '#/platform/windowSize';
import { Button } from '#/ui/button/Button';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { isSmallScreenHeightBase } from '#/ui/theme/scaling';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { Toaster, type ToasterProps } from '#/ui/toaster/Toaster';
import { SlideFadeInOut } from '#/ui/tooltip/SlideFadeInOut';
import { Card } from './Card';
import { Circle } from './Circle';
import { CARD_ANIMATION_DURATION, CIRCLE_DIAMETER_ACTIVE, CIRCLES, SHEET_HEIGHT } from './shareCardLooks';

/** Lets the card come to rest without its controls. */
const BEFORE_CAPTURE = 500;
/** What an iPhone answers when the picture went to its photos. */
const SAVED_TO_PHOTOS = 'com.apple.UIKit.activity.SaveToCameraRoll';

const texts = messages.app.scannerReceiptShare;

type Props = { isVisible: boolean; cardText: string; onClosePress: () => void };

/** Shares the receipt as a picture, in colours of the user's choice. */
export function ScannerReceiptShareModal({ isVisible, cardText, onClosePress }: Props) {
  const text = useText();
  const [look, setLook] = useState(CIRCLES[0]);
  const [hasControls, setHasControls] = useState(true);
  const area = useRef<View>(null);
  const toaster = useRef<NotificationToasterHandle>(null);

  async function send(url: string) {
    const options = { url, type: 'image/png' };
    const { method } = await share({ title: text(texts.share.title), message: cardText, options });
    if (method === SAVED_TO_PHOTOS) toaster.current?.show({ duration: 2000 });
  }

  async function shareCard() {
    setHasControls(false);
    await sleep(BEFORE_CAPTURE);
    const picture = area.current && (await captureView(area.current, SCREENSHOT_CONFIG).catch(() => null));
    if (picture) void send(picture);
    setHasControls(true);
  }

  return (
    <DynamicModal
      isVisible={isVisible}
      closesByBar
      accessibilityLabel={text(texts.buttons.share)}
      contentHeight={`${SHEET_HEIGHT}%`}
      onClose={onClosePress}
      styleScrollViewContent={styles.filling}
      styleContainer={styles.sheet}
    >
      <View ref={area} collapsable={false} style={[styles.area, !hasControls && styles.captured]}>
        <Card
          text={cardText}
          colorBackground={look.cardColorBackground}
          colorText={look.cardColorText}
          duration={CARD_ANIMATION_DURATION}
        />
        {hasControls && (
          <View style={styles.controls}>
            <View role="radiogroup" style={styles.swatches}>
              {CIRCLES.map((one) => (
                <Circle
                  key={one.value}
                  colors={one.colors}
                  label={text(one.name)}
                  active={one.value === look.value}
                  onPress={() => setLook(one)}
                />
              ))}
            </View>
            <Button onPress={shareCard} styleWrapper={styles.button}>
              {text(texts.buttons.share)}
            </Button>
          </View>
        )}
      </View>
      <NotificationToaster
        ref={toaster}
        icon="check"
        title={text(texts.screenshotSaved)}
        styleWrapper={styles.toaster}
      />
    </DynamicModal>
  );
}

export type NotificationToasterHandle = { show: (options: { duration: number }) => void };

type NotificationToasterProps = Omit<ToasterProps, 'ref'> & { ref?: Ref<NotificationToasterHandle> };

/** A toaster over its parent, which slides in for a while when it is told to. */
export function NotificationToaster({ styleWrapper, ref, ...toaster }: NotificationToasterProps) {
  const [shownFor, setShownFor] = useState(0);
  useImperativeHandle(ref, () => ({ show: ({ duration }) => setShownFor(duration) }));
  useAfter(shownFor > 0, shownFor, () => setShownFor(0));
  return (
    <View style={[styles.layer, styleWrapper]}>
      <SlideFadeInOut isVisible={shownFor > 0} duration={300} side={SIDES.TOP}>
        <Toaster {...toaster} />
      </SlideFadeInOut>
    </View>
  );
}

const styles = StyleSheet.create({
  filling: { flexGrow: 1 },
  sheet: { padding: 0, paddingBottom: 0 },
  area: {
    flex: 1,
    width: '100%',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  captured: { justifyContent: 'center' },
  controls: {
    width: '100%',
    alignItems: 'center',
    gap: isSmallScreenHeightBase ? sizes.SPACING_XS : 0.025 * screenHeight,
    marginBottom: isSmallScreenHeightBase ? 0 : sizes.SPACING_M,
  },
  swatches: {
    width: 250,
    height: CIRCLE_DIAMETER_ACTIVE,
    ...inRow,
    justifyContent: 'space-between',
  },
  button: { width: '80%' },
  toaster: { top: 56 },
  layer: { position: 'absolute', top: 32, right: sizes.SPACING_BASE, left: sizes.SPACING_BASE, pointerEvents: 'none' },
});
