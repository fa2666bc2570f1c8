import {
  createContext,
  memo,
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { type Place, place } from '../../core/address';
import { useSignal } from '../../core/base/signal';
import { focusAgain, isFocusFree } from '../../core/page/focus';
import { Mishap } from './Mishap';
import { match, type Params, type Pattern } from './match';
import './screens.css';

export interface Entry extends Pattern {
  element: ReactNode;
}

interface View {
  id: string;
  entry: Entry;
  here: Here;
  used: number;
}

interface Here {
  params: Params;
  place: Place;
}

const ShownContext = createContext(true);
const HereContext = createContext<Here>({ params: {}, place: place.get() });

/** Whether this screen is the one that the user sees: screens left by a push stay mounted, hidden. */
export const useShown = () => useContext(ShownContext);

/** The address that this screen was opened with, whatever is shown now. */
export const useHere = () => useContext(HereContext);

/** What the screen before has handed over with the address: nothing, where the address was opened by itself. */
export const useGiven = <Given extends object>() => (useHere().place.state ?? {}) as Given;

/**
 * Runs when the screen is first shown and each time that it is returned to or opened again; also when it is about something
 * else.
 */
export function useEnter(run: () => void, about?: string | number) {
  const shown = useShown();
  const here = useHere();
  const enter = useEffectEvent(run);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a push of the address already shown counts as entering
  useEffect(() => {
    if (shown) enter();
  }, [shown, here, about]);
}

/**
 * Runs when another screen covers this one, which stays mounted: for what ends with a visit. What `useEnter` clears may be the
 * user's first choice after his return.
 */
export function useLeave(run: () => void) {
  const shown = useShown();
  const leave = useEffectEvent(run);
  useEffect(() => {
    if (!shown) leave();
  }, [shown]);
}

const Screen = memo(({ view, shown, tab }: { view: View; shown: boolean; tab: boolean }) => {
  const isReturn = view.here.place.how !== 'push';
  const focused = useRef<Element>(null);
  // The focus returns before the screen's heading would get it.
  useLayoutEffect(() => {
    if (shown && isReturn && isFocusFree()) focusAgain(focused.current);
  }, [shown, isReturn]);
  return (
    <ShownContext value={shown}>
      <HereContext value={view.here}>
        <div
          className={`screen ${shown ? 'shown' : ''} ${tab || view.here.place.how === 'pop' ? 'still' : ''}`}
          inert={!shown}
          aria-hidden={!shown}
          onFocus={({ target }) => {
            focused.current = target;
          }}
        >
          <Mishap subject={view.here}>{view.entry.element}</Mishap>
        </div>
      </HereContext>
    </ShownContext>
  );
});

const leavesNothingBehind = ({ state }: Place) => (state as { direction?: string } | null)?.direction === 'root';

interface Stack {
  now?: Place;
  top: string;
  count: number;
  views: View[];
}

function advance(stack: Stack, entry: Entry, now: Place, keep: number, tabs: boolean): Stack {
  const params = match(entry, now.path) ?? {};
  const id = entry.path + JSON.stringify(params);
  const used = stack.count + 1;
  const liesBelow = ({ here }: View) => here.place.position < now.position && !leavesNothingBehind(now);
  const stays = (view: View) => view.id === id || tabs || liesBelow(view);
  const views = stack.views.filter(stays);
  const at = views.findIndex(view => view.id === id);
  views.splice(at < 0 ? views.length : at, 1, { id, entry, here: { params, place: now }, used });
  if (views.length > keep) {
    const oldest = views.reduce((a, b) => (a.used < b.used ? a : b));
    views.splice(views.indexOf(oldest), 1);
  }
  return { now, top: id, count: used, views };
}

interface ScreenStackProps {
  entries: readonly Entry[];
  /** How many screens stay mounted; the least recently shown goes first. */
  keep?: number;
  /** The screens of a tab bar: none of them closes. */
  tabs?: boolean;
}

/** Shows the screen of the address. A push and a step forward keep the screen they leave; a replace and a step back close it. */
export function ScreenStack({ entries, keep = 12, tabs = false }: ScreenStackProps) {
  const now = useSignal(place);
  const shown = useShown();
  const [stack, setStack] = useState<Stack>({ top: '', count: 0, views: [] });
  const entry = stack.now === now ? undefined : entries.find(candidate => match(candidate, now.path));
  if (entry) setStack(advance(stack, entry, now, keep, tabs));
  return stack.views.map(view => (
    <Screen key={view.id} view={view} shown={shown && view.id === stack.top} tab={tabs} />
  ));
}
