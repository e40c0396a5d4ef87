import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FriendsDrawing } from '#/assets/illustrations/dashboardDrawings';
import { Earth } from '#/assets/illustrations/Earth';
import { MegaphoneDrawing } from '#/assets/illustrations/MegaphoneDrawing';
import { formatDateYYYYMMDD } from '#/core/dates/formatDate';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { navigate } from '#/core/navigation/navigationService';
import { HISTORY_DASHBOARD } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectCurrencySymbol } from '#/core/user/userSelectors';
import { useFetchedBalance } from '#/features/balance/useFetchedBalance';
import messages, { useText } from '#/i18n/messages';
import { Link } from '#/ui/button/Link';
import { FN, H1, H2, H4, P, PS } from '#/ui/text/Text';
import { isSmallScreenHeightBase } from '#/ui/theme/scaling';
import { centred, colors, sizes } from '#/ui/theme/theme';
import { useReferralCampaign } from '../useReferralCampaign';
import { CampaignLabel } from './CampaignLabel';

const { campaign, regular, friendsRegistered } = messages.app.inviteFriends;
const PICTURE = 90;
const Title = isSmallScreenHeightBase ? H2 : H1;
const Description = isSmallScreenHeightBase ? PS : P;

export function CampaignPage() {
  const text = useText();
  const formatDate = useInLanguage(formatDateYYYYMMDD);
  const currency = useSelect(selectCurrencySymbol);
  const { invited, limit, reward, total, endDate } = useReferralCampaign();
  const { title, description, date } = campaign.withMoney;
  return (
    <Page
      isCampaign
      picture={<FriendsDrawing size={PICTURE} />}
      title={text(title, { limit, cash: total })}
      description={text(description, { currency, cash: reward })}
    >
      {endDate ? <FN style={styles.centred}>{text(date, { date: formatDate(endDate) })}</FN> : null}
      <P style={styles.count}>
        <Count amount={invited} />/{limit} {text(friendsRegistered)}
      </P>
    </Page>
  );
}

export function LimitReachedPage() {
  const text = useText();
  const { limit } = useReferralCampaign();
  const { title, description, seeRewards, note } = campaign.withoutMoney;
  return (
    <>
      <Page
        isCampaign
        picture={<Earth size={PICTURE} />}
        title={text(title)}
        description={text(description, { limit })}
      >
        <Link styleWrapper={styles.link} onPress={() => navigate(HISTORY_DASHBOARD)}>
          {text(seeRewards)}
        </Link>
      </Page>
      <PS color={colors.TEXT_GREY_LIGHT} style={styles.note}>
        {text(note)}
      </PS>
    </>
  );
}

export function RegularPage() {
  const text = useText();
  const { invited } = useReferralCampaign();
  const isCountKnown = useFetchedBalance().phase === 'ready';
  return (
    <Page
      picture={<MegaphoneDrawing width={PICTURE} height={PICTURE} />}
      title={text(regular.title)}
      description={text(regular.description)}
    >
      {isCountKnown && (
        <P color={colors.TEXT_GREY_LIGHT} style={styles.count}>
          <Count amount={invited} /> {text(invited === 1 ? friendsRegistered.singular : friendsRegistered)}
        </P>
      )}
    </Page>
  );
}

const Count = ({ amount }: { amount: number }) => <H4 color={colors.TEXT_CONFIRMATION}>{String(amount)}</H4>;

type PageProps = PropsWithChildren<{ picture: ReactNode; isCampaign?: boolean; title: string; description: string }>;

function Page({ picture, isCampaign, title, description, children }: PageProps) {
  const text = useText();
  return (
    <View style={styles.page}>
      <View style={styles.picture}>{picture}</View>
      {isCampaign && <CampaignLabel>{text(campaign.campaignTitle)}</CampaignLabel>}
      <Title style={styles.centred}>{title}</Title>
      <Description style={styles.centred}>{description}</Description>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, ...centred, gap: sizes.SPACING_XS, paddingBottom: sizes.SPACING_BASE },
  picture: { marginBottom: isSmallScreenHeightBase ? 0 : 32 },
  centred: { textAlign: 'center' },
  count: { marginTop: sizes.SPACING_BASE, textAlign: 'center' },
  link: { alignSelf: 'center', marginTop: sizes.SPACING_BASE },
  note: { marginHorizontal: sizes.SPACING_M, marginBottom: sizes.SPACING_XS, textAlign: 'center' },
});
