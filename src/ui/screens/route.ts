import type { ComponentType, ReactNode } from 'react';
import type { PathName } from '../../core/paths';

/**
 * What is checked before a screen shows: `auth` that somebody is signed in, `guest` that nobody is, `open` nothing. `servers`
 * leaves it to them: such a screen is made for signed-in users, and a refused request ends at the sign-in page. On an `open`
 * one it doesn't, so that nobody loses what they typed there.
 */
export type Guard = 'auth' | 'guest' | 'servers' | 'open';

export type Load = () => Promise<{ default: ComponentType }>;

/** Providers around a screen. */
export type Wrap = ComponentType<{ children: ReactNode }> & {
  /** The page is about the loan lead in hand. One that an outside system's link has opened goes by the link's token there. */
  ofLead: boolean;
};

export interface Route {
  /** Fetched when it is first shown, or a component that travels with the first script. */
  screen: Load | { now: ComponentType };
  guard: Guard;
  /** Also for a customer who came by a link: part of his own road. Of all else that isn't `open` he sees nothing. */
  forCustomers?: true;
  /** Only this very address. Any other route also shows for what lies below its path. */
  exact?: true;
  /** The path whose lower addresses keep the screen of an exact address, for its own tabs. */
  below?: string;
  /** The screens that usually follow: their code is fetched while the user looks at this one. */
  next?: readonly PathName[];
  wrap?: Wrap;
}

/** What a room brings: its addresses with their screens. */
export type Routes = Partial<Record<PathName, Route>>;
