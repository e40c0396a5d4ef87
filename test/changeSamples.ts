import { UserActions } from '#/core/user/userSlice';
import { BankAccountsActions } from '#/features/bankAccounts/bankAccountsSlice';
import { ReceiptsActions } from '#/features/cashback/receiptsSlice';
import { LotteryActions } from '#/features/challenges/lotteriesSlice';
import { TrophiesActions } from '#/features/challenges/trophiesSlice';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import { VouchersActions } from '#/features/coupons/vouchersSlice';
import { HouseholdActions } from '#/features/household/householdSlice';
import { NewPackageActions } from '#/features/packageData/newPackageSlice';
import { TransactionActions } from '#/features/payments/transactionSlice';
import type { TransactionData } from '#/features/payments/TransactionData';
import { ProblemReportActions } from '#/features/problemReport/problemReportSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { ShoppingListActions } from '#/features/shoppingLists/shoppingListSlice';
import { StationActions } from '#/features/stations/stationSlice';
import { SurveyActions } from '#/features/survey/surveySlice';
import { signInAppData } from '#/features/signIn/signInAppData';
import { deviceInfo } from '#/services/deviceInfo';
import { sendCode } from '#sandbox/codes';
import { balanceIdOf } from '#sandbox/ledger';
import { handIn } from '#sandbox/receipts';
import { redeemCoupon } from '#sandbox/redeeming';
import { neighbours } from '#sandbox/seed/households';
import { weekend } from '#sandbox/seed/shoppingLists';
import { demoUser, friendUser } from '#sandbox/seed/users';
import { until } from './until';
import { HOME_POSITION, PHOTO, type Press, type WholeApp } from './wholeApp';

const { deviceUID } = deviceInfo;
const groupId = 'bag';
const shoppingListId = 'list';
const photo = { uri: `data:image/jpeg;base64,${PHOTO}`, base64: PHOTO };
const upload = { fileName: 'photo.jpg', data: PHOTO };
const own = { balance_id: balanceIdOf(demoUser), account_id: demoUser.id };
const transfer: TransactionData = {
  source: own,
  target: { account_email: friendUser.email },
  value: { type: 'transfers', cash: 0, points: 10 },
};

/**
 * One press for every endpoint that changes something, by the endpoint's name. Each is made possible in the sandbox
 * first, for the demo user where somebody has to be signed in.
 */
export function changeSamples({ sandbox, store, ask, send, signOut }: WholeApp) {
  const { state } = sandbox;

  function lastCode(to: string, purpose: string, digits = 4) {
    sendCode(sandbox, to, purpose, digits);
    return state.messages.at(-1)!.code;
  }
  const user = () => state.users.find(({ id }) => id === demoUser.id)!;

  const share = (owner: number) => ({ owner, members: [...new Set([owner, demoUser.id, friendUser.id])] });
  const addBag = (owner = demoUser.id) => state.households.push({ ...neighbours, id: groupId, ...share(owner) });
  const addList = (owner = demoUser.id) =>
    state.shoppingLists.push({ ...structuredClone(weekend), id: shoppingListId, ...share(owner) });
  const withBag = (press: Press, owner?: number) => () => {
    addBag(owner);
    return press;
  };
  const withList = (press: Press, owner?: number) => () => {
    addList(owner);
    return press;
  };

  async function fillBag() {
    sandbox.steer.fillBag(demoUser);
    store.dispatch(ScannerActions2.getRecyclingBag());
    const bag = () => store.getState().scanner2.recyclingBag;
    await until(() => bag().some(({ id }) => state.scans.some((scan) => scan.id === id)));
    return bag();
  }

  const coupon = (id: string) => state.coupons.find((one) => one.id === id)!;
  const addReceipt = () => handIn(sandbox, user(), '/pictures/receipt.png', ['cashback-crispbread']);
  const asGuest = (press: () => Press) => async () => {
    signOut();
    await until(() => !store.getState().user.id);
    return press();
  };
  const unverified = (press: () => Press) => () => {
    Object.assign(user(), { phone_verified: false, email_verified: false });
    return press();
  };

  return {
    // Accounts and sign-in
    signup: asGuest(() =>
      ask(UserActions.register, {
        ...{
          email: 'new@example.com',
          password: 'recycle99',
          fullname: 'A',
          first_name: '',
          last_name: 'A',
          lang: 'en',
        },
        ...{ app_data: signInAppData('SE'), preferences: { enable_push: false, enable_email: true } },
      }),
    ),
    signupSocial: asGuest(() =>
      send(
        UserActions.googleTokenSuccess({ accessToken: 'google-new' }),
        UserActions.googleLoginSuccess,
        UserActions.googleLoginError,
      ),
    ),
    recoverPassword: asGuest(() => ask(UserActions.recoverPassword, { email: demoUser.email })),
    validatePasswordCode: asGuest(() => {
      const code = lastCode(demoUser.email, 'Code for a new password', 6);
      return ask(UserActions.validatePasswordCode, { email: demoUser.email, code, app_data: signInAppData('SE') });
    }),
    changePassword: () => ask(UserActions.updatePassword, { password: 'recycle2000' }),
    deleteAccount: () => ask(UserActions.deleteAccount, { reasons: ['OTHER'] }),

    // Phone and e-mail verification
    updateUserPhone: () => ask(UserActions.requestCode, { phone: '+46701234567' }),
    requestUserCode: () => ask(UserActions.requestCode, { phone: demoUser.phone }),
    verifyUserPhone: unverified(() =>
      ask(UserActions.verifyPhone, { code: lastCode(demoUser.phone, 'Verify phone number') }),
    ),
    requestEmailCode: () => ask(UserActions.requestEmailCode, {}),
    verifyEmail: unverified(() =>
      ask(UserActions.verifyEmail, { code: lastCode(demoUser.email, 'Verify e-mail address') }),
    ),
    requestAnonCode: asGuest(() => ask(UserActions.requestCode, { phone: '+46701234567' })),
    validateAnonPhone: asGuest(() =>
      ask(UserActions.verifyPhone, { code: lastCode('+46701234567', 'Verify a guest’s phone number') }),
    ),

    // Profile and user data
    updateEmail: () => ask(UserActions.updateEmail, { email: 'other@example.com' }),
    updateLanguage: () => ask(UserActions.updateLanguage, { lang: 'sv' }),
    updateCurrency: () => ask(UserActions.updateCurrency, { currency: 'EUR' }),
    updateUsername: () => ask(UserActions.updateUsername, { username: 'other' }),
    updateProfile: () => ask(UserActions.updateProfile, { first_name: 'Other' }),
    acceptTerms: () => send(UserActions.acceptTerms(), UserActions.acceptTermsSuccess, UserActions.acceptTermsError),
    updateAppData: () =>
      send(
        UserActions.updateAppData({ app_data: { country: 'SE' } }),
        UserActions.updateAppDataSuccess,
        UserActions.updateAppDataError,
      ),
    updatePicture: () => ask(UserActions.updateImage, { uri: photo.uri, fileName: 'me.jpg', mimeType: 'image/jpeg' }),
    updatePreferences: () => ask(UserActions.updatePreferences, { enabledEmailNotifications: true }),

    // Scans and recycling bag
    preScan: () => ask(ScannerActions2.confirmDemoScan, undefined),
    preScanMulti: () => {
      const items = [{ code: state.packages[0]!.code, code_type: 'ean13' }];
      return ask(ScannerActions2.scan, { items, type: 'barcodes', isImageRecycling: true });
    },
    deleteScan: async () => {
      const [scan] = await fillBag();
      return ask(ScannerActions2.deleteScan, { scanId: scan!.id, points: 0 });
    },
    recycleBag: async () => {
      store.dispatch(HouseholdActions.setTargetPackagesListForRecycle(await fillBag()));
      const stationToRecycle = { id: 'stockholm-1', ignoreConditions: true } as never;
      const dropOff = ask(ScannerActions2.confirmScan, { noCodeNeeded: true, stationToRecycle });
      return async () => {
        const outcome = await dropOff();
        await until(() => !store.getState().station.receiptLoadingState); // the challenges follow the receipt
        return outcome;
      };
    },

    // Stations
    createStationV2: () =>
      ask(StationActions.createStation, {
        ...{ img: photo, name: 'Our yard', type_id: ['glass'], public: false, mode: 'auto' },
        ...{
          coords: { lat: HOME_POSITION.latitude, lng: HOME_POSITION.longitude },
          registerStationInfo_id: 'private_bin',
        },
      } as never),
    updateStation: () => ask(StationActions.updateStation, { stationId: 'home-of-the-demo-user', name: 'Other' }),
    updateStationPicture: () =>
      ask(StationActions.updateImageStation, { stationId: 'home-of-the-demo-user', ...upload }),
    deleteStation: () => ask(StationActions.deleteStation, { id: 'home-of-the-demo-user' }),

    // Payout accounts and payments
    createBankAccount: () =>
      ask(BankAccountsActions.createAccount, {
        ...{ type: 'paypal', name: 'Pay', bank: 1, accountNumber: '-', accountClearing: '-' },
        ...{ paypal_receiver: 'pay@example.com', paypal_recipient_type: 'EMAIL' },
      }),
    createTrustlyAccount: () =>
      ask(BankAccountsActions.createTrustlyAccount, {
        ...{ firstname: 'Demo', lastname: 'Recycler' },
        bankDetails: { countryCode: 'SE', bankNumber: '6000', accountNumber: '123456789' },
      }),
    deleteBankAccount: () => ask(BankAccountsActions.deleteAccount, { id: 7001 }),
    simpleTransaction: () => ask(TransactionActions.run, transfer),
    executeTransaction: async () => {
      const built = await new Promise<object>((resolve, reject) =>
        store.dispatch(TransactionActions.build(transfer, resolve, reject)),
      );
      return ask(TransactionActions.execute, built);
    },

    // Coupons and receipts
    redeemVoucher: () => ask(RedeemsActions.redeemVoucher, { voucher_type_id: 'ice-cream', deviceUID }),
    markAsDoneRedeem: () => {
      const { id } = redeemCoupon(sandbox, user(), coupon('ice-cream'));
      return ask(RedeemsActions.markAsDoneRedeem, { voucherId: id });
    },
    updateRedeem: () => {
      const { id } = redeemCoupon(sandbox, user(), coupon('ice-cream'));
      return ask(RedeemsActions.updateRedeem, { id, used: true });
    },
    getVoucherShareURL: () => ask(VouchersActions.getVoucherShareUrl, { voucher_type_id: 'ice-cream', deviceUID }),
    rollbackShareUrl: () => {
      redeemCoupon(sandbox, user(), coupon('ice-cream'), true);
      return ask(VouchersActions.rollbackShareUrl, { voucherId: 'ice-cream' });
    },
    createReceipt: () => ask(ReceiptsActions.createReceipt, { couponsIds: ['cashback-crispbread'], photo }),
    updateReceiptImage: () => ask(ReceiptsActions.updateReceiptImage, { receiptId: addReceipt().id, photo }),
    commentReceipt: () => ask(ReceiptsActions.commentReceipt, { receiptId: addReceipt().id, comment: 'Hello' }),
    deleteVouchersReceipt: () => {
      const { id, claims } = addReceipt();
      return ask(ReceiptsActions.deleteVouchersReceipt, { receiptId: id, vouchers: [claims[0]!.redeemId] });
    },
    deleteReceipt: () => ask(ReceiptsActions.deleteReceipt, { receiptId: addReceipt().id }),
    redeemGiftPromoCodeApi: () => ask(UserActions.redeemGiftPromoCode, 'WELCOME'),

    // Problem reports, surveys and package data
    sendProblemReport: () => ask(ProblemReportActions.sendProblemReport, { problem: 'other', collectedData: {} }),
    updateProblemReportPicture: () => {
      state.problems.set('report', { _id: 'report', data: {} });
      return ask(ProblemReportActions.updateProblemReportPicture, { problemId: 'report', ...upload });
    },
    submitSurvey: () => {
      const answers = ['trips', 'materials', 'wish'].map((question_id) => ({ question_id, value: 1 }));
      return ask(SurveyActions.submitSurvey, { notificationId: 'habits', answers });
    },
    createNewPackageV2: () => ask(NewPackageActions.createNewPackage, { code: '1', fields: { package_name: 'Tea' } }),
    updatePackageImage: () =>
      ask(NewPackageActions.updatePackageImage, { ...upload, params: { packageId: '1', type: 'front' } }),

    // Challenges
    unlockTrophy: () => ask(TrophiesActions.unlockTrophy, { brand_id: 'knapra' }),
    validateTrophy: () =>
      ask(TrophiesActions.validateTrophy, { item: { achievementId: 'challenge-litter' } as never, deviceUID }),
    redeemTrophyPrize: () => ask(TrophiesActions.redeemTrophyPrize, { item: { id: 'challenge-spring' }, deviceUID }),
    likeHideTrophy: () =>
      ask(TrophiesActions.likeHideTrophy, { challengeId: 'challenge-tins', action: 'like', prevState: false }),
    imageChallenageImageUploadApi: () =>
      ask(TrophiesActions.setImageChallengeImage, { achievementId: 'challenge-litter', img: photo, deviceUID }),
    claimLotteryPrize: () => ask(LotteryActions.claimLotteryPrize, { lotteryHistoryId: 'lottery-autumn' } as never),

    // Shopping lists
    addShoppingList: () => ask(ShoppingListActions.addShoppingList, { name: 'New' }),
    updateShoppingList: withList(ask(ShoppingListActions.updateShoppingList, { shoppingListId, name: 'Other' })),
    deleteShoppingList: withList(ask(ShoppingListActions.deleteShoppingList, { shoppingListId })),
    leaveShoppingList: withList(ask(ShoppingListActions.leaveShoppingList, { shoppingListId }), friendUser.id),
    removeMemberFromShoppingList: withList(
      ask(ShoppingListActions.removeMemberFromShoppingList, { shoppingListId, memberAccountId: friendUser.id }),
    ),
    getInviteLink: withList(
      send(
        ShoppingListActions.getInviteLink({ shoppingListId }),
        ShoppingListActions.getInviteLinkSuccess,
        ShoppingListActions.getInviteLinkError,
      ),
    ),
    acceptInvite: () => {
      state.invitations.find(({ targetId }) => targetId === weekend.id)!.openedBy.push(demoUser.id);
      return ask(ShoppingListActions.acceptInvite, { shoppingListId: weekend.id });
    },
    addProductManually: withList(
      ask(ShoppingListActions.addProductManually, { shoppingListId, products: [{ name: 'Milk', amount: 1 }] }),
    ),
    scanShoppingListAddItem: withList(
      ask(ShoppingListActions.scanShoppingList, { shoppingListId, data: { code: state.packages[0]!.code } }),
    ),
    addProductFromHistoryApi: withList(
      ask(ShoppingListActions.addProductFromHistory, {
        shoppingListId,
        products: [{ id: '1', name: 'Eggs', code: '1', amount: 1 }],
      }),
    ),
    updateProduct: withList(
      ask(ShoppingListActions.updateProduct, {
        ...{ shoppingListId, productId: 'weekend-bananas' },
        ...{ name: 'Bananas', amount: 6, completed: true },
      }),
    ),
    deleteProduct: withList(ask(ShoppingListActions.deleteProduct, { shoppingListId, productId: 'weekend-bananas' })),
    cleanShoppingList: withList(ask(ShoppingListActions.cleanShoppingList, { shoppingListId })),

    // Households
    createHouseholdApi: () =>
      ask(HouseholdActions.createHousehold, { name: 'New', color: '#E7DFFF', type: 'HOUSEHOLD' }),
    updateGroupApi: withBag(
      ask(HouseholdActions.updateGroup, { groupId, name: 'Other', color: '#E7DFFF', type: 'HOUSEHOLD' }),
    ),
    moveHouseholdApi: async () => {
      await fillBag();
      addBag();
      return ask(HouseholdActions.moveHousehold, { groupId });
    },
    deleteBagApi: withBag(ask(HouseholdActions.deleteBag, { groupId })),
    leaveGroupApi: withBag(ask(HouseholdActions.leaveGroup, { groupId }), friendUser.id),
    removeGroupMemberApi: withBag(
      ask(HouseholdActions.removeGroupMember, { groupId, memberAccountId: String(friendUser.id) }),
    ),
    getInviteLinkHousehold: withBag(
      send(
        HouseholdActions.getInviteLink({ id: groupId }),
        HouseholdActions.getInviteLinkSuccess,
        HouseholdActions.getInviteLinkError,
      ),
    ),
    acceptInviteHousehold: () => {
      const { id, name, color } = neighbours;
      state.invitations.find(({ targetId }) => targetId === id)!.openedBy.push(demoUser.id);
      return ask(HouseholdActions.acceptInvite, { groupId: id, item: { _id: id, data: { name, color } } as never });
    },
  } satisfies Record<string, () => Press | Promise<Press>>;
}
