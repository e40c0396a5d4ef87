import { RefreshControl as NativeControl } from 'react-native';
import type { RefreshControlProps } from './types';

export type * from './types';

export const RefreshControl = ({ color, ...props }: RefreshControlProps) => (
  <NativeControl tintColor={color} colors={[color]} {...props} />
);
