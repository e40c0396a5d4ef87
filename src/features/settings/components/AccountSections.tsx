import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { selectIsGlobalMarket } from '#/core/appInfo/accessLevels';
import { UseBoolState } from '#/core/components/UseBoolState';
import { useSelect } from '#/core/store/useSelect';
import { isEmailVerified, isPhoneVerified } from '#/core/user/userSelectors';
import { VyPasswordForm } from '#/features/passwordRecovery/components/VyPasswordForm';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { H5, P } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { FORM_TYPES } from '../formTypes';
import { NotificationsForm } from './NotificationsForm';
import { SettingsGroup } from './SettingsGroup';
import CurrencyForm from './VyCurrencyForm';
import EmailForm from './VyEmailForm';
import { VyGeneralInfoForm } from './VyGeneralInfoForm';
import { VyLanguageForm } from './VyLanguageForm';
import { VyProfileImageForm } from './VyProfileImageForm';
import { VySectionLabel } from './VySectionLabel';
import PhoneForm from './VyUpdatePhoneForm';

const { settings } = messages.app;
const { CURRENCY, EMAIL, GENERAL, LANGUAGE, NOTIFICATIONS, PASSWORD, PHONE } = FORM_TYPES;

/** The account's forms, each behind its label. The section that `form` names is open from the start. */
export function AccountSections({ form }: { form?: string }) {
  const isLocal = !useSelect(selectIsGlobalMarket);
  const hasPhone = Boolean(useSelect(isPhoneVerified));
  const hasEmail = Boolean(useSelect(isEmailVerified));
  return (
    <SettingsGroup title={settings.categories.accountSettings}>
      <Section title={settings.info.title} icon="profile-info" startsOpen={form === GENERAL}>
        <VyProfileImageForm />
        <VyGeneralInfoForm />
      </Section>
      {isLocal && (
        <Section title={settings.phone.title} icon="phone" isVerified={hasPhone} startsOpen={form === PHONE}>
          <PhoneForm />
        </Section>
      )}
      <Section title={settings.email.title} icon="mail" isVerified={hasEmail} startsOpen={form === EMAIL}>
        <EmailForm />
      </Section>
      <Section title={settings.password.title} icon="password" startsOpen={form === PASSWORD}>
        <VyPasswordForm />
      </Section>
      {isLocal && (
        <Section title={messages.app.form.field.language.title} icon="globe" startsOpen={form === LANGUAGE}>
          <VyLanguageForm />
        </Section>
      )}
      {isLocal && (
        <Section title={settings.currency.title} icon="currency" startsOpen={form === CURRENCY}>
          <CurrencyForm />
        </Section>
      )}
      <Section title={settings.notifications.title} icon="bell" startsOpen={form === NOTIFICATIONS}>
        <NotificationsForm />
      </Section>
    </SettingsGroup>
  );
}

type SectionProps = {
  title: TextDescriptor;
  icon: IconName;
  startsOpen: boolean;
  /** Absent where there is nothing to verify. */
  isVerified?: boolean;
  children: ReactNode;
};

function Section({ title, icon, startsOpen, isVerified, children }: SectionProps) {
  const text = useText();
  return (
    <UseBoolState initialState={startsOpen}>
      {(isOpen, open, close) => (
        <>
          <VySectionLabel
            icon={icon}
            isVisible={isOpen}
            onPress={isOpen ? close : open}
            titleTextComponent={P}
            additionalLabel={isVerified !== undefined && <SettingVerifiedLabel verify={isVerified} />}
            styleTitleArea={styles.spread}
          >
            {text(title)}
          </VySectionLabel>
          {isOpen && <View style={styles.forms}>{children}</View>}
        </>
      )}
    </UseBoolState>
  );
}

export function SettingVerifiedLabel({ verify }: { verify: boolean }) {
  const text = useText();
  const { verified, notVerified } = messages.app.phone.verify;
  const color = verify ? colors.TEXT_GREEN : colors.TEXT_GREY_LIGHT;
  return (
    <View style={styles.row}>
      <Icon name="verified" size={18} color={color} />
      <H5 color={color}>{text(verify ? verified : notVerified)}</H5>
    </View>
  );
}

const styles = StyleSheet.create({
  spread: { flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 0 },
  forms: { gap: sizes.SPACING_BASE, padding: sizes.SPACING_BASE, paddingTop: sizes.SPACING_XXS },
  row: { ...inRow, gap: sizes.SPACING_XXS },
});
