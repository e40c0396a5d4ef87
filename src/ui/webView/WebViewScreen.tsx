import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import type { TextDescriptor } from '#/i18n/messages';
import type { WebViewProps } from '#/platform/webView';
import { VyHeaderBackButton } from '../header/VyHeaderBackButton';
import { VyHeaderTitle } from '../header/VyHeaderTitle';
import { WebPage } from './WebPage';

type Props = {
  url: string | undefined;
  title?: TextDescriptor | string;
  /** For the web view; they win over the screen's own. */
  props?: Partial<WebViewProps>;
};

/** Shows the web page that its route names. */
export function WebViewScreen({ url, title = '', props }: Props) {
  const navigation = useNavigation();

  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitle: () => <VyHeaderTitle title={title} />,
      headerLeft: () => <VyHeaderBackButton />,
    });
  }, [navigation, title]);

  return url ? <WebPage source={{ uri: url }} startInLoadingState {...props} /> : null;
}
