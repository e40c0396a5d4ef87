import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useText, type TextDescriptor } from '#/i18n/messages';
import type { PermissionStatus } from '#/platform/permissions';
import { P, type TextProps } from '../text/Text';
import { sizes } from '../theme/theme';
import { PermissionBlockCore, type PermissionBlockProps } from './PermissionBlockCore';

export type PermissionTexts = Partial<
  Record<PermissionStatus, { title: TextDescriptor; description?: TextDescriptor }>
>;

type Props = PermissionBlockProps & { Title: ComponentType<TextProps>; texts: PermissionTexts };

/** Explains a missing permission, above the button that leads to it. */
export function PermissionBlock({ Title, texts, ...core }: Props) {
  const text = useText();
  const { title, description } = (core.status && texts[core.status]) || {};
  return (
    <View style={styles.block}>
      <Title style={styles.text}>{title && text(title)}</Title>
      <P style={styles.text}>{description && text(description)}</P>
      <PermissionBlockCore {...core} />
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: sizes.SPACING_S }, text: { textAlign: 'center' } });
