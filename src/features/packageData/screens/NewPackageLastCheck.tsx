import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { navigate } from '#/core/navigation/navigationService';
import { SCANNER_INIT, SCANNER_NEW_PACKAGE_RECEIPT } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Form } from '#/ui/form/Form';
import { HEADER_HEIGHT } from '#/ui/header/headerHeight';
import { VyHeaderBackButton } from '#/ui/header/VyHeaderBackButton';
import { FN, H3, P } from '#/ui/text/Text';
import { colors, inRow } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { NoPackage } from '../components/NoPackage';
import { PackageFormPage } from '../components/PackageFormPage';
import { ANSWER_LABELS } from '../components/questions';
import { MISSING_DATA } from '../missingData';
import { selectPackageMaterials, selectPackageTypes } from '../newPackageSelectors';
import { NewPackageActions } from '../newPackageSlice';
import { usePackageOfRoute, type KnownPackage } from '../usePackageOfRoute';

const { MATERIAL, PACKAGE_WRAPPER, PACKAGE_SIZE } = MISSING_DATA;
const { lastCheck } = messages.app.scanner.addPackage;

export function NewPackageLastCheck(props: KnownPackage) {
  const text = useText();
  const { top } = useSafeAreaInsets();
  const known = usePackageOfRoute(props);
  const materials = useSelect(selectPackageMaterials);
  const types = useSelect(selectPackageTypes);
  const { run: send } = useRequest(NewPackageActions.createNewPackage);
  if (!known.code) return <NoPackage />;

  const { fields } = known;
  const shown: Record<string, string | undefined> = {
    ...fields,
    [MATERIAL]: materials.find(({ id }) => id === fields[MATERIAL])?.name,
    [PACKAGE_WRAPPER]: types.find(({ id }) => id === fields[PACKAGE_WRAPPER])?.name,
    [PACKAGE_SIZE]: fields[PACKAGE_SIZE]?.toUpperCase(),
  };

  async function submit() {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CLICK_NEW_PACKAGE_LAST_CHECK_SEND);
    await send(known);
    // No way leads back to what has been sent.
    navigate(SCANNER_INIT);
    navigate(SCANNER_NEW_PACKAGE_RECEIPT, { code: known.code });
  }

  return (
    <Form name="newPackageLastCheck" onSubmit={submit}>
      <View style={[styles.header, { height: top + HEADER_HEIGHT, paddingTop: top }]}>
        <VyHeaderBackButton theme="dark" />
        <H3 color={colors.TEXT_WHITE}>{text(lastCheck.title)}</H3>
      </View>
      <PackageFormPage button={text(lastCheck.send)}>
        {Object.entries(ANSWER_LABELS).map(([id, label]) =>
          shown[id] ? (
            <View key={id}>
              <FN color={colors.TEXT_GREY_LIGHT}>{text(label)}</FN>
              <P>{shown[id]}</P>
            </View>
          ) : null,
        )}
      </PackageFormPage>
    </Form>
  );
}

const styles = StyleSheet.create({
  header: { ...inRow, backgroundColor: colors.BACKGROUND_GREEN_DARK },
});
