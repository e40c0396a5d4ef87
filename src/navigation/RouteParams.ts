import type { APP, AUTH } from '#/core/routes';
import type { ComponentWith } from '#/platform/lazyComponent';
import type { rootRoutes } from './RootStack';
import type { authRoutes } from './stacks/AuthStack';
import type { mainTabs } from './tabs/mainTabs';

/** No screen reads them: they reach the reports on what was opened, as all parameters do. */
type Reported = {
  from?: string;
  origin?: string;
  url?: string;
  lastScreen?: string;
  nextNavigate?: string;
  isUKBasedOnboarding?: boolean;
};

/** What the stack gives by itself may be left out. */
type Beyond<Fixed, Props> = Omit<Props, keyof Fixed> & Partial<Props>;
type PropsOf<Row> = Row extends { screen: ComponentWith<infer Props> }
  ? Row extends { props: infer Fixed }
    ? Beyond<Fixed, Props>
    : Props
  : never;

/** The properties of each route's screen. */
type Table<Rows> = { [Name in keyof Rows]: PropsOf<Rows[Name]> & Reported };

type Tabs = { [Name in keyof typeof mainTabs]: Table<(typeof mainTabs)[Name]['routes']> };

/** A stack is opened as it is, or on one of its screens. */
type Within<Screens> =
  { screen?: undefined } | { [Name in keyof Screens]: { screen: Name; params: Screens[Name] } }[keyof Screens];
type Openings<Stacks> = { [Name in keyof Stacks]: Within<Stacks[Name]> };

/** The stacks, each with what its screens can be given. */
export type StackParams = Tabs & Record<typeof AUTH, Table<typeof authRoutes>> & Record<typeof APP, Openings<Tabs>>;

/** What all members of a union are at once. */
type AllOf<One> = (One extends unknown ? (one: One) => void : never) extends (all: infer All) => void ? All : never;

/** All routes, each with what it can be given. */
export type RouteParams = Table<typeof rootRoutes> &
  AllOf<Tabs[keyof Tabs]> &
  Table<typeof authRoutes> &
  Openings<StackParams>;
