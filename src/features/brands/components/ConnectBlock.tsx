import { StyleSheet, View } from 'react-native';
import { ConnectBlockIllustration } from '#/assets/illustrations/ConnectBlockIllustration';
import { selectCountryCode } from '#/core/appSettings/appSettingsSelectors';
import { openEmailClient } from '#/core/links/openEmailClient';
import { useSelect } from '#/core/store/useSelect';
import { selectEmail } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES } from '#/ui/button/buttonSchema';
import { H3, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

const { title, description, buttons } = messages.app.partners.connectBlock;
const { SE } = messages.app.bankAccounts.accounts.descEmailBody;
const BODIES: { [countryCode: string]: typeof SE | undefined } = { SE };

/** Invites brands to write to the service. */
export function ConnectBlock() {
  const text = useText();
  const countryCode = useSelect(selectCountryCode);
  const email = useSelect(selectEmail);

  const write = () =>
    openEmailClient({
      email: text(messages.app.app.data.emails.contact),
      body: text(BODIES[countryCode ?? ''] ?? SE, { email }),
    });

  return (
    <View style={styles.card}>
      <ConnectBlockIllustration style={styles.drawing} />
      <H3 color={colors.TEXT_WHITE}>{text(title)}</H3>
      <PS color={colors.TEXT_WHITE} style={styles.description}>
        {text(description)}
      </PS>
      <Button size={BUTTON_SIZE_TYPES.SMALL} onPress={write} styleWrapper={styles.button}>
        {text(buttons.connect)}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: sizes.SPACING_XS,
    overflow: 'hidden',
    padding: sizes.SPACING_BASE,
    borderRadius: sizes.RADIUS_M,
    backgroundColor: colors.BACKGROUND_GREEN_DARK,
  },
  description: { marginRight: 112 },
  button: { marginTop: sizes.SPACING_XS },
  drawing: { position: 'absolute', zIndex: 1, right: sizes.SPACING_M, bottom: 0 },
});
