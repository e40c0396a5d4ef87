import { StyleSheet, View, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import messages from '#/i18n/messages';
import { IntercomService } from '#/services/chat/IntercomService';
import { FN, Heading } from '../text/Text';
import { centred, colors, inRow } from '../theme/theme';
import { HEADER_HEIGHT } from './headerHeight';
import { HEADER_INFO_TYPES, HeaderInfo } from './HeaderInfo';
import { useHeaderText, type HeaderText } from './useHeaderText';
import { VyHeaderBackButton } from './VyHeaderBackButton';

type Props = {
  title?: HeaderText;
  subtitle?: HeaderText;
  /** In place of going back. */
  onPress?: () => void;
  /** A share of the way, from 0 to 1, or a width such as "40%". */
  progress?: number | `${number}%`;
  hideProgress?: boolean;
  headerRightText?: HeaderText;
  headerRightOnPress?: () => void;
  isHideRHSButton?: boolean;
  headerStyle?: StyleProp<ViewStyle>;
};

const widthOf = (progress: Props['progress'] = 0): DimensionValue =>
  typeof progress === 'string' ? progress : `${progress * 100}%`;

/** The header of a flow of several steps, with how far it has come. */
export function ScreenHeader({
  title,
  subtitle,
  onPress,
  progress,
  hideProgress = false,
  headerRightText = messages.app.commons.navigation.help,
  headerRightOnPress = IntercomService.openCreateStationArticle,
  isHideRHSButton = false,
  headerStyle,
}: Props) {
  const write = useHeaderText();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.frame, { paddingTop: top }, hideProgress && styles.withoutTrack, headerStyle]}>
      <View style={styles.side}>
        <VyHeaderBackButton onPress={onPress} />
      </View>
      <View style={styles.texts}>
        <FN color={colors.TEXT_GREY_LIGHT} numberOfLines={1}>
          {write(subtitle)}
        </FN>
        <Heading aria-level={1} numberOfLines={2} style={styles.title}>
          {write(title)}
        </Heading>
      </View>
      <View style={styles.side}>
        {!isHideRHSButton && (
          <HeaderInfo
            type={HEADER_INFO_TYPES.TEXT}
            text={headerRightText}
            color={colors.TEXT_GREEN}
            containerStyle={styles.right}
            onPress={headerRightOnPress}
          />
        )}
      </View>
      {!hideProgress && <View style={[styles.progress, { width: widthOf(progress) }]} />}
    </View>
  );
}

const TRACK_HEIGHT = 6;

const styles = StyleSheet.create({
  frame: {
    ...inRow,
    justifyContent: 'space-between',
    borderBottomWidth: TRACK_HEIGHT,
    borderBottomColor: colors.BORDER_GREY,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  withoutTrack: { borderBottomColor: colors.BACKGROUND_WHITE },
  /** Both are as wide, which keeps the texts in the middle, unless a word needs more. */
  side: { minWidth: 70, minHeight: HEADER_HEIGHT, alignItems: 'flex-start', justifyContent: 'center' },
  /** Ends where the page below does. */
  right: { width: 'auto', minWidth: 70, height: 'auto', alignItems: 'flex-end', paddingLeft: 4, paddingRight: 16 },
  title: { textAlign: 'center' },
  texts: { flexShrink: 1, ...centred, paddingVertical: 4 },
  progress: {
    position: 'absolute',
    left: 0,
    bottom: -TRACK_HEIGHT,
    height: TRACK_HEIGHT,
    backgroundColor: colors.TEXT_GREEN,
  },
});
