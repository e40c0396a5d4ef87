/** For a `FlashList`, which before its first frame draws its rows two by two, and all the others again with each two. */
export const drawnAtOnce = { overrideProps: { initialDrawBatchSize: 12 } };
