import type { Store } from '@reduxjs/toolkit';
import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';

export const renderIn = (store: Store, content: ReactElement) =>
  render(content, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> });
