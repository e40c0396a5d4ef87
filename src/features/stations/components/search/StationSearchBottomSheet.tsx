import { StyleSheet, View } from 'react-native';
import type { Station } from '#/api/records/station';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { FormError } from '#/ui/form/FormError';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { DynamicBottomModal } from '#/ui/sheet/DynamicBottomModal';
import { FN, H2, H5, PS } from '#/ui/text/Text';
import { windowHeight, windowWidth } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import { StationPhoto } from '../StationPhoto';
import { MaterialTypes } from './MaterialTypes';

const PHOTO_SIZE = 96;
const isSmallWindow = windowHeight < 620;

export type SearchSheetProps = {
  station: Station;
  /** The message's beginning. */
  boldText: string;
  text: string;
  icon: IconName;
  /** Of the message. */
  backgroundColor: string;
  buttonText: string;
  inProgress: boolean;
  /** Why the last attempt has failed. */
  error?: string;
  handleContinuePress: () => void;
  onBackPress: () => void;
};

function Content({
  station: { name, address, image, type_id },
  boldText,
  text: message,
  icon,
  backgroundColor,
  buttonText,
  inProgress,
  error,
  handleContinuePress,
  onBackPress,
}: SearchSheetProps) {
  const text = useText();

  return (
    <View style={styles.column}>
      <StationPhoto image={image} style={styles.photo} />
      <View style={styles.card}>
        {name ? <H2 style={styles.centred}>{name}</H2> : null}
        {address ? (
          <FN color={colors.TEXT_GREY_LIGHT} style={styles.centred}>
            {address}
          </FN>
        ) : null}
        <MaterialTypes typeIds={type_id} />
        <View style={[styles.message, { backgroundColor }]}>
          <View style={styles.row}>
            <Icon name={icon} size={22} />
            <PS style={styles.text}>
              <H5>{boldText}</H5> {message}
            </PS>
          </View>
          <FormError error={error} />
          <Button inProgress={inProgress} onPress={handleContinuePress}>
            {buttonText}
          </Button>
        </View>
        <Button variant={BUTTON_VARIANTS.TERTIARY} onPress={onBackPress}>
          {text(messages.app.commons.navigation.cancel)}
        </Button>
      </View>
    </View>
  );
}

type Props = SearchSheetProps & {
  isVisible: boolean;
  /** The user has closed the sheet without a button. */
  onClose?: () => void;
  dismissOnPanDown?: boolean;
};

/** A found station that the bag can't simply be dropped off at, and what can be done about it. */
export const StationSearchBottomSheet = ({ isVisible, onClose, dismissOnPanDown = false, ...content }: Props) => (
  <DynamicBottomModal
    isVisible={isVisible}
    onClose={() => isVisible && onClose?.()}
    dismissOnPanDown={dismissOnPanDown}
    pressBehavior="none"
    accessibilityLabel={content.station.name || content.station.address}
    backdropOpacity={0.4}
    backgroundComponent={CustomBackground}
    handleComponent={noHandle}
    scrollViewProps={{ scrollEnabled: isSmallWindow }}
  >
    <Content {...content} />
  </DynamicBottomModal>
);

const noHandle = () => null;

/** Lets the map be seen above the card, and is white below it. */
export const CustomBackground = () => (
  <View pointerEvents="none" style={styles.window}>
    <View style={styles.ground} />
  </View>
);

const styles = StyleSheet.create({
  column: { width: '100%', alignItems: 'center', paddingTop: sizes.SPACING_M },
  photo: { zIndex: 1, marginBottom: -PHOTO_SIZE / 2 },
  card: {
    width: '100%',
    alignItems: 'center',
    gap: sizes.SPACING_XS,
    paddingTop: 64,
    paddingHorizontal: sizes.SPACING_BASE,
    paddingBottom: sizes.SPACING_XS,
    borderTopLeftRadius: sizes.RADIUS_L,
    borderTopRightRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  centred: { textAlign: 'center' },
  message: { width: '100%', gap: sizes.SPACING_S, padding: sizes.SPACING_BASE, borderRadius: sizes.RADIUS_M },
  row: { flexDirection: 'row', gap: 10 },
  text: { flex: 1 },
  window: { position: 'absolute', width: windowWidth, height: windowHeight, justifyContent: 'flex-end' },
  ground: { height: '20%', backgroundColor: colors.BACKGROUND_WHITE },
});
