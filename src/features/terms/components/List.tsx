import { StyleSheet, View, type ColorValue } from 'react-native';
import { silent } from '#/platform/screenReader';
import { Button } from '#/ui/button/Button';
import { GradientBox } from '#/ui/GradientBox';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { Icon } from '#/ui/picture/Icon';
import { H5, P } from '#/ui/text/Text';
import { verticalScale } from '#/ui/theme/scaling';
import { centred, colors, sizes } from '#/ui/theme/theme';
import type { ListRow } from '../legalLines';
import { TermsDrawing } from './TermsDrawing';

type Props = {
  data: ListRow[];
  buttonText?: string;
  onButtonPress?: () => void;
  /** Of the badges. */
  indexColor?: ColorValue;
  scrollEnabled?: boolean;
};

/** Numbered points, with a button that stays in reach. */
export const List = ({
  data,
  buttonText,
  onButtonPress,
  indexColor = colors.BACKGROUND_GREEN_MEDIUM,
  scrollEnabled = true,
}: Props) => (
  <View style={styles.frame}>
    <ScrollContainer
      tabIndex={0}
      scrollEnabled={scrollEnabled}
      contentContainerStyle={[styles.column, !data.length && styles.columnEmpty]}
    >
      {!data.length && <TermsDrawing />}
      {data.map(({ id, text }, index) => (
        <View key={id} style={styles.row}>
          <View style={styles.badge}>
            <Icon name="badge" size={BADGE_SIZE} color={indexColor} style={StyleSheet.absoluteFill} />
            <H5 {...silent} color={colors.TEXT_WHITE}>
              {index + 1}
            </H5>
          </View>
          {text ? <P style={styles.text}>{text}</P> : null}
        </View>
      ))}
    </ScrollContainer>
    {buttonText ? (
      <GradientBox style={styles.buttonBox}>
        <Button onPress={onButtonPress}>{buttonText}</Button>
      </GradientBox>
    ) : null}
  </View>
);

const BADGE_SIZE = 32;

const styles = StyleSheet.create({
  frame: { flex: 1 },
  column: { gap: sizes.SPACING_BASE, padding: sizes.SPACING_BASE, paddingBottom: verticalScale(118) },
  columnEmpty: { flexGrow: 1, ...centred },
  row: { flexDirection: 'row', gap: sizes.SPACING_S },
  badge: { width: BADGE_SIZE, height: BADGE_SIZE, ...centred },
  text: { flex: 1, alignSelf: 'center' },
  buttonBox: { position: 'absolute', right: 0, bottom: 0, left: 0, height: 120 },
});
