import type { ChallengeRecord } from '#/features/challenges/challengesSlice';
import messages, { useText } from '#/i18n/messages';
import { immutablePicture } from '#/ui/picture/immutablePicture';
import { BottomPopup } from '#/ui/sheet/BottomPopup';

type Props = { item: ChallengeRecord; isVisible: boolean; onClose: () => void };

const PICTURE = { width: 160, height: 160 };

export function PhotoGuidelines({ item, isVisible, onClose }: Props) {
  const text = useText();
  const { imageChallenage, commons } = messages.app;
  const picture = item.photoInstructionImage?.source;
  const advice = [item.photoInstructionDescription, item.photoInstructionExtraInfo].filter(Boolean).join('\n\n');
  return (
    <BottomPopup
      isVisible={isVisible}
      image={picture ? immutablePicture(picture) : undefined}
      styleImage={PICTURE}
      title={item.photoInstructionTitle || text(imageChallenage.guidelines.title)}
      description={advice || text(imageChallenage.guidelines.text)}
      buttonCloseText={text(commons.navigation.text.gotIt)}
      onClosePress={onClose}
    />
  );
}
