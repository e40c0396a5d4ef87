import { useEffect, useState } from 'react';
import { Image } from 'react-native';
import type { ContentCard } from '#/platform/marketing/types';
import { windowWidth } from '../theme/scaling';

const DRAWING_HEIGHT = 780;

const isDrawing = (uri?: string) => Boolean(uri?.includes('.svg'));

/** A campaign can name a photo to show in place of a drawing. */
function choosePicture({ image, extras }: ContentCard) {
  const { SECONDARY_IMAGE: photo } = extras;
  return isDrawing(image) && photo && !isDrawing(photo) ? photo : image;
}

/** The card's picture at the window's width. Until it can be shown, the previous card's stays. */
export function useCardPicture(card?: ContentCard) {
  const [picture, setPicture] = useState<{ uri: string; isDrawing: boolean; height: number }>();
  const uri = card && choosePicture(card);

  useEffect(() => {
    if (!uri) return;
    let isCurrent = true;
    const show = (height: number) => isCurrent && setPicture({ uri, isDrawing: isDrawing(uri), height });
    if (isDrawing(uri)) show(DRAWING_HEIGHT);
    else
      Image.getSize(
        uri,
        (width, height) => show((height / width) * windowWidth),
        () => undefined,
      );
    return () => {
      isCurrent = false;
    };
  }, [uri]);

  return picture;
}
