import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useSelect } from '#/core/store/useSelect';
import { nameInSentence } from '#/core/text/nameInSentence';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { MemberPicture } from '#/ui/sharing/MemberPicture';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { useLastGiven } from '#/core/components/useLastGiven';
import { Bold } from '#/ui/text/Bold';
import { P } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';
import { selectHouseholdInviteDetails, selectPostponedInviteDetails } from '../householdSelectors';
import { HouseholdActions } from '../householdSlice';
import { useJoinBag } from '../useJoinBag';
import { DismissButton } from '#/ui/sheet/DismissButton';

const { text1, text2 } = messages.app.household.invite;
const { acceptInvite, declineInvite, answerLater } = messages.app.shoppingListInvite;

const reported = (type: string) => ({
  analyticsEvent: ANALYTICS_EVENTS.HOUSEHOLD_CLICK_INVITE_CONFIRMATION,
  analyticsEventPayload: { type, origin: 'scanner' },
});

/** Asks the user to join somebody else's bag. An answer takes the invitation away, so the closing finds none to put off. */
export function HouseholdInvitePopup({ isVisible }: { isVisible: boolean }) {
  const text = useText();
  const dispatch = useDispatch();
  const { join, isRunning } = useJoinBag();
  const details = useSelect(selectHouseholdInviteDetails);
  const invitation = details?._id ? details : undefined;
  /** It was put off before, and its link was opened again. */
  const isPostponed = useSelect(selectPostponedInviteDetails)?.some(({ _id }) => _id === invitation?._id);
  const { name = '', creator } = useLastGiven(invitation)?.data ?? {};
  const inviter = nameInSentence(creator?.fullname) || text(messages.app.common.someone);
  const [before, bag, after] = [` ${text(text1)} `, `”${nameInSentence(name)}”`, ` ${text(text2)}`];

  function close() {
    dispatch(HouseholdActions.setIsVisibleHouseholdInvitingPopup(false));
    dispatch(HouseholdActions.setHouseholdInviteDetails(null));
  }
  function accept() {
    if (invitation) join(invitation);
    close();
  }
  function putOff() {
    if (invitation) dispatch(HouseholdActions.setPostponedInviteDetails(invitation));
    close();
  }
  function decline() {
    if (invitation && isPostponed) dispatch(HouseholdActions.deletePostponedInviteDetails(invitation._id));
    close();
  }

  return (
    <BottomModalWithContainer
      isVisible={(isVisible && Boolean(invitation)) || isRunning} // else the demo would come before the bag
      accessibilityLabel={[inviter, before, bag, after].join('')}
      onClose={() => isVisible && putOff()}
    >
      <MemberPicture size={64} image={creator?.img?.source} style={styles.picture} />
      <P style={styles.sentence}>
        <Bold>{inviter}</Bold>
        {before}
        <Bold>{bag}</Bold>
        {after}
      </P>
      <View style={styles.answers}>
        <Button
          isHalf
          variant={BUTTON_VARIANTS.DESTRUCTIVE}
          disabled={isRunning}
          onPress={decline}
          {...reported('decline')}
        >
          {text(declineInvite)}
        </Button>
        <Button isHalf inProgress={isRunning} onPress={accept} {...reported('approve')}>
          {text(acceptInvite)}
        </Button>
      </View>
      <DismissButton disabled={isRunning} onPress={putOff} {...reported('later')}>
        {text(answerLater)}
      </DismissButton>
    </BottomModalWithContainer>
  );
}

const styles = StyleSheet.create({
  picture: { borderWidth: 0 },
  sentence: { maxWidth: 300, marginTop: sizes.SPACING_BASE, marginBottom: sizes.SPACING_M, textAlign: 'center' },
  answers: { width: '100%', flexDirection: 'row', gap: 10 },
});
