import { StyleSheet } from 'react-native';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { AnalyticsTouchable } from '#/ui/button/AnalyticsTouchable';
import { H5 } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { levelAt } from '../challengeFacts';
import type { ChallengeHistoryRecord, ChallengeRecord } from '../challengesSlice';
import { ChallengePicture } from './ChallengePicture';

type Props = { data: ChallengeRecord | ChallengeHistoryRecord; onPress: () => unknown };

/** A trophy in a grid of three columns. One with levels shows the last that was reached. */
export function TrophyCell({ data, onPress }: Props) {
  const { systemId, trophyType, extraInfo, isActive } = data;
  const level = levelAt(data, (extraInfo?.level ?? 0) - 1);
  const title = level?.name || data.name;
  return (
    <AnalyticsTouchable
      analyticsEvent={ANALYTICS_EVENTS.TROPHIES_CLICK_TROPHY}
      analyticsEventPayload={{ data: { id: systemId, type: trophyType, title } }}
      onPress={onPress}
      style={styles.tile}
    >
      <ChallengePicture source={level?.image?.source || data.image?.source} size={92} />
      <H5 numberOfLines={2} color={isActive ? colors.TEXT_BLACK : colors.TEXT_GREY_LIGHT} style={styles.name}>
        {title}
      </H5>
    </AnalyticsTouchable>
  );
}

const styles = StyleSheet.create({
  tile: { width: '33.33%', alignItems: 'center', gap: sizes.SPACING_XS, padding: sizes.SPACING_XXS },
  name: { height: 42, lineHeight: 18, textAlign: 'center' },
});
