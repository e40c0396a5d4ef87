import { useIsFocused } from '@react-navigation/native';
import { useDispatch } from 'react-redux';
import { useWhen } from '#/core/components/useWhen';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { lazyComponent } from '#/platform/lazyComponent';
import { Loader } from '#/ui/Loader';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { useLastGiven } from '#/core/components/useLastGiven';
import { colors } from '#/ui/theme/theme';
import { selectActiveQuestionId, selectIsAtPhoto, selectIsThankYouVisible } from '../crowdsourcedPackagesSelectors';
import { CrowdsourcedPackageActions } from '../crowdsourcedPackagesSlice';
import { ThankYou } from './ThankYou';

const QuestionForm = lazyComponent(
  () => import('./QuestionForm'),
  'QuestionForm',
  () => <Loader color={colors.TEXT_GREEN} />,
);

type Props = { isVisible: boolean; onClosePress: () => void };

/** Asks what the service lacks about a package, question by question. It steps aside while the photo is taken. */
export function CrowdsourcedPackages({ isVisible, onClosePress }: Props) {
  const text = useText();
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const activeId = useSelect(selectActiveQuestionId);
  const isThankYou = useSelect(selectIsThankYouVisible);
  const isAtPhoto = useSelect(selectIsAtPhoto);
  const id = useLastGiven(isAtPhoto ? null : activeId);

  // A card hands its package over half a second after it has opened the camera. The user may be back by then.
  useWhen(isAtPhoto && !isVisible && isFocused, () => dispatch(CrowdsourcedPackageActions.reset()));

  return (
    <DynamicModal
      isVisible={isVisible && !isAtPhoto}
      isVisibleConfetti={isThankYou}
      backdropOpacity={isThankYou ? 0 : undefined}
      accessibilityLabel={text(messages.app.scanner.addPackage.form.title)}
      onDismiss={() => isAtPhoto || dispatch(CrowdsourcedPackageActions.reset())}
    >
      {isThankYou ? (
        <ThankYou onClose={onClosePress} />
      ) : (
        !!id && <QuestionForm key={id} id={id} onCancel={onClosePress} />
      )}
    </DynamicModal>
  );
}
