import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { AppActions } from '#/core/app/appSlice';
import { ASPECT_RATIO_16_9 } from '#/core/limits';
import messages, { useText } from '#/i18n/messages';
import { backButton } from '#/platform/backButton';
import type { ContentCard } from '#/platform/marketing/types';
import { Button } from '../button/Button';
import { BUTTON_VARIANTS } from '../button/buttonSchema';
import { Illustration } from '../picture/Illustration';
import { RemoteSvg } from '../picture/RemoteSvg';
import { SheetDialog } from '../sheet/SheetDialog';
import { Portal } from '../sheet/SheetHost';
import { useIsScreenInFront } from '../sheet/useIsScreenInFront';
import { windowHeight, windowWidth } from '../theme/scaling';
import { colors } from '../theme/theme';
import { useCardPicture } from './useCardPicture';

type Props = {
  isVisible: boolean;
  /** The campaign's pages, in their order. */
  sortCampaignCards: readonly ContentCard[];
  onCloseButtonPress: () => void;
  /** Told of each page that shows. */
  mixpanelEventObj: (card: ContentCard) => void;
};

/** A marketing campaign over the whole screen, page by page. */
export function FullScreenContentCard({ isVisible, sortCampaignCards, onCloseButtonPress, mixpanelEventObj }: Props) {
  const text = useText();
  const dispatch = useDispatch();
  const { top, bottom } = useSafeAreaInsets();
  const [position, setPosition] = useState(0);
  const card = sortCampaignCards[position];
  const picture = useCardPicture(card);

  const reportPage = useEffectEvent(() => {
    if (card) mixpanelEventObj(card);
  });
  useEffect(() => reportPage(), [position]);

  const isShown = useIsScreenInFront(isVisible) && isVisible && Boolean(card);
  useEffect(() => (isShown ? backButton.subscribe(() => true) : undefined), [isShown]); // only its own buttons close it

  if (!card || !isShown) return null;
  const { extras } = card;
  const mainText = extras.POSITIVE_BUTTON_TEXT;
  // A card without any button could never be left.
  const closeText = extras.CLOSE_BUTTON_TEXT || (mainText ? '' : text(messages.app.commons.navigation.close));

  function pressMainButton() {
    const { POSITIVE_BUTTON_TYPE: type, CURRENT_PAGE: page, TOTAL_PAGES: pages } = extras;
    const hasNext = parseInt(page ?? '', 10) < parseInt(pages ?? '', 10) && position + 1 < sortCampaignCards.length;
    if (type === 'next' && hasNext) return setPosition(position + 1);
    if (type === 'navigation') {
      const { POSITIVE_BUTTON_ACTION: route = '', POSITIVE_BUTTON_NAVIGATION_ID: value } = extras;
      dispatch(AppActions.handleNavigation({ action: 'navigation', route, value }));
    }
    onCloseButtonPress();
  }

  return (
    <Portal>
      <View style={[StyleSheet.absoluteFill, styles.window, { paddingTop: top, paddingBottom: bottom }]}>
        <SheetDialog>
          {picture && (
            <ScrollView
              style={[styles.page, { height: windowHeight - top - bottom - (mainText && closeText ? 180 : 120) }]}
              contentContainerStyle={styles.picture}
            >
              {picture.isDrawing ? (
                <RemoteSvg uri={picture.uri} width={windowWidth} height={picture.height} />
              ) : (
                <Illustration
                  source={picture.uri}
                  aspectRatio={ASPECT_RATIO_16_9}
                  resizeMode="contain"
                  style={{ width: windowWidth, height: picture.height }}
                />
              )}
            </ScrollView>
          )}
          <View style={styles.buttons}>
            {mainText ? (
              <Button about={position} styleWrapper={styles.button} onPress={pressMainButton}>
                {mainText}
              </Button>
            ) : null}
            {closeText ? (
              <Button
                about={position}
                variant={BUTTON_VARIANTS.SECONDARY}
                styleWrapper={[styles.button, styles.closeButton]}
                onPress={onCloseButtonPress}
              >
                {closeText}
              </Button>
            ) : null}
          </View>
        </SheetDialog>
      </View>
    </Portal>
  );
}

const styles = StyleSheet.create({
  window: { backgroundColor: colors.BACKGROUND_WHITE },
  page: { flexGrow: 0, width: windowWidth, marginTop: 30 },
  picture: { flexGrow: 1, justifyContent: 'center' },
  buttons: { position: 'absolute', right: 16, bottom: 16, left: 16 },
  button: { marginBottom: 16 },
  closeButton: { borderColor: colors.TEXT_GREEN },
});
