import { StyleSheet } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '#/ui/button/Touchable';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { scale } from '#/ui/theme/scaling';
import { centred, colors, sizes } from '#/ui/theme/theme';
import type { ChallengeRecord } from '../../challengesSlice';
import { ChallengePicture } from '../ChallengePicture';

type Props = { data: ChallengeRecord; activeIndex: number; onThumbnailPress: (index: number) => void };

/** The levels of a challenge to choose from, in colour as far as they are reached. */
export function Gallery({ data: { name, levels, levelsData, extraInfo }, activeIndex, onThumbnailPress }: Props) {
  const text = useText();
  if (levels <= 1) return null;
  return (
    <AccessibleView role="radiogroup" aria-label={name} style={styles.row}>
      {levelsData.map(({ level, image, imageInactive }, index) => (
        <Touchable
          key={level}
          role="radio"
          accessibilityLabel={text(messages.app.challenges.levelNumber, { level: index + 1 })}
          aria-checked={index === activeIndex}
          onPress={() => onThumbnailPress(index)}
          style={[styles.thumbnail, index === activeIndex && styles.chosen]}
        >
          <ChallengePicture
            source={((extraInfo.level ?? 0) > index ? image : imageInactive)?.source}
            size={Math.min(80, scale(80))}
          />
        </Touchable>
      ))}
    </AccessibleView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-evenly', rowGap: sizes.SPACING_XS },
  thumbnail: {
    width: scale(100),
    height: scale(100),
    ...centred,
    borderWidth: 2,
    borderRadius: sizes.RADIUS_L,
    borderColor: colors.BORDER_GREY,
  },
  chosen: { borderColor: colors.TEXT_GREEN },
});
