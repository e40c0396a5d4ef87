import { StyleSheet } from 'react-native';
import { useLanguage } from '#/i18n/messages';

/** The style of a small title: each word begins with a capital in English, and in no other language. */
export const useTitleCaseStyle = () => useLanguage().locale.startsWith('en') && styles.title;

const styles = StyleSheet.create({ title: { textTransform: 'capitalize' } });
