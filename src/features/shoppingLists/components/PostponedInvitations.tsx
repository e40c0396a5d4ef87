import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useSelect } from '#/core/store/useSelect';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { MemberPicture } from '#/ui/sharing/MemberPicture';
import { colors, sizes } from '#/ui/theme/theme';
import { selectPostponedInviteDetails } from '../shoppingListSelectors';
import { ShoppingListActions } from '../shoppingListSlice';
import { useAcceptInvitation } from '../useAcceptInvitation';
import { InvitationAnswers, InvitationSentence } from './InvitationParts';

/** The invitations that were put off with "Answer later". */
export function PostponedInvitations() {
  const dispatch = useDispatch();
  const accept = useAcceptInvitation();
  const invitations = useSelect(selectPostponedInviteDetails);
  const drop = (id: string) => dispatch(ShoppingListActions.deletePostponedInviteDetails(id));
  if (!invitations?.length) return null;

  return (
    <View style={styles.block}>
      {invitations.map((invitation) => (
        <View key={invitation._id} style={styles.card}>
          <View style={styles.row}>
            <MemberPicture size={48} />
            <InvitationSentence invitation={invitation} style={styles.sentence} />
          </View>
          <InvitationAnswers
            declineVariant={BUTTON_VARIANTS.WARNING}
            onDecline={() => drop(invitation._id)}
            onAccept={() => {
              // Dropped first: an acceptance that fails at once puts it back.
              drop(invitation._id);
              accept(invitation);
            }}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: sizes.SPACING_BASE, padding: sizes.SPACING_BASE },
  card: {
    gap: sizes.SPACING_BASE,
    padding: sizes.SPACING_BASE,
    borderWidth: 1,
    borderColor: colors.BORDER_GREY,
    borderRadius: sizes.RADIUS_L,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: sizes.SPACING_S },
  sentence: { flex: 1 },
});
