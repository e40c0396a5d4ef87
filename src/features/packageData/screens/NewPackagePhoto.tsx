import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import type { RootState } from '#/app/reducers';
import { goBack } from '#/core/navigation/navigationService';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { FloatingCloseButton } from '#/ui/button/FloatingCloseButton';
import { UnseenHeading } from '#/ui/text/UnseenHeading';
import { NoPackage } from '../components/NoPackage';
import { PackageCamera } from '../components/PackageCamera';
import { selectIsAtPhoto, selectPackageData } from '../crowdsourcedPackagesSelectors';
import { CrowdsourcedPackageActions } from '../crowdsourcedPackagesSlice';
import { MISSING_DATA } from '../missingData';
import { useGoToNextQuestion } from '../useGoToNextQuestion';
import { usePackageOfRoute, type KnownPackage } from '../usePackageOfRoute';

/** The question for a package's front. Leaving without a photo ends all questions. */
export function NewPackagePhoto(props: KnownPackage) {
  const text = useText();
  const store = useStore<RootState>();
  const { code } = usePackageOfRoute(props);
  const asked = useSelect(selectPackageData);
  const goOn = useGoToNextQuestion();

  useEffect(
    () => () => {
      if (selectIsAtPhoto()(store.getState())) store.dispatch(CrowdsourcedPackageActions.reset());
    },
    [store],
  );
  if (!code) return <NoPackage />;

  function onSent(fileName: string) {
    goOn(code, { [MISSING_DATA.IMAGE]: fileName });
    goBack();
  }

  return (
    <View style={styles.screen}>
      <UnseenHeading title={text(messages.app.scanner.addPackage.form.title)} />
      <PackageCamera type="front" packageId={asked.packageId ?? asked.code} onSent={onSent} />
      <FloatingCloseButton onPress={goBack} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
