import type { ComponentType } from 'react';
import { useHasBeen } from '#/core/components/useHasBeen';

/** A sheet or popup that costs nothing, not even its content's modules, until it is first shown. */
export const onceVisible = <Props extends { isVisible?: boolean }>(Sheet: ComponentType<Props>) =>
  function OnceVisible(props: Props) {
    const wasVisible = useHasBeen(Boolean(props.isVisible));
    return wasVisible && <Sheet {...props} />;
  };
