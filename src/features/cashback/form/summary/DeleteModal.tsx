import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { VyText } from '#/ui/blocks/VyText';
import { ButtonNew } from '#/ui/button/ButtonNew';
import { ActionModal, type ActionModalHandle } from '#/ui/modal/ActionModal';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { moderateScale } from '#/ui/theme/scaling';
import { sizes } from '#/ui/theme/theme';

export const deleteModalAnswers = { DELETE: 'delete', CANCEL: 'cancel' } as const;

type Question = { title: string; description: string };

export type DeleteModalHandle = ActionModalHandle<
  Question,
  (typeof deleteModalAnswers)[keyof typeof deleteModalAnswers]
>;

type Props = Partial<Question> & { isVisible: boolean; handleDeletePress: () => void; handleCancelPress: () => void };

export function DeleteBankAccountModal({ isVisible, title, description, handleDeletePress, handleCancelPress }: Props) {
  const text = useText();
  const { edit: erase, cancel } = messages.app.commons.navigation;
  return (
    <BottomModalWithContainer isVisible={isVisible} accessibilityLabel={title} onClose={handleCancelPress}>
      <VyText role="heading" type="bold" style={styles.title}>
        {title}
      </VyText>
      <VyText style={styles.description}>{description}</VyText>
      <ButtonNew theme="red" onPress={handleDeletePress} styleWrapper={styles.button}>
        {text(erase)}
      </ButtonNew>
      <ButtonNew theme="lightGray" onPress={handleCancelPress} styleWrapper={styles.button}>
        {text(cancel)}
      </ButtonNew>
    </BottomModalWithContainer>
  );
}

/** Asks whether something is to be deleted for good. */
export const DeleteModal = ({ ref }: { ref: Ref<DeleteModalHandle> }) => (
  <ActionModal ref={ref}>
    {(visible, onAnswer, question) => (
      <DeleteBankAccountModal
        {...question}
        isVisible={visible}
        handleDeletePress={() => void onAnswer(deleteModalAnswers.DELETE)}
        handleCancelPress={() => void onAnswer(deleteModalAnswers.CANCEL)}
      />
    )}
  </ActionModal>
);

const styles = StyleSheet.create({
  title: { fontSize: moderateScale(17), lineHeight: 27, textAlign: 'center' },
  description: {
    marginTop: sizes.SPACING_XS,
    marginBottom: sizes.SPACING_M,
    fontSize: moderateScale(15),
    lineHeight: 22,
    textAlign: 'center',
  },
  button: { marginBottom: sizes.SPACING_XS },
});
