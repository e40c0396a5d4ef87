import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { HouseholdInvite } from '#/api/records/household';
import { nameInSentence } from '#/core/text/nameInSentence';
import { RecyclingBagIcon } from '#/features/household/components/RecyclingBagIcon';
import { HouseholdActions } from '#/features/household/householdSlice';
import { useJoinBag } from '#/features/household/useJoinBag';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { FN, H5 } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';

const { acceptInvite, declineInvite } = messages.app.shoppingListInvite;

const answer = (type: string) => ({
  size: BUTTON_SIZE_TYPES.SMALL,
  analyticsEvent: ANALYTICS_EVENTS.HOUSEHOLD_CLICK_INVITE_CONFIRMATION,
  analyticsEventPayload: { type, origin: 'recycling bag' },
});

/** An invitation that the user has put off. */
export function InviteCard({ item }: { item: HouseholdInvite }) {
  const text = useText();
  const dispatch = useDispatch();
  const { name, color, creator } = item.data;
  const inviter = nameInSentence(creator?.fullname) || text(messages.app.common.someone);
  const { join, isRunning } = useJoinBag();
  const drop = () => dispatch(HouseholdActions.deletePostponedInviteDetails(item._id));

  return (
    <View style={styles.band}>
      <View style={styles.row}>
        <RecyclingBagIcon color={color} />
        <View style={styles.texts}>
          <H5>{nameInSentence(name)}</H5>
          <FN color={colors.TEXT_GREY_LIGHT}>{`${inviter} ${text(messages.app.household.invite.join)}`}</FN>
        </View>
      </View>
      <View style={styles.answers}>
        <Button {...answer('approve')} iconLeft="check" inProgress={isRunning} onPress={() => join(item)}>
          {text(acceptInvite)}
        </Button>
        <Button
          {...answer('decline')}
          variant={BUTTON_VARIANTS.WARNING}
          iconLeft="cross"
          disabled={isRunning}
          onPress={drop}
        >
          {text(declineInvite)}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    width: '100%',
    gap: sizes.SPACING_BASE,
    paddingTop: 15,
    paddingBottom: 20,
    paddingHorizontal: sizes.SPACING_BASE,
    backgroundColor: colors.BACKGROUND_CARD_GREEN,
  },
  row: inRow,
  texts: { flex: 1 },
  answers: { flexDirection: 'row', justifyContent: 'center', gap: sizes.SPACING_XS },
});
