/** No browser tells. A journey may say so. */
export const isScreenReaderOn = async () => Boolean(globalThis.standIns?.screenReader?.isOn);
