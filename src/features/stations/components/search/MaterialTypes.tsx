import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { Illustration } from '#/ui/picture/Illustration';
import { H6 } from '#/ui/text/Text';
import { windowWidth } from '#/ui/theme/scaling';
import { inRow, outlined, sizes } from '#/ui/theme/theme';
import { selectStationTypesInfoById } from '../../stationTypesSelectors';

const CLEAR = 'rgba(255, 255, 255, 0)';
const WHITE = 'rgba(255, 255, 255, 0.9)';
const SIDEWAYS = { start: { x: 0, y: 0 }, end: { x: 1, y: 0 } };

/** The materials that a station takes, in a strip that fades out where it goes on. */
export function MaterialTypes({ typeIds }: { typeIds: string[] }) {
  const text = useText();
  const types = useSelect(selectStationTypesInfoById);
  const [offset, setOffset] = useState(0);
  const [length, setLength] = useState(0);

  return (
    <View style={styles.block}>
      <H6 style={styles.capitals}>
        {text(messages.app.stationSearchModal.materials.title, { count: typeIds.length })}
      </H6>
      <View style={styles.strip}>
        <ScrollView
          horizontal
          tabIndex={0}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.pills}
          scrollEventThrottle={100}
          onScroll={({ nativeEvent }) => setOffset(Math.round(nativeEvent.contentOffset.x))}
          onContentSizeChange={setLength}
        >
          {typeIds.map((id) => (
            <View key={id} style={styles.pill}>
              <Illustration source={types[id]?.image} width={18} height={18} />
              <H6 numberOfLines={1} style={styles.capitals}>
                {types[id]?.name}
              </H6>
            </View>
          ))}
        </ScrollView>
        {offset > 0 && (
          <LinearGradient
            {...SIDEWAYS}
            colors={[WHITE, CLEAR]}
            pointerEvents="none"
            style={[styles.fade, styles.left]}
          />
        )}
        {offset + windowWidth < length && (
          <LinearGradient
            {...SIDEWAYS}
            colors={[CLEAR, WHITE]}
            pointerEvents="none"
            style={[styles.fade, styles.right]}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { width: '100%', marginTop: sizes.SPACING_XS },
  capitals: { textTransform: 'uppercase' },
  strip: { height: 68, marginHorizontal: -sizes.SPACING_BASE },
  pills: { alignItems: 'center', gap: sizes.SPACING_XXS, paddingHorizontal: sizes.SPACING_BASE },
  pill: {
    height: 44,
    ...inRow,
    gap: sizes.SPACING_XS,
    paddingHorizontal: sizes.SPACING_BASE,
    ...outlined,
    borderRadius: 24,
  },
  fade: { position: 'absolute', top: 0, bottom: 0, width: 87 },
  left: { left: 0 },
  right: { right: 0 },
});
