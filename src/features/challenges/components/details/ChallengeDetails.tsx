import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useLastGiven } from '#/core/components/useLastGiven';
import { useCurrentRecord } from '#/core/components/useCurrentRecord';
import { useOnMount } from '#/core/components/useOnMount';
import { AVAILABLE_TROPHY_TYPES, IMAGE_RECYCLING, LEVEL_BASED } from '#/core/constants';
import { makeValidUrl } from '#/core/links/makeValidUrl';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { deviceInfo } from '#/services/deviceInfo';
import { isChallengeCompleted } from '#/services/links/challengeDates';
import { openWebLink } from '#/services/links/openWebLink';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { CircleIconButton } from '#/ui/button/CircleIconButton';
import { circle, scale } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import { isRecurring, statusFlags } from '../../challengeFacts';
import { selectChallengesWithUserStatus } from '../../challengesSelectors';
import type { ChallengeRecord } from '../../challengesSlice';
import { selectTrophyStatusOf } from '../../trophiesSelectors';
import { TrophiesActions } from '../../trophiesSlice';
import { useRenewedChallenges } from '../../useRenewedChallenges';
import { UnlocksOn } from '../card/UnlocksOn';
import { ChallengeCompletedAlert } from './ChallengeCompletedAlert';
import { CTAButtons } from './CTAButtons';
import { DetailsPage } from './DetailsPage';
import { ErrorBottomSheet } from './ErrorBottomSheet';
import { Gallery } from './Gallery';
import { GreenButton } from './GreenButton';
import { LightButton } from './LightButton';
import {
  FullDescription,
  LevelsFullDescription,
  PeopleLeft,
  PriceTag,
  TrophyDetailsProgressBar,
} from './challengeParts';
import { useLikeAndHide, type LikeAndHide } from './useLikeAndHide';
import { ViewShotContent } from './ViewShotContent';

const words = messages.app.challenges;

type Props = { item: ChallengeRecord; isChallenge: boolean; navSource?: string };

/** A challenge opens on the level to earn next, a trophy on the last that was reached. */
function firstIndex({ trophyType, levelsData, extraInfo: { level = 0 } }: ChallengeRecord, isChallenge: boolean) {
  if (trophyType !== LEVEL_BASED) return 0;
  return Math.max(0, Math.min(isChallenge && level < 3 ? level : level - 1, levelsData.length - 1));
}

/** A challenge to act on or, without `isChallenge`, the trophy that it brought. */
export function ChallengeDetails({ item: opened, navSource, ...props }: Props) {
  useRenewedChallenges({ isOn: props.isChallenge });
  const listed = useCurrentRecord(opened, useSelect(selectChallengesWithUserStatus));
  const latest = useLastGiven(listed) ?? opened;
  // A trophy stays as it was earned. What has left the list can still be read, but not acted on.
  const item = props.isChallenge ? latest : opened;
  const isChallenge = props.isChallenge && Boolean(listed);
  const dispatch = useDispatch();
  const text = useText();
  const likeAndHide = useLikeAndHide(item);
  const status = useSelect(() => selectTrophyStatusOf(item.id));
  const [activeIndex, setActiveIndex] = useState(() => firstIndex(item, isChallenge));
  const isCompleted = isChallengeCompleted(item);

  useOnMount(() => {
    if (!item.isChallenge || isCompleted) return;
    dispatch(TrophiesActions.getTrophyStatus({ achievementId: item.id, deviceUID: deviceInfo.deviceUID }));
  });

  const { isHidden } = likeAndHide;
  const { isPending, isUnderReview } = statusFlags(item.challengeStatus);
  const hasLevels = item.trophyType === LEVEL_BASED;
  const isLimited = isRecurring(item) || item.trophyType === IMAGE_RECYCLING;
  const isPassed = isLimited && Boolean(status?.passed);
  const isCantComplete = isChallenge && isPassed && isRecurring(item);
  const awaitsVerdict = item.trophyType === IMAGE_RECYCLING && isUnderReview;
  // The lists don't open a locked challenge, but a link does.
  const isLocked = isChallenge && Boolean(item.extraInfo.isLocked);
  const hasWebButton = item.showWebButton && Boolean(item.webButtonLink);

  const buttons = (isHidden || hasWebButton || isChallenge) && (
    <>
      {isHidden && (
        <Button variant={BUTTON_VARIANTS.SECONDARY} iconLeft="eye" onPress={likeAndHide.onPressHide}>
          {text(messages.app.challenges.unhide)}
        </Button>
      )}
      {isChallenge && <CTAButtons buttons={item.extraCtaButtons} />}
      {hasWebButton && (
        <LightButton buttonText={item.webButtonText} onPress={() => openWebLink(makeValidUrl(item.webButtonLink))} />
      )}
      {isLocked && <UnlocksOn unlockDate={item.extraInfo.unlockDate} />}
      {isChallenge && !isLocked && !awaitsVerdict && <GreenButton item={item} />}
    </>
  );

  return (
    <DetailsPage
      background={item.backgroundImage?.source || item.cardBackgroundImage?.source}
      navSource={navSource}
      headerRight={<LikeAndHideButtons {...likeAndHide} canHide={isChallenge} />}
      buttons={buttons}
    >
      <ViewShotContent
        item={item}
        activeIndex={activeIndex}
        fromChallenges={isChallenge}
        isDefault={!AVAILABLE_TROPHY_TYPES.includes(item.trophyType)}
        isHidden={isHidden}
        isCantComplete={isCantComplete}
      />
      {isLimited && !isPassed && !isCompleted && (
        <PeopleLeft limitUser={status?.limit_user} registeredUser={status?.register_user} />
      )}
      <PriceTag item={item} activeIndex={activeIndex} />
      {isChallenge && !isLocked && !isPassed && <TrophyDetailsProgressBar item={item} activeIndex={activeIndex} />}
      {isRecurring(item) && <FullDescription fullDesc={item.fullDescription} />}
      <ChallengeCompletedAlert
        fromChallenges={isChallenge}
        isProgressPending={isPending}
        isUnderReview={isUnderReview}
        isCantComplete={isCantComplete}
      />
      <ChallengeCompletedAlert fromChallenges={isChallenge} isHidden={isHidden} />
      {hasLevels && <Gallery data={item} activeIndex={activeIndex} onThumbnailPress={setActiveIndex} />}
      {hasLevels && isChallenge && <LevelsFullDescription data={item} activeIndex={activeIndex} />}
      <ErrorBottomSheet item={item} />
    </DetailsPage>
  );
}

/** The eye and the heart in the header. */
function LikeAndHideButtons({
  canHide,
  isHidden,
  isFavourite,
  onPressHide,
  onPressLike,
}: LikeAndHide & { canHide: boolean }) {
  const text = useText();
  return (
    <View style={styles.row}>
      {canHide && (
        <CircleIconButton
          accessibilityLabel={text(isHidden ? words.unhide : words.hide)}
          iconName={isHidden ? 'eye-off' : 'eye'}
          iconStyle={[styles.icon, { color: isHidden ? colors.TEXT_WHITE : colors.TEXT_BLACK }]}
          styleWrapper={[styles.button, isHidden && styles.hidden]}
          onPress={onPressHide}
        />
      )}
      <CircleIconButton
        role="checkbox"
        accessibilityLabel={text(words.favourite)}
        aria-checked={isFavourite && !isHidden}
        iconName={isFavourite && !isHidden ? 'heart-filled' : 'heart'}
        iconStyle={[styles.icon, { color: isHidden ? colors.BACKGROUND_GREY_DARK : colors.TEXT_ERROR }]}
        styleWrapper={styles.button}
        onPress={onPressLike}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: sizes.SPACING_XS, marginRight: scale(16) },
  button: circle(scale(40)),
  hidden: { backgroundColor: colors.TEXT_GREY_LIGHT },
  icon: { fontSize: scale(25) },
});
