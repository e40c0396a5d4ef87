import { configureStore, Tuple, type Store } from '@reduxjs/toolkit';
import { createAppStore } from '#/app/createAppStore';
import { FormActions, formReducer } from '#/core/form/formSlice';

const ROUNDS = 9;
const ACTIONS = 2000;

/** Milliseconds that a letter typed into a form takes until the store has it, once for each round. */
function type({ dispatch }: Store, form = 'Login') {
  return Array.from({ length: ROUNDS }, (_, round) => {
    const start = performance.now();
    for (let letter = 0; letter < ACTIONS; letter++)
      dispatch(FormActions.change(form, 'username', `${round}${letter}`));
    return (performance.now() - start) / ACTIONS;
  });
}

const { store } = createAppStore();

/** Runs in the browser, as the app does. */
Object.assign(globalThis, {
  measure: () => ({
    oneSlice: type(configureStore({ reducer: { form: formReducer }, middleware: () => new Tuple() })),
    wholeStore: type(store),
    // This form is copied into the station's slice as it is typed.
    withWorker: type(store, 'createStation'),
  }),
});
