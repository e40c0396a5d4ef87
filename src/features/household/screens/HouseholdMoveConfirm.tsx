import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { endSteps, routeTo } from '#/core/navigation/navigationService';
import {
  CREATE_RECYCLING_BAG,
  DASHBOARD,
  HOUSEHOLD_MOVE_CONFIRM,
  RECYCLING_BAG,
  SHARED_RECYCLING_BAGS,
} from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { useAfter } from '#/core/time/useAfter';
import messages, { useText } from '#/i18n/messages';
import { useAriaLiveOnChange } from '#/platform/screenReader';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { H2, Heading, P, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { selectPrivateBagAmount } from '../bagSelectors';
import { BagsMovingProcess } from '../components/BagsMovingProcess';
import type { CreationParams } from '../creationFlow';
import { selectCreatedHousehold } from '../householdSelectors';
import { HouseholdActions } from '../householdSlice';

const MOVING_FOR = 2000;
/** With the bag made, none of these has anything left to say. */
const CREATION = [SHARED_RECYCLING_BAGS, CREATE_RECYCLING_BAG, HOUSEHOLD_MOVE_CONFIRM] as const;

const { moveConfirm, moveConfirmFetching } = messages.app.household;

const reported = (type: string) => ({
  analyticsEvent: ANALYTICS_EVENTS.HOUSEHOLD_MOVE_ITEMS,
  analyticsEventPayload: { type },
});

/** Offers to move what waits in the user's own bag into the one just created. */
export function HouseholdMoveConfirm({ root }: CreationParams) {
  const text = useText();
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const household = useSelect(selectCreatedHousehold);
  const privateAmount = useSelect(selectPrivateBagAmount);
  const { send } = useRequest(HouseholdActions.moveHousehold);
  const [move, setMove] = useState<ReturnType<typeof send>>();
  const isFetching = Boolean(move);
  const live = useAriaLiveOnChange(isFetching);

  /** Back to where it all began; who has come from another tab sees the new bag. */
  const goBackOption = () => endSteps(CREATION, root === DASHBOARD ? routeTo(RECYCLING_BAG) : undefined);

  useAfter(isFetching && isFocused, MOVING_FOR, () => {
    goBackOption();
    const done = { message: text(messages.app.notification.packagesMoved), icon: 'check', autoClose: true };
    void move?.then((isDone) => isDone && dispatch(AppNotificationActions.addNotification(done)));
  });

  function agree() {
    if (!household) return;
    const moving = send({ groupId: household._id });
    setMove(moving);
    // Whoever is refused at once, as without a network, still has the offer.
    void moving.then((isDone) => isDone || setMove(undefined));
  }

  return (
    <View style={styles.screen}>
      <View style={styles.offer}>
        <BagsMovingProcess
          privateAmount={privateAmount}
          isFetching={isFetching}
          hColor={household?.data.color}
          hName={household?.data.name}
        />
        <AccessibleView aria-live={live} style={styles.texts}>
          {isFetching ? (
            <>
              <Heading style={styles.grey}>{text(moveConfirmFetching.title)}</Heading>
              <PS style={styles.grey}>{text(moveConfirmFetching.desc)}</PS>
            </>
          ) : (
            <>
              <H2 style={styles.title}>{text(moveConfirm.title)}</H2>
              <P style={styles.grey}>{text(moveConfirm.desc)}</P>
            </>
          )}
        </AccessibleView>
      </View>
      <View aria-hidden={isFetching} style={[styles.buttons, isFetching && styles.unseen]}>
        <Button disabled={isFetching || !household} onPress={agree} {...reported('accept')}>
          {text(moveConfirm.moveButton)}
        </Button>
        <Button
          variant={BUTTON_VARIANTS.SECONDARY}
          disabled={isFetching}
          onPress={goBackOption}
          {...reported('decline')}
        >
          {text(moveConfirm.keepButton)}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  offer: { flex: 1, justifyContent: 'center', gap: sizes.SPACING_M },
  /** As high with either text, so that the bags stay where they are. */
  texts: { minHeight: 132, gap: sizes.SPACING_XS, paddingHorizontal: sizes.SPACING_M },
  title: { textAlign: 'center' },
  grey: { color: colors.TEXT_GREY_LIGHT, textAlign: 'center' },
  buttons: { gap: sizes.SPACING_XS, padding: sizes.SPACING_BASE },
  unseen: { opacity: 0 },
});
