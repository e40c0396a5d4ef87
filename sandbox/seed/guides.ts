type Guide = {
  name: string;
  order: number;
  image: string;
  /** Its article in the help centre of the customer chat. */
  article_id: number;
  /** Who may see it; everybody when there are no rules. */
  accessAndCampaign?: { type: string; extra: Record<string, unknown> }[];
};

export const guides: Guide[] = [
  { name: 'Scan a package', order: 1, image: '/pictures/guide-scan.png', article_id: 5009 },
  { name: 'Find a station', order: 2, image: '/pictures/guide-station.png', article_id: 5010 },
  { name: 'Sort it right', order: 3, image: '/pictures/guide-sort.png', article_id: 5036 },
  { name: 'Use your coins', order: 4, image: '/pictures/guide-coins.png', article_id: 5007 },
  { name: 'Recycle together', order: 5, image: '/pictures/guide-together.png', article_id: 5030 },
];
