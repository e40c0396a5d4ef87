import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { navigate } from '#/core/navigation/navigationService';
import { SCANNER_NEW_PACKAGE_LAST_CHECK } from '#/core/routes';
import messages, { useText } from '#/i18n/messages';
import { IntercomService } from '#/services/chat/IntercomService';
import { Form } from '#/ui/form/Form';
import { HeaderInfo } from '#/ui/header/HeaderInfo';
import { HeaderTitleBeta } from '#/ui/header/HeaderTitleBeta';
import { trimAnswers, validateAnswers } from '../answerRules';
import { NoPackage } from '../components/NoPackage';
import { PackageFormPage } from '../components/PackageFormPage';
import { INITIAL_SIZE, QUESTIONS } from '../components/questions';
import type { PackageAnswers } from '../missingData';
import { usePackageOfRoute, type KnownPackage } from '../usePackageOfRoute';

const title = () => <HeaderTitleBeta title={messages.app.scanner.addPackage.form.title} />;
const help = () => <HeaderInfo icon="info" onPress={() => IntercomService.openNewPackageArticle()} />;

/** All questions about a package on one page. */
export function NewPackageForm(props: KnownPackage) {
  const text = useText();
  const navigation = useNavigation();
  useLayoutEffect(() => navigation.setOptions({ headerTitle: title, headerRight: help }), [navigation]);
  const known = usePackageOfRoute(props);
  if (!known.code) return <NoPackage />;
  return (
    <Form<PackageAnswers>
      name="newPackage"
      initialValues={INITIAL_SIZE}
      validate={validateAnswers}
      onSubmit={(answers) => navigate(SCANNER_NEW_PACKAGE_LAST_CHECK, { ...known, fields: trimAnswers(answers) })}
    >
      <PackageFormPage button={text(messages.app.commons.navigation.continue)}>
        {Object.entries(QUESTIONS).map(([id, { Fields }]) => (
          <Fields key={id} />
        ))}
      </PackageFormPage>
    </Form>
  );
}
