import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import messages, { useText } from '#/i18n/messages';
import { backButton } from '#/platform/backButton';
import { copyText } from '#/platform/clipboard';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { CircleIconButton } from '#/ui/button/CircleIconButton';
import { DynamicBottomModal } from '#/ui/sheet/DynamicBottomModal';
import { useLastGiven } from '#/core/components/useLastGiven';
import { H3, PS } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { CopyBox } from './CopyBox';

const { title, description, buttons } = messages.app.modal.shareCoupon;
const { snackbar, buttons: moreButtons } = messages.app.modals.shareCoupon;

type Props = {
  isVisible: boolean;
  couponUrl?: string;
  onShareCoupon: () => void;
  onOpenBrowser: () => void;
  /** Only asks: the link is shown once, so nothing but `isVisible` closes the sheet. */
  onClose: () => void;
};

export function ShareCouponModal({ isVisible, couponUrl, onShareCoupon, onOpenBrowser, onClose }: Props) {
  const text = useText();
  const dispatch = useDispatch();
  const lastUrl = useLastGiven(couponUrl);
  const url = isVisible ? couponUrl : lastUrl;

  // The screen below would go back, and take the link with it.
  const pressBack = useEffectEvent(() => {
    onClose();
    return true;
  });
  useEffect(() => (isVisible ? backButton.subscribe(() => pressBack()) : undefined), [isVisible]);

  async function copy() {
    if (!url || !(await copyText(url))) return;
    dispatch(AppNotificationActions.addNotification({ message: text(snackbar.text), icon: 'check', type: 'success' }));
  }

  return (
    <DynamicBottomModal
      isVisible={isVisible}
      dismissOnPanDown={false}
      pressBehavior="none"
      backdropOpacity={0.3}
      handleComponent={() => (
        <View style={styles.header}>
          <H3 style={styles.title}>{text(title)}</H3>
          <CircleIconButton onPress={() => onClose()} />
        </View>
      )}
    >
      <View style={styles.content}>
        <PS>{text(description)}</PS>
        <CopyBox value={url} onCopyPress={copy} />
        <Button onPress={() => onShareCoupon()}>{text(moreButtons.share)}</Button>
        {url?.startsWith('https://') && (
          <Button variant={BUTTON_VARIANTS.SECONDARY} onPress={() => onOpenBrowser()}>
            {text(buttons.openBrowser)}
          </Button>
        )}
      </View>
    </DynamicBottomModal>
  );
}

const styles = StyleSheet.create({
  header: {
    ...inRow,
    padding: sizes.SPACING_BASE,
    borderBottomWidth: 1,
    borderBottomColor: colors.BORDER_GREY,
  },
  title: { flex: 1 },
  content: { gap: sizes.SPACING_S, paddingHorizontal: sizes.SPACING_BASE, paddingTop: sizes.SPACING_BASE },
});
