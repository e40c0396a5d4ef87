import { byOrder, listOf, type ServerDocument } from './normalizer';

export type HelpSlide = {
  id: string;
  title: string;
  description?: string;
  order: number;
  colorTitle?: string;
  colorDescription?: string;
  colorBackground?: string;
};

type SlideDocument = ServerDocument<Omit<HelpSlide, 'id' | 'colorBackground'> & { colorBg?: string }>;

const toHelpSlide = ({ _id, data: { colorBg, ...rest } }: SlideDocument): HelpSlide => ({
  id: _id,
  colorBackground: colorBg,
  ...rest,
});

export const normalizeHelpcenterSwiperData = listOf(toHelpSlide, byOrder);
