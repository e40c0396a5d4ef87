import { StyleSheet } from 'react-native';
import { STATION_STATUSES } from '#/core/constants';
import { useText } from '#/i18n/messages';
import { ToasterError, ToasterInfo } from '#/ui/toaster/toasters';
import { STATUS_TEXTS } from '../statusTexts';

/** Says when a station is still, or again, under review. */
export function StationStatus({ status }: { status: string }) {
  const text = useText();
  if (status === STATION_STATUSES.PENDING) {
    return (
      <ToasterInfo
        icon="review"
        title={text(STATUS_TEXTS[status])}
        styleIcon={styles.icon}
        styleWrapper={styles.pill}
        styleTextContainer={styles.text}
      />
    );
  }
  return (
    status === STATION_STATUSES.PENDING_CUSTOMER && (
      <ToasterError title={text(STATUS_TEXTS[status])} styleWrapper={styles.pill} styleTextContainer={styles.text} />
    )
  );
}

const styles = StyleSheet.create({
  pill: { width: 'auto', maxWidth: '100%', justifyContent: 'center', borderRadius: 30 },
  icon: { marginRight: 6 },
  text: { flex: 0, flexGrow: 0, flexShrink: 1, flexBasis: 'auto' },
});
