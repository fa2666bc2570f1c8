import { type ReactNode, type RefObject, useCallback, useEffect, useMemo, useRef } from 'react';
import { focusAgain } from '../../core/page/focus';
import type { Id } from '../../core/records/common';
import { useT } from '../../core/text/text';
import { NoDataFound } from '../kit/page/NoDataFound';
import { Skeleton } from '../kit/page/Skeleton';
import { VirtualList } from '../kit/page/VirtualList';
import { useShown } from '../screens/ScreenStack';
import { TryAgain } from '../screens/TryAgain';
import { useAbreast } from './useAbreast';
import type { Pages } from './usePages';
import './PagedList.css';

interface PagedListProps<Row> {
  pages: Pages<Row>;
  /** The usual height of a card; each is measured once it shows. */
  cardHeight?: number;
  /** Draws a row as a card. With `useCallback` it is drawn anew only when it says something else. */
  children: (row: Row) => ReactNode;
}

const waitingCards = [1, 2, 3];

/** What comes page by page, as cards: one below the other on phones, as many abreast as there is room for. */
export function PagedList<Row>(props: PagedListProps<Row>) {
  const { pages, cardHeight = 208, children } = props;
  const { rows, keyOf, waiting, failed, more, see } = pages;
  const [frame, abreast] = useAbreast();
  const shown = useShown();
  const last = useRef<Id>(undefined);
  const lines = useMemo(() => inLines(rows, abreast), [rows, abreast]);
  const drawLine = useCallback(
    (line: readonly Row[]) => (
      <div className="paged-line">
        {line.map(row => (
          <Place key={keyOf(row)} of={keyOf(row)} last={last}>
            {children(row)}
          </Place>
        ))}
      </div>
    ),
    [children, keyOf],
  );

  return (
    <div ref={frame} className="paged-list" aria-busy={waiting}>
      {rows.length > 0 && (
        <VirtualList
          items={lines}
          keyOf={line => keyOf(line[0] as Row)}
          rowHeight={cardHeight + 12}
          onEnd={shown ? more : undefined}
          onScrollAtEnd={shown && failed ? pages.load : undefined}
          onSight={shown ? (first, last) => see?.(first * abreast, (last + 1) * abreast - 1) : undefined}
        >
          {drawLine}
        </VirtualList>
      )}
      {waiting && (
        <div className="paged-line">
          {(rows.length ? waitingCards.slice(0, 1) : waitingCards).map(at => (
            <Skeleton key={at} height={cardHeight} />
          ))}
        </div>
      )}
      {failed && (rows.length ? <NextPageFailed load={pages.load} /> : <TryAgain load={pages.load} />)}
      {!waiting && !failed && !rows.length && <NoDataFound message="No Data Found" />}
    </div>
  );
}

interface PlaceProps {
  of: Id;
  /** The row whose card the user was at. */
  last: RefObject<Id | undefined>;
  children: ReactNode;
}

/** A covered list draws no cards: whoever comes back goes on from the one that he has opened. */
function Place({ of, last, children }: PlaceProps) {
  const frame = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (last.current === of && document.activeElement?.matches('body, h1'))
      focusAgain(frame.current?.querySelector('button'));
  }, [of, last]);
  const keep = () => {
    last.current = of;
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the frame only hears what is done in it
    // biome-ignore lint/a11y/useKeyWithClickEvents: keys need the focus first
    <div ref={frame} onFocus={keep} onClick={keep}>
      {children}
    </div>
  );
}

function NextPageFailed({ load }: { load: () => void }) {
  const t = useT();
  return (
    <p className="center" role="alert">
      <button type="button" className="button outline" onClick={load}>
        {t('Try again')}
      </button>
    </p>
  );
}

const inLines = <Row,>(rows: readonly Row[], abreast: number) =>
  Array.from({ length: Math.ceil(rows.length / abreast) }, (_, at) => rows.slice(at * abreast, (at + 1) * abreast));
