import { StyleSheet, View } from 'react-native';
import { makeValidUrl } from '#/core/links/makeValidUrl';
import { linkOpener } from '#/platform/linkOpener';
import { Link } from '#/ui/button/Link';
import { H1, PS } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';
import { CoverWithLogo } from './CoverWithLogo';

type Props = {
  bannerImage?: string;
  dpImage?: string;
  title?: string;
  desc?: string;
  orgLink?: string;
  testID?: string;
};

function openHomepage(link: string) {
  const address = makeValidUrl(link.trim());
  if (/^https?:\/\//i.test(address)) linkOpener.open(address).catch(() => {});
}

/** Introduces a charity. */
export const DonationOrgInfo = ({ bannerImage, dpImage, title, desc, orgLink, testID }: Props) => (
  <View testID={testID} style={styles.card}>
    <CoverWithLogo cover={bannerImage} logo={dpImage} resizeMode="contain" coverStyle={styles.banner} />
    <View style={styles.texts}>
      <H1>{title}</H1>
      {desc ? <PS>{desc}</PS> : null}
      {orgLink ? <Link onPress={() => openHomepage(orgLink)}>{orgLink}</Link> : null}
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { width: '100%' },
  banner: { aspectRatio: 135 / 76 },
  texts: { gap: sizes.SPACING_XS, paddingTop: sizes.SPACING_S, paddingHorizontal: sizes.SPACING_BASE },
});
