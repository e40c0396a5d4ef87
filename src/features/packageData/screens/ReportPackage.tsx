import { replace } from '#/core/navigation/navigationService';
import { REPORT_SUCCESS } from '#/core/routes';
import { useSendReport } from '#/features/problemReport/useSendReport';
import messages, { useText } from '#/i18n/messages';
import { deviceInfo } from '#/services/deviceInfo';
import { createValidator } from '#/ui/form/createValidator';
import { Field } from '#/ui/form/Field';
import { Form } from '#/ui/form/Form';
import { InputTextMultiline } from '#/ui/form/InputTextMultiline';
import { H3 } from '#/ui/text/Text';
import { materialRules } from '../answerRules';
import { MaterialField } from '../components/MaterialField';
import { NoPackage } from '../components/NoPackage';
import { PackageFormPage } from '../components/PackageFormPage';
import { ReasonsInput } from '../components/ReasonsInput';

type Report = { reasons?: string[]; materialTypeId?: string; description?: string };

const { addPackage } = messages.app.scanner;
const { descriptionLabel, button } = messages.app.stations.reportScreen;

const validate = createValidator({
  reasons: [{ validator: ({ value }) => Array.isArray(value) && value.length > 0, message: addPackage.error.reason }],
  materialTypeId: materialRules,
});

const isAboutMaterial = ({ reasons }: Report) => reasons?.includes('material');

/** Tells the service that its data about a package are wrong. */
export function ReportPackage({ packageId }: { packageId: string | undefined }) {
  const text = useText();
  const sendReport = useSendReport();
  if (!packageId) return <NoPackage />;

  async function submit(report: Report) {
    const { reasons, description } = report;
    const materialTypeId = isAboutMaterial(report) ? report.materialTypeId : undefined;
    await sendReport({
      problem: 'problem_packageReport',
      description,
      collectedData: { ...deviceInfo, reasons, packageId, materialTypeId },
    });
    replace(REPORT_SUCCESS, { params: { origin: 'package_report' } });
  }

  return (
    <Form<Report> name="reportPackage" validate={validate} onSubmit={submit}>
      {({ values }) => (
        <PackageFormPage button={text(button.sendReport)}>
          <Field name="reasons" component={ReasonsInput} />
          {isAboutMaterial(values) && <MaterialField name="materialTypeId" label={text(addPackage.report.material)} />}
          <H3>{text(descriptionLabel)}</H3>
          <Field name="description" component={InputTextMultiline} accessibilityLabel={text(descriptionLabel)} />
        </PackageFormPage>
      )}
    </Form>
  );
}
