import { ScrollView, StyleSheet } from 'react-native';
import { checkEntityAccess } from '#/core/entityAccess/checkEntityAccess';
import { useSelect } from '#/core/store/useSelect';
import { selectUserAge } from '#/core/user/userSelectors';
import { selectAccountId } from '#/features/balance/balanceSelectors';
import { Loader } from '#/ui/Loader';
import { colors, sizes } from '#/ui/theme/theme';
import { selectGuides, selectGuidesInProgress } from '../guidesSelectors';
import { CardGuide } from './CardGuide';

/** The row of help topics that the user may see. */
export function CardsSwiperGuides() {
  const isLoading = useSelect(selectGuidesInProgress);
  const guides = useSelect(selectGuides);
  const accountId = useSelect(selectAccountId);
  const age = useSelect(selectUserAge);

  if (isLoading) return <Loader color={colors.BRAND_BLACK} />;
  if (!guides.length) return null;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.row}>
      {guides.map(
        ({ id, name, articleId, image, accessAndCampaign }, index) =>
          checkEntityAccess(accessAndCampaign, Number(accountId), age) && (
            <CardGuide
              key={id}
              textTitle={name}
              articleId={articleId}
              image={image}
              last={index === guides.length - 1}
            />
          ),
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { height: 160, flexGrow: 0, marginVertical: sizes.SPACING_BASE },
});
