import { StyleSheet } from 'react-native';
import { lineHeight } from '#/core/components/lineHeight';
import { font, inRow, sizes } from '../theme/theme';

export const buttonStyles = StyleSheet.create({
  wrapperDefault: {
    width: '100%',
    ...inRow,
    justifyContent: 'center',
    paddingHorizontal: sizes.SPACING_BASE,
    paddingVertical: sizes.SPACING_S,
    borderRadius: sizes.RADIUS_M,
    borderWidth: 1,
    borderColor: 'transparent',
  },
  wrapperSmall: { alignSelf: 'flex-start', width: 'auto', maxWidth: '100%', paddingVertical: sizes.SPACING_XS },
  wrapperHalf: { flex: 1, width: 'auto' },
  wrapperTransparent: { borderWidth: 0, paddingVertical: 0 },
  innerContainerWrapper: { width: '100%', ...inRow, justifyContent: 'center' },
  innerContainerWrapperSmall: { width: 'auto', flexShrink: 1, minHeight: 24 },
  innerContainerWrapperHalf: { width: '100%' },
  /** Within the button's own margin. */
  atEdge: { left: -sizes.SPACING_S },
  textDefault: {
    flex: 1,
    textAlign: 'center',
    lineHeight: lineHeight(font.FONT_SIZE_S, font.FONT_LINE_HEIGHT_BASE),
  },
  /** Keeps a long label off the icons at the ends. */
  textBesideParts: { paddingHorizontal: 24 + sizes.SPACING_XS },
  /** A text at the left end has no fixed width, so it takes its own room in the row. */
  textAfterText: { paddingLeft: 0, paddingRight: 24 },
  textDefaultSmall: { flex: 0, flexGrow: 0, flexShrink: 1, flexBasis: 'auto', paddingHorizontal: 0 },
  disabled: { backgroundColor: 'rgba(255, 255, 255, 0.4)' },
  disabledText: { color: '#CFD0D1' },
});
