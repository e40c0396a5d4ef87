import { StyleSheet, View } from 'react-native';
import type { Guide } from '#/api/records/guide';
import { IntercomService } from '#/services/chat/IntercomService';
import { Pressable } from '#/ui/button/Pressable';
import { Illustration } from '#/ui/picture/Illustration';
import { H5 } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';

type Props = {
  textTitle?: Guide['name'];
  articleId?: Guide['articleId'];
  image?: Guide['image'];
  /** Leaves room behind the last card of the row. */
  last: boolean;
};

const SIZE = 128;

/** A guide's picture and name; a press opens its help article. */
export const CardGuide = ({ textTitle, articleId, image, last }: Props) => (
  <Pressable
    role="button"
    accessibilityLabel={textTitle}
    style={[styles.card, last && styles.last]}
    onPress={() => articleId && IntercomService.openArticle(articleId)}
  >
    <View style={styles.picture}>
      <Illustration source={image} style={styles.picture} />
    </View>
    {textTitle ? (
      <H5 numberOfLines={1} style={styles.title}>
        {textTitle}
      </H5>
    ) : null}
  </Pressable>
);

const styles = StyleSheet.create({
  card: { width: SIZE, marginLeft: sizes.SPACING_BASE },
  last: { marginRight: sizes.SPACING_BASE },
  picture: { height: SIZE, borderRadius: sizes.RADIUS_L, overflow: 'hidden' },
  title: { marginTop: sizes.SPACING_S, textAlign: 'center' },
});
