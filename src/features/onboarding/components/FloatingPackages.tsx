import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { PackageDrawing } from '#/assets/illustrations/PackageDrawing';
import type { PackageName } from '#/assets/illustrations/packages';
import { Motion } from '#/platform/motion';

type Floating = { name: PackageName; height: number; left: number; top: number; turn: number };

const FIELD = { width: 290, height: 232 };

const floating: Floating[] = [
  { name: 'carton', height: 88, left: 14, top: 6, turn: -14 },
  { name: 'can', height: 66, left: 226, top: 14, turn: 15 },
  { name: 'bottle', height: 100, left: 218, top: 118, turn: 24 },
  { name: 'jar', height: 58, left: 12, top: 146, turn: -12 },
];

const RISE = 7;

/** Packages on their way round whatever stands in the middle. They take no room, so that their place can shrink. */
export const FloatingPackages = ({ children, height }: PropsWithChildren<{ height: number }>) => (
  <View style={[styles.whole, { width: (FIELD.width * height) / FIELD.height, height }]}>
    <View style={[styles.field, { transform: [{ scale: height / FIELD.height }] }]}>
      {floating.map((one, index) => (
        <FloatingPackage key={one.name} {...one} delay={index * 450} />
      ))}
      <View style={styles.middle}>{children}</View>
    </View>
  </View>
);

const FloatingPackage = ({ name, height, left, top, turn, delay }: Floating & { delay: number }) => (
  <Motion
    of="translateY"
    from={0}
    to={-RISE}
    duration={1800}
    delay={delay}
    repeats
    style={[styles.package, { left, top }]}
  >
    <View style={{ transform: [{ rotate: `${turn}deg` }] }}>
      <PackageDrawing name={name} height={height} />
    </View>
  </Motion>
);

const styles = StyleSheet.create({
  whole: { position: 'absolute' },
  field: { ...FIELD, transformOrigin: 'top left' },
  package: { position: 'absolute' },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
