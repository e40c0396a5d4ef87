/** The part of an action that its workflow needs. */
export type ActionFields<Creator extends (...args: never[]) => object> = Omit<ReturnType<Creator>, 'type'>;
