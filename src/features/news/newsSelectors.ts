import type { NewsItem } from '#/api/records/newsItem';
import type { RootState } from '#/app/reducers';
import { selectISData } from '#/core/infiniteScroll/infiniteScrollSelectors';

/** The feeds' slice does not know what each of its lists holds. */
export const selectNews = () => (state: RootState) => selectISData('news')(state) as NewsItem[];
