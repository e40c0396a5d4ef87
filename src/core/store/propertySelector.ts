import type { RootState } from '#/app/reducers';

/** Given a slice's root selector, makes the selector factories of its single fields. A field needs no memo. */
export const createPropertySelectorCreator =
  <Slice extends object>(selectRoot: () => (state: RootState) => Slice) =>
  <Field extends keyof Slice>(field: Field) =>
  () => {
    const selectSlice = selectRoot();
    return (state: RootState) => selectSlice(state)[field];
  };

/** The `id` that a screen passes to a parameterised selector. */
export const selectPropId = <Id>(_state: RootState, props: { id: Id }): Id => props.id;
