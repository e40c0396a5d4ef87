import { SOCIAL_MEDIA_URL_INSTAGRAM } from '#/core/limits';
import { navigate } from '#/core/navigation/navigationService';
import { DASHBOARD_DELETE_ACCOUNT, DASHBOARD_TERMS_AND_PRIVACY } from '#/core/routes';
import messages from '#/i18n/messages';
import { linkOpener } from '#/platform/linkOpener';
import { permissions } from '#/platform/permissions';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { IntercomService } from '#/services/chat/IntercomService';
import { colors } from '#/ui/theme/theme';
import { SettingsGroup } from './SettingsGroup';
import { SettingsLink } from './SettingsLink';

const { button, categories } = messages.app.settings;

const TERMS_TAB = 0;
const PRIVACY_TAB = 1;

const ignore = () => undefined;
const openPhoneSettings = (wanted?: string) => permissions.openSettings(wanted).catch(ignore);
const openLegal = (initialTabIndex: 0 | 1) => navigate(DASHBOARD_TERMS_AND_PRIVACY, { initialTabIndex });

export const SettingsLinks = () => (
  <>
    <SettingsGroup title={categories.deviceSettings}>
      <SettingsLink
        title={button.accessLocation}
        icon="stations"
        onPress={() => openPhoneSettings()}
        analyticsEvent={ANALYTICS_EVENTS.CLICK_SETTINGS_MANAGE_SERVICES}
      />
      <SettingsLink
        title={button.accessCamera}
        icon="camera"
        onPress={() => openPhoneSettings('camera')}
        analyticsEvent={ANALYTICS_EVENTS.CLICK_SETTINGS_OPEN_SETTINGS}
      />
    </SettingsGroup>
    <SettingsGroup title={categories.support}>
      <SettingsLink
        title={button.helpCenter}
        icon="contact"
        onPress={() => IntercomService.displayMessenger()}
        analyticsEvent={ANALYTICS_EVENTS.OPEN_INTERCOM_HELPCENTER}
        analyticsEventPayload={{ origin: 'settings' }}
      />
    </SettingsGroup>
    <SettingsGroup title={categories.followUs}>
      <SettingsLink
        title={button.followOn.instagram}
        icon="instagram"
        onPress={() => linkOpener.open(SOCIAL_MEDIA_URL_INSTAGRAM).catch(ignore)}
        analyticsEvent={ANALYTICS_EVENTS.CLICK_SETTINGS_FOLLOW_INSTAGRAM}
      />
    </SettingsGroup>
    <SettingsGroup title={categories.legal}>
      <SettingsLink
        title={button.privacyPolicy}
        icon="privacy"
        onPress={() => openLegal(PRIVACY_TAB)}
        analyticsEvent={ANALYTICS_EVENTS.CLICK_SETTINGS_PRIVACY_POLICY}
      />
      <SettingsLink
        title={messages.app.commons.title.termsOfUse}
        icon="document"
        onPress={() => openLegal(TERMS_TAB)}
        analyticsEvent={ANALYTICS_EVENTS.CLICK_SETTINGS_TERMS_OF_USE}
      />
    </SettingsGroup>
    <SettingsGroup>
      <SettingsLink
        title={button.deleteAccount}
        icon="cross"
        color={colors.TEXT_ERROR}
        onPress={() => navigate(DASHBOARD_DELETE_ACCOUNT)}
        analyticsEvent={ANALYTICS_EVENTS.CLICK_DELETE_ACCOUNT_IN_SETTINGS}
      />
    </SettingsGroup>
  </>
);
