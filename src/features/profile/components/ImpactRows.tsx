import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { useFetched } from '#/core/store/useFetched';
import { ImpactActions } from '#/features/impact/impactSlice';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { ROW_HEIGHT } from './ImpactRow';

/** Rows that the user's own impact fills. They keep their room while it is on its way. */
export function ImpactRows({ count, children }: PropsWithChildren<{ count: number }>) {
  const fetched = useFetched(ImpactActions.getPersonalImpact);
  return (
    <View style={{ minHeight: count * ROW_HEIGHT, justifyContent: 'center' }}>
      <ListPlaceholder isSmall {...fetched}>
        {children}
      </ListPlaceholder>
    </View>
  );
}
