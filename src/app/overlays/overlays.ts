import type { ComponentType } from 'react';
import {
  selectShowAppUpdatePopup,
  selectShowMaintenancePopup,
  selectShowSocialEmptyEmailPopup,
  selectShowSoftUpdatePopup,
  selectShowTokenExpiredPopup,
  selectShowUserBlockedPopup,
} from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { selectIsOverlimitInfoModal } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { GiftOverlay } from '#/features/gift/GiftOverlay';
import { HouseholdInvitation, TooManyBags } from '#/features/household/components/householdOverlays';
import { RecyclingBagModal } from '#/features/recyclingBag/components/RecyclingBagModal';
import { HeaderNotificationPanel } from '#/features/rewards/components/HeaderNotificationPanel';
import { MissionInfoBS } from '#/features/rewards/components/MissionInfoBS';
import { OverlayGamificationsList } from '#/features/rewards/components/OverlayGamificationsList';
import { StreamChallengeBottomSheet } from '#/features/rewards/components/StreamChallengeBottomSheet';
import { TreasureClaimedOverlay } from '#/features/rewards/components/TreasureClaimedOverlay';
import { ProductCard } from '#/features/scanner/components/ProductCard';
import { FirstListOffer } from '#/features/shoppingLists/components/FirstListOffer';
import { ShoppingListInviteExpiredPopup } from '#/features/shoppingLists/components/ShoppingListInviteExpiredPopup';
import { ShoppingListInvitePopup } from '#/features/shoppingLists/components/ShoppingListInvitePopup';
import {
  selectIsVisibleErrorInvitingPopup,
  selectIsVisibleInvitingPopup,
} from '#/features/shoppingLists/shoppingListSelectors';
import messages from '#/i18n/messages';
import { AppErrorNotificationList } from './AppErrorNotificationList';
import { ExistingUserCampaign } from './ExistingUserContentCard';
import { OverlimitInfoModal } from './OverlimitInfoModal';
import { popup } from './popup';
import { VyAppSoftUpdateModal } from './VyAppSoftUpdateModal';
import { VyAppUpdateModal } from './VyAppUpdateModal';
import { VyInformationWithEmailModal } from './VyInformationWithEmailModal';
import { VyMaintenanceModal } from './VyMaintenanceModal';

const { tokenExpiredPopup, userBlockedPopup, popup: popupTexts } = messages.app.app;

/*
 * Everything that can lie over any screen, a later row above an earlier one. Each row is a component that shows itself
 * when there is something to show; `popup` makes one that follows a flag.
 */

/** These show also while the service is switched off for the market. */
export const systemOverlays: ComponentType[] = [
  popup(VyAppUpdateModal, selectShowAppUpdatePopup),
  popup(VyAppSoftUpdateModal, selectShowSoftUpdatePopup, AppActions.setShowSoftUpdatePopup),
  popup(VyMaintenanceModal, selectShowMaintenancePopup, AppActions.setStatusMaintenancePopup),
  AppErrorNotificationList,
];

export const appOverlays: ComponentType[] = [
  HeaderNotificationPanel,
  TreasureClaimedOverlay,
  OverlayGamificationsList,
  popup(ShoppingListInvitePopup, selectIsVisibleInvitingPopup),
  popup(ShoppingListInviteExpiredPopup, selectIsVisibleErrorInvitingPopup),
  HouseholdInvitation,
  GiftOverlay,
  popup(OverlimitInfoModal, selectIsOverlimitInfoModal, AppSettingsActions.setIsOverlimitInfoModal),
  popup(
    VyInformationWithEmailModal,
    selectShowTokenExpiredPopup,
    AppActions.setStatusTokenExpiredPopup,
    tokenExpiredPopup,
  ),
  popup(
    VyInformationWithEmailModal,
    selectShowUserBlockedPopup,
    AppActions.setStatusUserBlockedPopup,
    userBlockedPopup,
  ),
  popup(
    VyInformationWithEmailModal,
    selectShowSocialEmptyEmailPopup,
    AppActions.setStatusSocialEmptyEmailPopup,
    popupTexts.social_login_empty_email,
  ),
  RecyclingBagModal,
  TooManyBags,
  ProductCard,
  StreamChallengeBottomSheet,
  FirstListOffer,
  ExistingUserCampaign,
  MissionInfoBS,
];
