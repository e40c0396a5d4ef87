import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Border } from '#/ui/layout/Border';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { Heading, P } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

/** `onClose` runs for a button that closes the sheet, and again when the sheet is gone. */
export type Closable = { isVisible: boolean; onClose: () => void };

type Choice = {
  label: TextDescriptor;
  icon?: IconName;
  disabled?: boolean;
  /** Else the sheet closes first. */
  staysOpen?: boolean;
  onPress?: () => unknown;
};

type Props = PropsWithChildren<Closable> & {
  icon?: IconName;
  title: TextDescriptor;
  primary: Choice;
  secondary?: Choice;
};

/** The frame of the sheets that help with a phone code. */
export function AdviceSheet({ isVisible, onClose, icon, title, primary, secondary, children }: Props) {
  const text = useText();

  const button = (choice: Choice) => ({
    children: text(choice.label),
    iconLeft: choice.icon,
    disabled: choice.disabled,
    onPress() {
      if (!choice.staysOpen) onClose();
      choice.onPress?.();
    },
  });

  return (
    <BottomModalWithContainer isVisible={isVisible} onClose={onClose} styleContainer={styles.sheet}>
      <View style={styles.message}>
        {icon && <Icon name={icon} size={21} color={colors.TEXT_ERROR} />}
        <Heading style={styles.centred}>{text(title)}</Heading>
        {children}
      </View>
      <Button {...button(primary)} />
      {secondary && <Button variant={BUTTON_VARIANTS.SECONDARY} {...button(secondary)} />}
      <Border style={styles.rule} />
      <Button variant={BUTTON_VARIANTS.QUATERNARY} onPress={() => onClose()}>
        {text(messages.app.commons.navigation.close)}
      </Button>
    </BottomModalWithContainer>
  );
}

export const Advice = ({ children }: { children: ReactNode }) => <P style={styles.centred}>{children}</P>;

const styles = StyleSheet.create({
  sheet: { gap: sizes.SPACING_XS },
  message: { width: '100%', alignItems: 'center', gap: sizes.SPACING_XS, marginBottom: sizes.SPACING_BASE },
  centred: { textAlign: 'center' },
  rule: { marginTop: sizes.SPACING_XS },
});
