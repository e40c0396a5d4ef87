import type { Store } from '@reduxjs/toolkit';
import { render } from '@testing-library/react-native';
import type { PropsWithChildren, ReactElement } from 'react';
import { Provider } from 'react-redux';

/** For `renderHook` and `render`. */
export const inStore = (store: Store) => ({
  wrapper: ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
});

export const renderIn = (store: Store, content: ReactElement) => render(content, inStore(store));
