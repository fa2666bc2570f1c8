import { useVirtualizer } from '@tanstack/react-virtual';
import {
  type KeyboardEvent,
  memo,
  type ReactNode,
  useCallback,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import './VirtualList.css';

interface VirtualListProps<Item> {
  items: readonly Item[];
  keyOf: (item: Item, at: number) => string | number;
  /** The usual height of a row; each is measured once it shows. */
  rowHeight: number;
  /** The last rows are close: a list that comes in pages asks for the next one. */
  onEnd?: () => void;
  /** The user begins to scroll at the end. */
  onScrollAtEnd?: () => void;
  /** Between which two places the rows in sight stand, once the list is at rest. */
  onSight?: (first: number, last: number) => void;
  children: (item: Item, at: number) => ReactNode;
}

/** So many rows before its end a list wants to go on: what comes in time is drawn row by row. */
const ahead = 4;

interface RowProps<Item> extends Pick<VirtualListProps<Item>, 'children'> {
  item: Item;
  at: number;
}

/** Rows that stay in sight are not drawn again while the list scrolls. */
const Row = memo(({ item, at, children }: RowProps<unknown>) => children(item, at)) as <Item>(
  props: RowProps<Item>,
) => ReactNode;

/** A list that draws only the rows in sight. It scrolls with the page or the sheet that it lies in. */
export function VirtualList<Item>(props: VirtualListProps<Item>) {
  const { items, keyOf, rowHeight, onEnd, onScrollAtEnd, onSight, children } = props;
  const list = useRef<HTMLUListElement>(null);
  const [top, setTop] = useState(0);
  const scroller = () => list.current?.closest<HTMLElement>('.sheet-body, .page-scroll') ?? null;

  // With another function all rows would be counted anew, at each step of a scroll.
  const getItemKey = useCallback((at: number) => keyOf(items[at] as Item, at), [items, keyOf]);

  const rows = useVirtualizer<HTMLElement, HTMLElement>({
    count: items.length,
    getItemKey,
    estimateSize: () => rowHeight,
    getScrollElement: scroller,
    scrollMargin: top,
    initialRect: { width: 0, height: window.innerHeight },
    overscan: 6,
    // A row that turns out higher moves the next ones without drawing the list once more.
    directDomUpdates: true,
    directDomUpdatesMode: 'position',
    // On a screen that is left, rows have no height: the last one counts.
    measureElement: (row, _, all) =>
      row.offsetHeight || (all.measurementsCache[all.indexFromElement(row)]?.size ?? rowHeight),
  });

  // What stands above the list may have changed its height whenever the screen was drawn, but not while it scrolls.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useLayoutEffect(() => {
    const frame = scroller();
    if (!frame?.offsetHeight || !list.current) return;
    setTop(list.current.getBoundingClientRect().top - frame.getBoundingClientRect().top + frame.scrollTop);
  }, [props, rows.isScrolling]);

  const { containerRef } = rows;
  const frame = useCallback(
    (element: HTMLUListElement | null) => {
      list.current = element;
      containerRef(element);
    },
    [containerRef],
  );

  const inSight = rows.getVirtualItems();
  const last = Number(inSight.at(-1)?.index) >= items.length - ahead;
  useEffect(() => {
    if (last) onEnd?.();
    if (rows.range && !rows.isScrolling) onSight?.(rows.range.startIndex, rows.range.endIndex);
  });
  const begin = useEffectEvent(() => last && onScrollAtEnd?.());
  useEffect(() => {
    if (rows.isScrolling) begin();
  }, [rows.isScrolling]);

  return (
    <ul ref={frame} className="virtual-list">
      {inSight.map(({ key, index }) => (
        <li
          key={key}
          ref={rows.measureElement}
          data-index={index}
          aria-setsize={items.length}
          aria-posinset={index + 1}
        >
          <Row item={items[index] as Item} at={index}>
            {children}
          </Row>
        </li>
      ))}
    </ul>
  );
}

/**
 * On a frame around a search field and a list: the up and down keys walk from one to the other and through the rows. Enter
 * in the search takes the only row that is left.
 */
export function walkRows(event: KeyboardEvent<HTMLElement>) {
  const { key, target, currentTarget: frame } = event;
  const stops = [...frame.querySelectorAll<HTMLElement>('input[type=search], li input, li button')];
  const at = stops.indexOf(target as HTMLElement);
  if (key === 'Enter' && at === 0 && stops.length === 2) {
    stops[1]?.focus();
    stops[1]?.click();
  }
  const step = { ArrowDown: 1, ArrowUp: -1 }[key];
  const next = step && stops[at + step];
  if (!next) return;
  event.preventDefault();
  next.focus();
}
