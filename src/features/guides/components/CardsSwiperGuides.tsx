import { ScrollView, StyleSheet, View } from 'react-native';
import { checkEntityAccess } from '#/core/entityAccess/checkEntityAccess';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { selectUserAge } from '#/core/user/userSelectors';
import { selectAccountId } from '#/features/balance/balanceSelectors';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { sizes } from '#/ui/theme/theme';
import { selectGuides } from '../guidesSelectors';
import { GuidesActions } from '../guidesSlice';
import { CardGuide } from './CardGuide';

/** The row of help topics that the user may see. */
export function CardsSwiperGuides() {
  const fetched = useFetched(GuidesActions.getGuides);
  const guides = useSelect(selectGuides);
  const accountId = useSelect(selectAccountId);
  const age = useSelect(selectUserAge);

  if (!guides.length) {
    return (
      <View style={fetched.phase !== 'ready' && [styles.row, styles.centred]}>
        <ListPlaceholder isSmall {...fetched} />
      </View>
    );
  }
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
  centred: { justifyContent: 'center' },
});
