import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { MemberPicture } from '#/ui/sharing/MemberPicture';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { DismissButton } from '#/ui/sheet/DismissButton';
import { useLastGiven } from '#/core/components/useLastGiven';
import { sizes } from '#/ui/theme/theme';
import { selectPostponedInviteDetails, selectShoppingListInviteDetails } from '../shoppingListSelectors';
import { ShoppingListActions } from '../shoppingListSlice';
import { useAcceptInvitation } from '../useAcceptInvitation';
import { InvitationAnswers, InvitationSentence } from './InvitationParts';

const { title, answerLater } = messages.app.shoppingListInvite;

/** Asks the user to join somebody else's list. Closed without an answer, it puts the invitation off. */
export function ShoppingListInvitePopup({ isVisible }: { isVisible: boolean }) {
  const text = useText();
  const dispatch = useDispatch();
  const { accept, isRunning } = useAcceptInvitation();
  const details = useSelect(selectShoppingListInviteDetails);
  const invitation = details && '_id' in details ? details : undefined;
  const shown = useLastGiven(invitation);
  /** It was put off before, and its link was opened again. */
  const isPostponed = useSelect(selectPostponedInviteDetails)?.some(({ _id }) => _id === invitation?._id);

  function close() {
    dispatch(ShoppingListActions.setShoppingListInviteDetails(null));
    dispatch(ShoppingListActions.setIsVisibleInvitingPopup(false));
  }
  function putOff() {
    if (invitation) dispatch(ShoppingListActions.setPostponedInviteDetails(invitation));
    close();
  }
  function decline() {
    if (invitation && isPostponed) dispatch(ShoppingListActions.deletePostponedInviteDetails(invitation._id));
    close();
  }

  return (
    <BottomModalWithContainer
      isVisible={isVisible && Boolean(invitation)}
      accessibilityLabel={text(title)}
      onClose={() => isVisible && putOff()}
    >
      <MemberPicture size={64} image={shown?.data.creator?.img?.source} style={styles.picture} />
      <InvitationSentence invitation={shown} style={styles.sentence} />
      <InvitationAnswers
        declineVariant={BUTTON_VARIANTS.DESTRUCTIVE}
        onDecline={decline}
        isAccepting={isRunning}
        onAccept={() => {
          if (invitation) accept(invitation);
          close();
        }}
      />
      <DismissButton onPress={putOff}>{text(answerLater)}</DismissButton>
    </BottomModalWithContainer>
  );
}

const styles = StyleSheet.create({
  picture: { borderWidth: 0 },
  sentence: { maxWidth: 300, marginTop: sizes.SPACING_BASE, marginBottom: sizes.SPACING_M, textAlign: 'center' },
});
