import { StyleSheet } from 'react-native';
import type { AnalyticsEvent } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { openDocument } from '#/services/links/openDocument';

type Props = { link: string; analyticsEvent: AnalyticsEvent; children: string };

/** Leads to the whole of a legal text. */
export const DocumentButton = ({ link, ...props }: Props) => (
  <Button
    {...props}
    role="link"
    variant={BUTTON_VARIANTS.SECONDARY}
    size={BUTTON_SIZE_TYPES.SMALL}
    iconLeft="link-out"
    onPress={() => openDocument(link)}
    styleWrapper={styles.button}
  />
);

const styles = StyleSheet.create({
  button: { flexGrow: 1, alignSelf: 'stretch', paddingHorizontal: 4 },
});
