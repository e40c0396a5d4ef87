import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ListedVoucher } from '#/features/coupons/availability';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { DynamicBottomModal } from '#/ui/sheet/DynamicBottomModal';
import { Heading, PS } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';
import { useCartCleanup } from '../useCartCleanup';
import { CashbackCard } from './CashbackCard';

const { cashback, commons } = messages.app;

/** Keeps the cart in step with the offers, and shows the coupons that had to leave it. */
export function RemovedCouponsSheet({
  origin,
  onOpen,
  tellsEnded,
}: {
  origin: string;
  onOpen?: () => void;
  tellsEnded?: boolean;
}) {
  const text = useText();
  const [removed, setRemoved] = useState<ListedVoucher[]>([]);
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);

  // The coupons and their availability arrive one after the other, so an open sheet keeps what it shows.
  useCartCleanup(
    origin,
    (coupons) => {
      const unread = isOpen ? removed.filter(({ id }) => !coupons.some((coupon) => coupon.id === id)) : [];
      setRemoved([...unread, ...coupons]);
      setIsOpen(true);
      onOpen?.();
    },
    tellsEnded,
  );

  return (
    <DynamicBottomModal isVisible={isOpen} onClose={close}>
      <View style={styles.content}>
        <Heading style={styles.title}>{text(cashback.soldOut.title)}</Heading>
        <PS style={styles.description}>{text(cashback.soldOut.desc)}</PS>
        {removed.map((coupon) => (
          <CashbackCard key={coupon.id} coupon={coupon} styleWrapper={styles.card} />
        ))}
        <Button styleWrapper={styles.button} onPress={close}>
          {text(commons.navigation.close)}
        </Button>
      </View>
    </DynamicBottomModal>
  );
}

const styles = StyleSheet.create({
  content: { width: '100%', paddingHorizontal: sizes.SPACING_BASE, paddingBottom: sizes.SPACING_XS },
  title: { textAlign: 'center' },
  description: { marginTop: sizes.SPACING_XS, marginHorizontal: sizes.SPACING_M, textAlign: 'center' },
  card: { marginTop: sizes.SPACING_BASE },
  button: { marginTop: sizes.SPACING_XS },
});
