import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { TrophyCupDrawing } from '#/assets/illustrations/challengeDrawings';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { AnalyticsTouchable } from '#/ui/button/AnalyticsTouchable';
import { Icon } from '#/ui/picture/Icon';
import { PS } from '#/ui/text/Text';
import { circle } from '#/ui/theme/scaling';
import { centred, colors, sizes } from '#/ui/theme/theme';
import { StatusBadge } from './card/StatusBadge';
import { ChallengeBackground } from './ChallengeBackground';
import { ChallengePicture } from './ChallengePicture';
import { ChallengeRewardLabel, type ChallengeReward } from './ChallengeRewardLabel';

/** Enough for all that a challenge tells, so that the row's height is known before its cards. */
export const CARD_HEIGHT = 310;
const CARD_WIDTH = 255;
/** From one card of a row to the next. */
export const CARD_STEP = CARD_WIDTH + sizes.SPACING_BASE;
export const HEADER_HEIGHT = 120;
const ICON_SIZE = 64;

type Head = {
  /** No challenge is left. */
  isEmptyView?: boolean;
  imageSource?: string;
  bgSource?: string;
  /** In place of `imageSource` while locked. */
  imageInactive?: string;
  isLocked?: boolean;
  isPending?: boolean;
  isUnderReview?: boolean;
  /** Shown while loading. */
  reward?: ChallengeReward;
};

type Props = PropsWithChildren<
  Head & {
    isLoading?: boolean;
    onPress?: () => unknown;
    /** Reported with a press, as is the brand. */
    data?: object;
    brandId?: string;
  }
>;

/** The frame of a challenge or lottery in a row of cards. */
export function ChallengesCard({ children, isLoading, onPress, data, brandId, ...head }: Props) {
  const { isEmptyView } = head;
  return (
    <AnalyticsTouchable
      activeOpacity={isEmptyView ? 1 : 0.7}
      analyticsEvent={ANALYTICS_EVENTS.CHALLENGES_CLICK_CHALLENGE}
      analyticsEventPayload={{ data, brandId }}
      onPress={isEmptyView ? undefined : onPress}
      style={[styles.card, isEmptyView && styles.emptyCard]}
    >
      {isLoading ? <LoadingHeader {...head} /> : <Header {...head} />}
      <View style={[styles.content, !isEmptyView && styles.framed]}>{children}</View>
    </AnalyticsTouchable>
  );
}

function badgeColor({ isUnderReview, isPending }: Head) {
  if (isUnderReview) return colors.BACKGROUND_HIGHTLIGH_LIGHT;
  return isPending ? colors.BACKGROUND_BEIGE : colors.BACKGROUND_BLACK;
}

function Header(head: Head) {
  const { isEmptyView, imageSource, bgSource, imageInactive, isLocked, isPending, isUnderReview } = head;
  return (
    <View style={styles.header}>
      <ChallengeBackground source={bgSource} isLocked={isLocked} />
      <View style={[styles.icon, isEmptyView && styles.centredIcon]}>
        {isEmptyView ? (
          <TrophyCupDrawing width={ICON_SIZE} height={ICON_SIZE} />
        ) : isLocked && !imageInactive ? (
          <View style={styles.disc}>
            <ChallengeBackground />
          </View>
        ) : (
          <ChallengePicture source={isLocked ? imageInactive : imageSource} size={ICON_SIZE} />
        )}
        {(isLocked || isPending || isUnderReview) && (
          <StatusBadge
            icon={isLocked ? 'lock-filled' : 'reload'}
            backgroundColor={badgeColor(head)}
            size={30}
            beyond={10}
          />
        )}
      </View>
    </View>
  );
}

function LoadingHeader({ bgSource, isLocked, reward }: Head) {
  const text = useText();
  return (
    <View style={[styles.header, styles.loading]}>
      {isLocked !== false && <ChallengeBackground source={bgSource} />}
      <ChallengeRewardLabel isVisible={!isLocked} reward={reward} />
      <Icon name="loader" size={27} color={colors.TEXT_WHITE} />
      <PS color={colors.TEXT_WHITE}>{text(messages.app.challenge.card.loading)}</PS>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    width: CARD_WIDTH,
    minHeight: CARD_HEIGHT,
    marginLeft: sizes.SPACING_BASE,
    overflow: 'hidden',
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  emptyCard: { flexGrow: 0, minHeight: 248, backgroundColor: colors.BACKGROUND_GREEN_DARK },
  header: { height: HEADER_HEIGHT, backgroundColor: colors.BACKGROUND_GREEN_DARK },
  loading: centred,
  icon: { position: 'absolute', left: sizes.SPACING_BASE, bottom: -ICON_SIZE / 2 },
  centredIcon: { left: '50%', marginLeft: -ICON_SIZE / 2 },
  disc: { ...circle(ICON_SIZE), overflow: 'hidden' },
  content: { flexGrow: 1, paddingTop: sizes.SPACING_M },
  framed: {
    borderWidth: 1,
    borderTopWidth: 0,
    borderColor: colors.BACKGROUND_GREY_DARK,
    borderBottomLeftRadius: sizes.RADIUS_L,
    borderBottomRightRadius: sizes.RADIUS_L,
  },
});
