import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { MEADOW, SAND } from '#/assets/illustrations/journeyScenes';
import { Bush, Fir, Flowers, RoadStretch } from '#/assets/illustrations/roadDrawings';
import messages, { useText } from '#/i18n/messages';
import { phonesOnly } from '#/platform/screenReader';
import { Touchable } from '#/ui/button/Touchable';
import { scale } from '#/ui/theme/scaling';
import { levelState } from '../levelState';
import { createLevelPath, segmentTypeOf, type Segment } from '../roadSegments';
import { LevelCircle } from './LevelCircle';

const { challenge, commons, journey } = messages.app;
const { done } = commons.navigation;

/** What the drawings tell. */
const TOLD = { completed: done, current: done, next: undefined, locked: challenge.locked };

type Props = Segment & {
  width: number;
  height: number;
  index: number;
  isLast: boolean;
  onLevelPress: (id: number) => void;
};

function decorationOf(type: Segment['type'], flipped: boolean, id: number) {
  if (type === 'normalC') return { Plant: Flowers, side: scale(30), place: { right: scale(60) } };
  if (type === 'flippedC') return { Plant: Bush, side: scale(30), place: { left: scale(150) } };
  return { Plant: id % 3 ? Fir : Bush, side: scale(40), place: { left: scale(flipped ? 20 : 60) } };
}

/** One level of the road, with the stretch that leads to it. */
export function RoadSegment({
  width,
  height,
  type,
  flipped,
  id,
  currentLevel,
  image,
  imageInactive,
  index,
  isLast,
  onLevelPress,
}: Props) {
  const text = useText();
  const state = levelState(id, currentLevel);
  const isDry = state === 'locked';
  const name = text(journey.level.sheet.title, { value: id });
  const told = TOLD[state];
  const { Plant, side, place } = decorationOf(type, flipped, id);
  // A narrow phone has no room for the whole turn.
  const reach = Math.min(1, (width - scale(100)) / 240);
  const marginLeft = createLevelPath(type) * reach;
  const from = index ? (createLevelPath(segmentTypeOf(id - 1)) * reach) / 2 : 0;

  return (
    <View style={[styles.segment, { width, height, backgroundColor: isDry ? SAND : MEADOW }]}>
      {state === 'next' && (
        <LinearGradient colors={[MEADOW, SAND]} locations={[0, 0.8]} style={StyleSheet.absoluteFill} />
      )}
      <View style={styles.road}>
        <RoadStretch {...{ width, height, from, isDry, isLast }} to={marginLeft / 2} isWalked={id <= currentLevel} />
      </View>
      <View style={[styles.plant, place]}>
        <Plant width={side} height={side} isDry={isDry} />
      </View>
      <Touchable
        accessibilityLabel={name}
        {...(told && phonesOnly({ accessibilityLabel: `${name}, ${text(told)}` }))}
        activeOpacity={0.8}
        disabled={state === 'completed'}
        style={{ marginTop: height / 2 - 35, marginLeft }}
        onPress={() => onLevelPress(id)}
      >
        <LevelCircle {...{ currentLevel, id, image, imageInactive, index }} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  segment: { alignItems: 'center' },
  road: { position: 'absolute', top: 0, left: 0 },
  plant: { position: 'absolute', top: scale(20) },
});
