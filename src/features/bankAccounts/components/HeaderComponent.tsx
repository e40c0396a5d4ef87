import { WithdrawDrawing } from '#/assets/illustrations/accountDrawings';
import { selectIsShowRedeemMoneyInStore } from '#/core/appInfo/accessLevels';
import { useSelect } from '#/core/store/useSelect';
import { helpButton, RewardsTabHeaderCard } from '#/features/balance/components/RewardsTabHeaderCard';
import { RewardsContentCards } from '#/features/marketing/components/RewardsContentCards';
import messages, { useText } from '#/i18n/messages';
import { IntercomService } from '#/services/chat/IntercomService';
import { UnseenHeading } from '#/ui/text/UnseenHeading';
import { colors } from '#/ui/theme/theme';

/** The kind of account that the market pays out to. */
export type WithdrawalMode = 'trustly' | 'paypal' | 'ermolo';

export function HeaderComponent({ type }: { type?: WithdrawalMode }) {
  const text = useText();
  const isInStore = useSelect(selectIsShowRedeemMoneyInStore);
  const title = text(messages.app.rewards.tabs.transfer.main.title);
  if (!type) return null;
  if (type !== 'trustly' && !(type === 'ermolo' && isInStore)) return <UnseenHeading title={title} />;
  return (
    <>
      <RewardsTabHeaderCard
        mainImage={WithdrawDrawing}
        title={title}
        themeColor={colors.MAIN_GREEN_100}
        buttonList={[helpButton(IntercomService.openBankArticle)]}
        style={{ marginBottom: 0 }}
      />
      <RewardsContentCards place="SHOW_WITHDRAW" />
    </>
  );
}
