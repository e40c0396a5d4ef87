import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ShoppingListDrawing } from '#/assets/illustrations/dashboardDrawings';
import { Earth } from '#/assets/illustrations/Earth';
import { selectIsGlobalMarket, selectIsShowBetaHousehold, selectShowReferral } from '#/core/appInfo/accessLevels';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { navigate, navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { DASHBOARD, IMPACT, PROFILE_STACK, SCANNER, SHARED_RECYCLING_BAGS, SHOPPING_LIST } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { DashboardSubTitles } from '#/features/challenges/components/DashboardSubTitles';
import { selectHouseholdAccounts } from '#/features/household/householdSelectors';
import { InviteFriendsBlock } from '#/features/inviteFriends/components/InviteFriendsBlock';
import { INVITE_FRIENDS_MODES } from '#/features/inviteFriends/inviteModes';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { sizes } from '#/ui/theme/theme';
import { PartnerInfo } from './PartnerInfo';

const { title, impact_card: impact, shared_bags: sharedBags } = messages.app.dashboard.community;
const { shoppingList } = messages.app;

const goToImpact = () => navigateAnotherStackWithParams(PROFILE_STACK, IMPACT, { origin: 'dashboard' });
const goToShoppingList = () => navigate(SHOPPING_LIST);

/** What users do together: their impact, invitations, shopping lists and shared bags. */
export function Community() {
  const text = useText();
  return (
    <View>
      <DashboardSubTitles title={text(title)} />
      <View style={styles.cards}>
        <PartnerInfo
          title={text(impact.desc)}
          logo={<Earth size={96} />}
          buttonTitle={text(impact.button.text)}
          buttonVariants={BUTTON_VARIANTS.TERTIARY}
          cardPress={goToImpact}
          buttonPress={goToImpact}
        />
        <InviteFriendBlock />
        <PartnerInfo
          title={text(shoppingList.Description.hometab)}
          logo={ShoppingListDrawing}
          logoWrapper={styles.listPicture}
          buttonTitle={text(shoppingList.shoppingListName)}
          buttonVariants={BUTTON_VARIANTS.TERTIARY}
          cardPress={goToShoppingList}
          buttonPress={goToShoppingList}
        />
        <SharedBagsButton />
      </View>
    </View>
  );
}

export function InviteFriendBlock() {
  const isCampaign = useSelect(selectShowReferral);
  return <InviteFriendsBlock mode={isCampaign ? INVITE_FRIENDS_MODES.CAMPAIGN : INVITE_FRIENDS_MODES.REGULAR} />;
}

function SharedBagsButton() {
  const text = useText();
  const dispatch = useDispatch();
  const households = useSelect(selectHouseholdAccounts);
  const isGlobalMarket = useSelect(selectIsGlobalMarket);
  const isShowBetaHousehold = useSelect(selectIsShowBetaHousehold);

  function open() {
    navigateAnotherStackWithParams(SCANNER, SHARED_RECYCLING_BAGS, { isShowBetaHousehold, root: DASHBOARD });
    dispatch(AppSettingsActions.setHouseHoldAccountBannerSeen(true));
  }

  return (
    <Button
      isVisible={!households?.length && !isGlobalMarket}
      variant={BUTTON_VARIANTS.SECONDARY}
      iconLeft="recycling-bag"
      onPress={open}
    >
      {text(sharedBags.text)}
    </Button>
  );
}

const styles = StyleSheet.create({
  cards: { gap: sizes.SPACING_S, marginTop: sizes.SPACING_BASE, marginHorizontal: sizes.SPACING_BASE },
  listPicture: { left: 10 },
});
