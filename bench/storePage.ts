import { configureStore, Tuple, type Store } from '@reduxjs/toolkit';
import { createAppStore } from '#/app/createAppStore';
import { FormActions, formReducer } from '#/core/form/formSlice';

const ROUNDS = 9;
const ACTIONS = 2000;

/** Milliseconds that a letter typed into a form takes until the store has it. */
function type({ dispatch }: Store, form = 'Login') {
  const start = performance.now();
  for (let letter = 0; letter < ACTIONS; letter++) dispatch(FormActions.change(form, 'username', `${letter}`));
  return (performance.now() - start) / ACTIONS;
}

const { store } = createAppStore();
const oneSlice = configureStore({ reducer: { form: formReducer }, middleware: () => new Tuple() });

/** Runs in the browser, as the app does. The stores take turns, so that a busy moment of the machine meets them all. */
Object.assign(globalThis, {
  measure: () =>
    Array.from({ length: ROUNDS }, () => ({
      oneSlice: type(oneSlice),
      wholeStore: type(store),
      // This form is copied into the station's slice as it is typed.
      withWorker: type(store, 'createStation'),
    })),
});
