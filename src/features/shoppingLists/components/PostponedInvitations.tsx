import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { ShoppingListInvitation } from '#/api/records/shoppingList';
import { useSelect } from '#/core/store/useSelect';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { MemberPicture } from '#/ui/sharing/MemberPicture';
import { inRow, outlined, sizes } from '#/ui/theme/theme';
import { selectPostponedInviteDetails } from '../shoppingListSelectors';
import { ShoppingListActions } from '../shoppingListSlice';
import { useAcceptInvitation } from '../useAcceptInvitation';
import { InvitationAnswers, InvitationSentence } from './InvitationParts';

/** The invitations that were put off with "Answer later". */
export function PostponedInvitations() {
  const invitations = useSelect(selectPostponedInviteDetails);
  if (!invitations?.length) return null;
  return (
    <View style={styles.block}>
      {invitations.map((invitation) => (
        <Card key={invitation._id} invitation={invitation} />
      ))}
    </View>
  );
}

function Card({ invitation }: { invitation: ShoppingListInvitation }) {
  const dispatch = useDispatch();
  const { accept, isRunning } = useAcceptInvitation();
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <MemberPicture size={48} />
        <InvitationSentence invitation={invitation} style={styles.sentence} />
      </View>
      <InvitationAnswers
        isAccepting={isRunning}
        declineVariant={BUTTON_VARIANTS.WARNING}
        onDecline={() => dispatch(ShoppingListActions.deletePostponedInviteDetails(invitation._id))}
        onAccept={() => accept(invitation)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: sizes.SPACING_BASE, padding: sizes.SPACING_BASE },
  card: {
    gap: sizes.SPACING_BASE,
    padding: sizes.SPACING_BASE,
    ...outlined,
    borderRadius: sizes.RADIUS_L,
  },
  row: { ...inRow, gap: sizes.SPACING_S },
  sentence: { flex: 1, minWidth: 0 },
});
