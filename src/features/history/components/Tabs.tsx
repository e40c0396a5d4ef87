import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { TabBarCustom } from '#/ui/tabs/TabBarCustom';
import { TabView, type TabRoute } from '#/ui/tabs/TabView';

export type TabsHandle = { setIndex: (index: number) => void };

type Props<Key extends string> = {
  ref?: Ref<TabsHandle>;
  routes: TabRoute<Key>[];
  sceneMap: (route: TabRoute<Key>) => ReactNode;
  /** A scene is drawn when its tab is first shown. */
  lazy?: boolean;
  /** Told of the user's changes only. */
  onIndexChangeFunction?: (index: number) => void;
  onSwipeStartFunc?: () => void;
  onSwipeEndFunc?: () => void;
};

/** Tabs that hold their own index. */
export function Tabs<Key extends string>({
  ref,
  routes,
  sceneMap,
  lazy,
  onIndexChangeFunction,
  onSwipeStartFunc,
  onSwipeEndFunc,
}: Props<Key>) {
  const [index, setIndex] = useState(0);
  const [seen, setSeen] = useState([index]);
  if (!seen.includes(index)) setSeen([...seen, index]);
  useImperativeHandle(ref, () => ({ setIndex }), []);

  function change(next: number) {
    onIndexChangeFunction?.(next);
    setIndex(next);
  }

  return (
    <TabView
      routes={routes}
      index={index}
      onIndexChange={change}
      onSwipeStart={onSwipeStartFunc}
      onSwipeEnd={onSwipeEndFunc}
      TabBar={TabBarCustom}
      renderScene={(route) => (!lazy || seen.includes(routes.indexOf(route))) && sceneMap(route)}
    />
  );
}
