import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { SIDES } from '#/core/limits';
import { useAfter } from '#/core/time/useAfter';
import { sizes } from '#/ui/theme/theme';
import { Toaster, type ToasterProps } from '#/ui/toaster/Toaster';
import { SlideFadeInOut } from '#/ui/tooltip/SlideFadeInOut';

export type NotificationToasterHandle = { show: (options: { duration: number }) => void };

type Props = Omit<ToasterProps, 'ref'> & { ref?: Ref<NotificationToasterHandle> };

/** A toaster over its parent, which slides in for a while when it is told to. */
export function NotificationToaster({ styleWrapper, ref, ...toaster }: Props) {
  const [shownFor, setShownFor] = useState(0);
  useImperativeHandle(ref, () => ({ show: ({ duration }) => setShownFor(duration) }));
  useAfter(shownFor > 0, shownFor, () => setShownFor(0));
  return (
    <View style={[styles.layer, styleWrapper]}>
      <SlideFadeInOut isVisible={shownFor > 0} duration={300} side={SIDES.TOP}>
        <Toaster {...toaster} />
      </SlideFadeInOut>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 32, right: sizes.SPACING_BASE, left: sizes.SPACING_BASE, pointerEvents: 'none' },
});
