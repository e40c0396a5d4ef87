import { StyleSheet, View } from 'react-native';
import type { Level } from '#/api/proto/tobrin/gamification/v1/level';
import { Flitt } from '#/assets/illustrations/Flitt';
import {
  AchievedPlatform,
  LevelFlag,
  LockedPlatform,
  LockedSticker,
  NextPlatform,
  NextSticker,
} from '#/assets/illustrations/roadDrawings';
import { Icon } from '#/ui/picture/Icon';
import { Illustration } from '#/ui/picture/Illustration';
import { H5 } from '#/ui/text/Text';
import { scale } from '#/ui/theme/scaling';
import { centred, colors } from '#/ui/theme/theme';
import { levelState } from '../levelState';
import { Hop } from './Hop';

type Props = Pick<Level, 'image' | 'imageInactive'> & {
  currentLevel: number;
  id: number;
  /** Its place in a list, by which the flags take turns. */
  index?: number;
};

const PLATFORMS = {
  completed: AchievedPlatform,
  current: AchievedPlatform,
  next: NextPlatform,
  locked: LockedPlatform,
};

const square = (side: number) => ({ width: scale(side), height: scale(side) });

/** One level: a platform and what stands on it. */
export function LevelCircle({ currentLevel, id, image, imageInactive, index = 0 }: Props) {
  const state = levelState(id, currentLevel);
  const isLocked = state === 'locked';
  const Platform = PLATFORMS[state];
  const Sticker = isLocked ? LockedSticker : NextSticker;
  const uri = image?.source && imageInactive?.source && (isLocked ? imageInactive : image).source;

  return (
    <View aria-hidden style={styles.box}>
      <Platform {...square(100)} />
      {state === 'completed' && (
        <Hop every={(10 + index) * 1000} style={styles.flag}>
          <LevelFlag {...square(100)} />
        </Hop>
      )}
      {state === 'current' && (
        <Hop every={10_000} speed={1.2} style={styles.standing}>
          <Flitt {...square(80)} />
        </Hop>
      )}
      {(isLocked || state === 'next') && (
        <>
          <View style={styles.standing}>
            {uri ? (
              <Illustration source={{ uri, cache: 'immutable' }} resizeMode="cover" {...square(70)} />
            ) : (
              <Sticker {...square(72)} />
            )}
          </View>
          <View style={[styles.badge, isLocked && styles.dark]}>
            <View style={styles.ring}>
              {isLocked ? (
                <Icon name="lock-filled" size={scale(16)} color={colors.TEXT_WHITE} />
              ) : (
                <H5 style={styles.number}>{id}</H5>
              )}
            </View>
          </View>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { ...square(100), alignItems: 'center', pointerEvents: 'none' },
  flag: { position: 'absolute', bottom: scale(20) },
  standing: { position: 'absolute', bottom: scale(46) },
  badge: {
    ...square(32),
    position: 'absolute',
    left: scale(55),
    bottom: scale(85),
    borderWidth: 2,
    borderRadius: scale(16),
    borderColor: colors.TEXT_BLACK,
    backgroundColor: '#B0EF80',
  },
  dark: { backgroundColor: colors.TEXT_BLACK },
  ring: {
    flex: 1,
    ...centred,
    borderWidth: scale(2),
    borderRadius: scale(16),
    borderColor: colors.TEXT_WHITE,
  },
  number: { fontSize: 16 },
});
