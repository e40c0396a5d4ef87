import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { IntercomService } from '#/services/chat/IntercomService';
import { useAriaLiveAboveHeading } from '#/platform/screenReader';
import { Touchable } from '#/ui/button/Touchable';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { Icon } from '#/ui/picture/Icon';
import { Grabber } from '#/ui/sheet/Grabber';
import { PS } from '#/ui/text/Text';
import { useSentenceRowStyle } from '#/ui/text/useSentenceRowStyle';
import { font, inRow, sizes } from '#/ui/theme/theme';
import type { ProductScan } from '../ProductScan';
import { useRewardBand } from '../useRewardBand';
import { BrandBanner } from './BrandBanner';

export const BAND_HEIGHT = 50;

type Props = {
  scanData?: ProductScan;
  /** Leaves the band out. */
  isDemoScan?: boolean;
  /** Runs at the very top, in place of the grabber. */
  progressBarComponent?: ReactNode;
  /** Called by a press on the grabber. Without it that is only a picture. */
  onClose?: () => void;
};

/** The top of a product card: what dropping the package off will bring, and the brand that pays for it. */
export function InfoBanner({ scanData = {}, isDemoScan = false, progressBarComponent, onClose }: Props) {
  const text = useText();
  const { lead, value, icon, tint, isOverLimit } = useRewardBand(scanData);
  const live = useAriaLiveAboveHeading();
  const sentenceRow = useSentenceRowStyle();
  return (
    <View>
      {!isDemoScan && (
        <AccessibleView
          component={LinearGradient}
          aria-live={live}
          colors={[tint.main, tint.light, tint.main, tint.main, tint.main]}
          start={[0, 0]}
          end={[1, 0]}
          style={styles.band}
        >
          {icon}
          <View style={[styles.sentence, sentenceRow]}>
            <PS numberOfLines={1} color={tint.text} style={styles.lead}>
              {lead}
            </PS>
            {value ? (
              <PS numberOfLines={1} color={tint.text} style={styles.value}>
                {value}
              </PS>
            ) : null}
          </View>
          {isOverLimit && (
            <Touchable
              accessibilityLabel={text(messages.app.modal.overlimit.button)}
              style={styles.info}
              onPress={IntercomService.openScanningLimitsArticle}
            >
              <Icon name="info" />
            </Touchable>
          )}
        </AccessibleView>
      )}
      <BrandBanner scanData={scanData} bacgroundColor={isDemoScan ? undefined : tint.main} />
      {progressBarComponent ?? (
        <View style={styles.handle}>
          <Grabber onPress={onClose} style={styles.grabber} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    height: BAND_HEIGHT,
    ...inRow,
    justifyContent: 'center',
    gap: sizes.SPACING_XXS,
    paddingTop: sizes.SPACING_XS,
    paddingHorizontal: sizes.SPACING_BASE,
    borderTopLeftRadius: sizes.RADIUS_L,
    borderTopRightRadius: sizes.RADIUS_L,
  },
  sentence: { flexShrink: 1, alignItems: 'center', gap: sizes.SPACING_XXS },
  lead: { flexShrink: 1 },
  value: { fontFamily: font.FONT_FAMILY_ANTARCTICA_MEDIUM, fontWeight: font.FONT_WEIGHT_MEDIUM },
  info: { marginLeft: 'auto' },
  handle: { position: 'absolute', top: 4, alignSelf: 'center' },
  grabber: { width: 50, height: 6, borderRadius: 3, backgroundColor: 'rgba(0, 0, 0, 0.2)' },
});
