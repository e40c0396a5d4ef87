import { useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { selectIsOnline } from '#/core/app/appSelectors';
import type { Phase } from '#/core/store/phases';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { Button } from './button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from './button/buttonSchema';
import { EmptyState } from './layout/EmptyState';
import { ListLoader } from './ListLoader';

type Props = {
  phase: Phase;
  onRetry: () => void;
  /** Shown only once an answer has said that there is nothing. */
  children?: ReactNode;
  /** A line without a picture, for a block among others. */
  isSmall?: boolean;
  /** Stands under the loader. */
  loaderText?: string;
  style?: StyleProp<ViewStyle>;
};

/** Stands where a list or a record will be: on its way, not loaded, or empty. */
export function ListPlaceholder({ phase, loaderText, children, ...failed }: Props) {
  if (phase === 'awaited') return <ListLoader words={loaderText} />;
  return phase === 'failed' ? <NotLoaded {...failed} /> : children;
}

/** Tries again by itself when the network is back. */
function NotLoaded({ onRetry, isSmall, style }: Omit<Props, 'phase' | 'loaderText' | 'children'>) {
  const text = useText();
  const isOnline = useSelect(selectIsOnline);
  const wasOnline = useRef(isOnline);
  const retry = useEffectEvent(onRetry);

  useEffect(() => {
    if (isOnline && !wasOnline.current) retry();
    wasOnline.current = isOnline;
  }, [isOnline]);

  const words = text(messages.app.common.notLoaded);
  return (
    <EmptyState {...(isSmall ? { picture: null, text: words } : { title: words })} style={style}>
      <Button
        size={BUTTON_SIZE_TYPES.SMALL}
        variant={BUTTON_VARIANTS.SECONDARY}
        styleWrapper={styles.button}
        onPress={() => onRetry()}
      >
        {text(messages.app.phoneVerification.tryAgain)}
      </Button>
    </EmptyState>
  );
}

const styles = StyleSheet.create({ button: { alignSelf: 'center' } });
