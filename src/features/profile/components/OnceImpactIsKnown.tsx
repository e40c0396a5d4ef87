import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { useFetched } from '#/core/store/useFetched';
import { ImpactActions } from '#/features/impact/impactSlice';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { ROW_HEIGHT } from './ImpactRow';

/** Rows of the user's own impact. Their room is kept while it is on its way. */
export function OnceImpactIsKnown({ rowCount, children }: PropsWithChildren<{ rowCount: number }>) {
  const fetched = useFetched(ImpactActions.getPersonalImpact);
  return (
    <View style={{ minHeight: rowCount * ROW_HEIGHT, justifyContent: 'center' }}>
      <ListPlaceholder isSmall {...fetched}>
        {children}
      </ListPlaceholder>
    </View>
  );
}
