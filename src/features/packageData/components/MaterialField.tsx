import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Field } from '#/ui/form/Field';
import { selectPackageMaterials, selectPackageMaterialsInProgress } from '../newPackageSelectors';
import { useLoadMaterials } from '../useLoadMaterials';
import { ChoiceChips } from './ChoiceChips';

type Props = { name: string; label: string; onChoose?: (id: string) => void };

/** The choice of a material. It fetches them, with the types that they come in. */
export function MaterialField(props: Props) {
  const text = useText();
  const materials = useSelect(selectPackageMaterials).filter(
    ({ id, user_selectable }) => id && user_selectable !== false,
  );
  const isLoading = useSelect(selectPackageMaterialsInProgress);
  const load = useLoadMaterials();

  return (
    <>
      <Field {...props} component={ChoiceChips} options={materials} />
      {!materials.length && (
        <Button
          variant={BUTTON_VARIANTS.SECONDARY}
          size={BUTTON_SIZE_TYPES.SMALL}
          inProgress={isLoading}
          onPress={load}
        >
          {text(messages.app.scanner.addPackage.materials.load)}
        </Button>
      )}
    </>
  );
}
