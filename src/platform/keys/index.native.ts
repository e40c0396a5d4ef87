/** A phone's system works the controls from a keyboard by itself. */
export function listenToKeys() {}
