import { StyleSheet, View } from 'react-native';
import { Icon } from '../picture/Icon';
import { BottomModalWithContainer } from '../sheet/BottomModalWithContainer';
import { DismissButton } from '../sheet/DismissButton';
import { H3, P } from '../text/Text';
import { disc } from '../theme/scaling';
import { colors, sizes } from '../theme/theme';

type Props = {
  isVisible: boolean;
  title: string;
  description: string;
  closeButtonText: string;
  /** Runs once for each showing, however it is closed, and has to hide the sheet. */
  close: () => void;
  isHideIcon?: boolean;
};

/** Explains why the user can't get into a shared bag or list. */
export const RefusalSheet = ({ isVisible, title, description, closeButtonText, close, isHideIcon }: Props) => (
  <BottomModalWithContainer isVisible={isVisible} onClose={() => isVisible && close()}>
    {!isHideIcon && (
      <View style={styles.disc}>
        <Icon name="cross" size={32} color={colors.TEXT_ERROR} />
      </View>
    )}
    <H3 style={styles.title}>{title}</H3>
    <P style={styles.body}>{description}</P>
    <DismissButton onPress={() => close()}>{closeButtonText}</DismissButton>
  </BottomModalWithContainer>
);

const styles = StyleSheet.create({
  disc: { ...disc(64), marginBottom: sizes.SPACING_BASE, backgroundColor: colors.BACKGROUND_ERROR_LIGHT },
  title: { marginBottom: sizes.SPACING_XS, textAlign: 'center' },
  body: { marginBottom: sizes.SPACING_XS, color: colors.TEXT_GREY_MEDIUM, textAlign: 'center' },
});
