import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, type PropsWithChildren, type ReactNode } from 'react';
import { Platform, StyleSheet, View, type ViewProps } from 'react-native';
import Animated, {
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  type SharedValue,
} from 'react-native-reanimated';
import { back, navigateByName } from '#/core/navigation/navigationService';
import { VyHeaderBackButton } from '../header/VyHeaderBackButton';
import { VyHeaderTitle } from '../header/VyHeaderTitle';
import { Image, type ImageProps } from '../picture/Image';
import { disc, scale } from '../theme/scaling';
import { colors, sizes } from '../theme/theme';
import { IMAGE_HEIGHT, parallaxAt } from './parallax';

export { IMAGE_HEIGHT };

type Props = PropsWithChildren<{
  /** Fades in with the header. */
  headerTitle?: string;
  backgroundImage?: ImageProps['source'];
  /** Fills the picture's frame in its place. */
  background?: ReactNode;
  headerRightComponent?: (() => ReactNode) | null;
  /** In place of the back button. */
  headerLeftComponent?: ReactNode;
  /** The route that the back button leads to. */
  navSource?: string;
  /** Stays in place under the scrolling area. */
  renderBottomComponent?: () => ReactNode;
}>;

/** A page that opens with a large picture, which runs on under the screen's header. */
export function ParallaxContainer({
  children,
  headerTitle = '',
  backgroundImage,
  background,
  headerRightComponent,
  headerLeftComponent,
  navSource,
  renderBottomComponent,
}: Props) {
  const navigation = useNavigation();
  const offset = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => offset.set(contentOffset.y));
  const moved = useAnimatedStyle(() => {
    const picture = parallaxAt(offset.value);
    return { transform: [{ translateY: picture.shift }, { scale: picture.scale }] };
  });

  useLayoutEffect(() => {
    navigation.setOptions({
      headerTransparent: true,
      headerStyle: styles.header,
      headerTitleAlign: 'center',
      headerTitle: () => (
        <FadingIn offset={offset}>{headerTitle ? <VyHeaderTitle title={headerTitle} /> : null}</FadingIn>
      ),
      headerBackground: () => <FadingIn offset={offset} pointerEvents="none" style={styles.panel} />,
      headerLeft: () => headerLeftComponent ?? <RoundBackButton navSource={navSource} />,
      headerRight: headerRightComponent ?? undefined,
    });
  }, [navigation, offset, headerTitle, headerLeftComponent, headerRightComponent, navSource]);

  return (
    <View style={styles.page}>
      <Animated.ScrollView
        tabIndex={0}
        onScroll={onScroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <Animated.View style={[styles.frame, moved]}>
          {backgroundImage ? <Image source={backgroundImage} resizeMode="cover" style={styles.frame} /> : background}
        </Animated.View>
        <View style={styles.card}>{children}</View>
      </Animated.ScrollView>
      {renderBottomComponent?.()}
    </View>
  );
}

type FadingProps = ViewProps & { offset: SharedValue<number> };

function FadingIn({ offset, style, ...props }: FadingProps) {
  const faded = useAnimatedStyle(() => ({ opacity: parallaxAt(offset.value).opacity }));
  return <Animated.View {...props} style={[style, faded]} />;
}

export const RoundBackButton = ({ navSource }: Pick<Props, 'navSource'>) => (
  <VyHeaderBackButton
    color={colors.TEXT_BLACK}
    iconStyle={styles.arrow}
    styleWrapper={styles.disc}
    onPress={() => (navSource ? navigateByName(navSource) : back())}
  />
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  content: { flexGrow: 1 },
  frame: { width: '100%', height: IMAGE_HEIGHT },
  card: {
    flexGrow: 1,
    marginTop: -sizes.RADIUS_L,
    padding: sizes.SPACING_BASE,
    borderTopLeftRadius: sizes.RADIUS_L,
    borderTopRightRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  header: { backgroundColor: 'transparent' },
  panel: {
    flex: 1,
    marginBottom: Platform.OS === 'ios' ? -16 : -8,
    borderBottomLeftRadius: sizes.RADIUS_L,
    borderBottomRightRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  disc: {
    ...disc(scale(40)),
    marginLeft: scale(16),
    paddingLeft: 0,
    paddingRight: 0,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  arrow: { fontSize: 24 },
});
