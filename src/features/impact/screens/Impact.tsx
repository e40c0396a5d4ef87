import { useScrollToTop } from '@react-navigation/native';
import { useRef } from 'react';
import { ScrollView, StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ConfusedFlitt } from '#/assets/illustrations/ConfusedFlitt';
import { selectIsShowBetaImpact, selectShowImpactWidgets } from '#/core/appInfo/accessLevels';
import { formatDateAs } from '#/core/dates/formatDate';
import { useToday } from '#/core/dates/useToday';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { navigate } from '#/core/navigation/navigationService';
import { CHARITY_DETAILS_IMPACT, PROFILE } from '#/core/routes';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { testID } from '#/core/testID';
import { selectCharityButtonCampaign } from '#/features/charities/charitiesSelectors';
import { CharityButton } from '#/features/charities/components/CharityButton';
import { useFetchedCampaign } from '#/features/charities/useFetchedCampaign';
import messages, { useText } from '#/i18n/messages';
import { HeaderTitleBeta } from '#/ui/header/HeaderTitleBeta';
import { VyHeaderBackButton } from '#/ui/header/VyHeaderBackButton';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { D, FN, H2, P } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { PackagesInOurSystem } from '../components/PackagesInOurSystem';
import { RecycledMaterial } from '../components/RecycledMaterial';
import { RecycledPackages } from '../components/RecycledPackages';
import { TopProducts } from '../components/TopProducts';
import { impactMonth } from '../impactMonth';
import { selectCurrentImpact } from '../impactSelectors';
import { ImpactActions, type CurrentImpact } from '../impactSlice';
import { useTopBrandImpressions } from '../useTopBrandImpressions';

const texts = messages.app.impact;

/** What all users have recycled in a month. */
export function Impact() {
  const text = useText();
  const formatDate = useInLanguage(formatDateAs);
  const { top } = useSafeAreaInsets();
  const impact = useSelect(selectCurrentImpact);
  const isShowImpact = useSelect(selectShowImpactWidgets);
  const isBeta = useSelect(selectIsShowBetaImpact);
  const campaign = useSelect(selectCharityButtonCampaign);
  const { handleScroll, setAnchorPositionValue } = useTopBrandImpressions(impact.topBrands);
  const scroller = useRef<ScrollView>(null);
  useScrollToTop(scroller);

  const month = impactMonth(useToday());
  const fetched = useFetched(ImpactActions.getImpact, {
    actionCreator: () => ImpactActions.getImpact({ date: month.date }),
    eachVisit: true,
  });
  useFetchedCampaign();

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <ScrollView
        ref={scroller}
        scrollEventThrottle={16}
        onScroll={handleScroll}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <View style={styles.header}>
          <VyHeaderBackButton color={colors.TEXT_WHITE} styleWrapper={styles.back} onPress={() => navigate(PROFILE)} />
          <HeaderTitleBeta
            title={texts.title}
            color={colors.TEXT_WHITE}
            isBetaVisible={isBeta}
            badgeBgColor={colors.BACKGROUND_WARNING_LIGHT}
            badgeColor={colors.TEXT_BLACK}
          />
        </View>
        <View testID={testID.ImpactScreen_view_title} style={styles.intro}>
          <D role="heading" style={styles.white}>
            {month.isPrevious
              ? text(texts.mainTitle.prevMonth, { month: formatDate(month.day, 'MMMM') })
              : text(texts.mainTitle)}
          </D>
          {isShowImpact && (
            <FN style={[styles.white, styles.updated]}>
              {impact.dateUpdate ? `${text(texts.updated)} ${formatDate(impact.dateUpdate, 'MMM D, HH:mm')}` : ' '}
            </FN>
          )}
          <CharityButton
            shouldShowCharity={campaign?.sections_visible?.includes('impact')}
            shouldAllowDonation={false}
            navigationBackScreen={CHARITY_DETAILS_IMPACT}
          />
        </View>
        {!isShowImpact && <NoData />}
        {isShowImpact && fetched.phase !== 'ready' && (
          <View style={styles.placeholder}>
            <ListPlaceholder {...fetched} />
          </View>
        )}
        {isShowImpact && fetched.phase === 'ready' && (
          <Sections impact={impact} onBrandsLayout={setAnchorPositionValue} />
        )}
      </ScrollView>
    </View>
  );
}

type SectionsProps = { impact: CurrentImpact; onBrandsLayout: (event: LayoutChangeEvent) => void };

function Sections({ impact, onBrandsLayout }: SectionsProps) {
  const text = useText();
  const { material, month, average } = texts.tableHeader;
  return (
    <View>
      <RecycledPackages {...impact} title={text(texts.recycledPackages)} />
      <RecycledMaterial
        title={text(texts.recycledMaterial)}
        subtitle={text(texts.recycledMaterial.weight)}
        tableHeaders={[text(material), text(month), text(average)]}
        data={impact.recycledMaterial}
      />
      <TopProducts title={text(texts.topProducts)} data={impact.topProducts} />
      <View onLayout={onBrandsLayout}>
        <TopProducts title={text(texts.topBrands)} data={impact.topBrands} />
      </View>
      <PackagesInOurSystem data={impact.packagesInOurSystem} />
    </View>
  );
}

function NoData() {
  const text = useText();
  const { noData } = messages.app.commons;
  return (
    <View style={styles.noData}>
      <ConfusedFlitt />
      <H2 style={styles.white}>{text(noData)}</H2>
      <P style={styles.white}>{text(noData.text)}</P>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_GREEN_DARK },
  content: { paddingHorizontal: sizes.SPACING_BASE, paddingBottom: sizes.SPACING_M },
  header: { height: 56, ...inRow },
  back: { paddingLeft: 0 },
  intro: { gap: sizes.SPACING_BASE, paddingVertical: sizes.SPACING_BASE },
  white: { textAlign: 'center', color: colors.TEXT_WHITE },
  updated: { opacity: 0.6 },
  placeholder: {
    height: 800,
    paddingTop: sizes.SPACING_L,
    borderRadius: sizes.RADIUS_M,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  noData: { alignItems: 'center', gap: sizes.SPACING_XS, padding: sizes.SPACING_M },
});
