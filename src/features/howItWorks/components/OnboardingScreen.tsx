import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { WithHeaderAndDescription } from '#/ui/layout/WithHeaderAndDescription';
import { windowHeight } from '#/ui/theme/scaling';
import { sizes } from '#/ui/theme/theme';
import { isLowWindow } from '../slides';

type Props = { title: string; description: string; image: ReactElement };

/** One slide. */
export const OnboardingScreen = ({ title, description, image }: Props) => (
  <WithHeaderAndDescription
    image={image}
    header={title}
    description={description}
    styleScrollViewContent={styles.page}
  />
);

const styles = StyleSheet.create({
  page: { paddingTop: isLowWindow ? sizes.SPACING_BASE : windowHeight / 8, paddingBottom: sizes.SPACING_XS },
});
