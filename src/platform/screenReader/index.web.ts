/** No browser tells. */
export const isScreenReaderOn = async () => false;
