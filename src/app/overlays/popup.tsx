import type { Action } from '@reduxjs/toolkit';
import type { ComponentType } from 'react';
import { useDispatch } from 'react-redux';
import { useHasBeen } from '#/core/components/useHasBeen';
import { useSelect } from '#/core/store/useSelect';
import type { RootState } from '../reducers';

export type PopupProps = { isVisible: boolean; setStatus: (isVisible: boolean) => void };

/** A row for a popup that shows while a flag of the store is up. `setStatus` makes the action that lowers it. */
export const popup = <Fixed extends object>(
  Popup: ComponentType<PopupProps & Fixed>,
  isVisible: () => (state: RootState) => unknown,
  setStatus?: (isVisible: boolean) => Action,
  fixed = {} as Fixed,
) =>
  function PopupOfStore() {
    const dispatch = useDispatch();
    const isUp = Boolean(useSelect(isVisible));
    const wasUp = useHasBeen(isUp);
    return (
      wasUp && <Popup {...fixed} isVisible={isUp} setStatus={(value) => setStatus && dispatch(setStatus(value))} />
    );
  };
