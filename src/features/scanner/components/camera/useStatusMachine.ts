import { useState } from 'react';

/** What a camera screen does now, and what it has to show for that. */
export type StatusMachine<Status, Data> = {
  status: Status;
  goToData: Data | null;
  goTo: (status: Status, data?: Data) => void;
};

export function useStatusMachine<Status, Data>(first: Status): StatusMachine<Status, Data> {
  const [shown, setShown] = useState<{ status: Status; goToData: Data | null }>({ status: first, goToData: null });
  const goTo = (status: Status, data?: Data) => setShown({ status, goToData: data ?? null });
  return { ...shown, goTo };
}
