import { newId } from './newId';
import { newsItem } from './seed/news';
import type { SandboxState } from './state';

export function publishNews({ news }: SandboxState): void {
  news.unshift(
    newsItem(newId(), 0, {
      title: `Fresh news, no. ${news.length + 1}`,
      short_description: 'Straight from the sandbox.',
      description: '<p>It was published <b>just now</b>.</p>',
      image_background: { source: '/pictures/charity-fell-keepers.png' },
      show_share_button: true,
    }),
  );
}
