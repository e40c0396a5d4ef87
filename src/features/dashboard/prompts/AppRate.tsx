import type { ComponentType } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useDispatch } from 'react-redux';
import { HeartDrawing, WrenchDrawing } from '#/assets/illustrations/dashboardDrawings';
import { AppActions } from '#/core/app/appSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import messages, { useText } from '#/i18n/messages';
import { inAppReview } from '#/platform/inAppReview';
import { ANALYTICS_EVENTS, type AnalyticsEvent } from '#/services/analytics/events';
import { IntercomService } from '#/services/chat/IntercomService';
import { AnalyticsTouchable } from '#/ui/button/AnalyticsTouchable';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { H3, H6, P } from '#/ui/text/Text';
import { disc } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';

const texts = messages.app.review;

async function requestReview() {
  if (await inAppReview.isAvailable()) await inAppReview.request();
}

/** Asks how the user likes the app: praise goes to the store, criticism to the chat. It has one chance on a phone. */
export function AppRate({ isVisible }: { isVisible: boolean }) {
  const text = useText();
  const dispatch = useDispatch();

  function close() {
    dispatch(AppActions.setIsAppRateModalVisible(false));
    dispatch(AppSettingsActions.setIsRateModalWasShown(true));
  }

  function criticise() {
    close();
    void IntercomService.displayMessenger();
  }

  function praise() {
    close();
    requestReview().catch(() => undefined);
  }

  return (
    <BottomModalWithContainer isVisible={isVisible} closesByBar pressBehavior="collapse" onClose={close}>
      <H3 style={styles.centred}>{text(texts.title)}</H3>
      <P style={[styles.centred, styles.question]}>{text(texts.desc)}</P>
      <View style={styles.answers}>
        <Box
          title={text(texts.couldBeBetter)}
          Icon={WrenchDrawing}
          style={{ backgroundColor: colors.BACKGROUND_WARNING_LIGHT }}
          circleStyle={{ backgroundColor: colors.BACKGROUND_WARNING_MEDIUM }}
          analyticsEvent={ANALYTICS_EVENTS.APP_RATING_CLICK_COULD_BE_BETTER}
          onPress={criticise}
        />
        <Box
          title={text(texts.lovingIt)}
          Icon={HeartDrawing}
          style={{ backgroundColor: colors.BACKGROUND_CONFIRM_LIGHT }}
          circleStyle={{ backgroundColor: colors.BACKGROUND_GREEN_MEDIUM }}
          analyticsEvent={ANALYTICS_EVENTS.APP_RATING_CLICK_LOVING_IT}
          onPress={praise}
        />
      </View>
    </BottomModalWithContainer>
  );
}

type BoxProps = {
  title: string;
  Icon: ComponentType;
  style: StyleProp<ViewStyle>;
  circleStyle: StyleProp<ViewStyle>;
  analyticsEvent: AnalyticsEvent;
  onPress: () => void;
};

export const Box = ({ title, Icon, style, circleStyle, ...press }: BoxProps) => (
  <AnalyticsTouchable {...press} style={[styles.tile, style]}>
    <View style={[styles.badge, circleStyle]}>
      <Icon />
    </View>
    <H6 style={[styles.centred, styles.answer]}>{title}</H6>
  </AnalyticsTouchable>
);

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  question: { marginTop: sizes.SPACING_XS, marginBottom: sizes.SPACING_M },
  answers: { alignSelf: 'stretch', flexDirection: 'row', gap: 10 },
  tile: {
    flex: 1,
    alignItems: 'center',
    gap: sizes.SPACING_S,
    padding: sizes.SPACING_BASE,
    borderRadius: sizes.RADIUS_L,
  },
  badge: disc(48),
  answer: { textTransform: 'uppercase' },
});
