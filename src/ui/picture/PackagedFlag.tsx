import * as drawings from 'country-flag-icons/string/3x2';
import { SvgXml } from 'react-native-svg';

const byRegion: Record<string, string | undefined> = drawings;

export function PackagedFlag({ region }: { region: string }) {
  const xml = byRegion[region];
  return xml ? <SvgXml xml={xml} width="100%" height="100%" preserveAspectRatio="xMidYMid slice" /> : null;
}
