import { useEffect, useState } from 'react';
import type { ToApp } from './pageMessages';
import { hearPage } from './sandboxPage';

/** What the sandbox's page last said of something; nothing outside its frame. */
export function usePageValue<Type extends keyof ToApp>(type: Type): ToApp[Type] | undefined {
  const [value, setValue] = useState<ToApp[Type]>();
  useEffect(() => hearPage(type, setValue), [type]);
  return value;
}
