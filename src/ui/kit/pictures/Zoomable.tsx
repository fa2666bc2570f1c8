import {
  type CSSProperties,
  type PointerEvent,
  type ReactNode,
  type TouchEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { IconButton } from '../buttons/IconButton';
import './Zoomable.css';

interface ZoomableProps {
  /** How many times its size the content can get. */
  most: number;
  /** The content is read upright anyway: nothing turns it. */
  upright?: boolean;
  /** A picture or a frame: it fills the place that it gets. */
  children: ReactNode;
  /** Further buttons beside those for zoom. */
  tools?: ReactNode;
}

const least = 0.3;
const step = 1.4;

function spread({ touches }: TouchEvent) {
  const [a, b] = Array.from(touches);
  return a && b ? Math.hypot(a.clientX - b.clientX, a.clientY - b.clientY) : 0;
}

/** Content that is enlarged by buttons or two fingers, turned by a quarter, and moved where it is larger than its place. */
export function Zoomable({ most, upright, children, tools }: ZoomableProps) {
  const [zoom, setZoom] = useState(1);
  const [turns, setTurns] = useState(0);
  const place = useRef<HTMLDivElement>(null);
  const shown = useRef(zoom);
  const pinch = useRef({ spread: 0, zoom });

  const zoomTo = (wanted: number) => setZoom(Math.min(most, Math.max(least, wanted)));

  // What was in the middle stays there.
  useLayoutEffect(() => {
    const { current: box } = place;
    const growth = zoom / shown.current;
    shown.current = zoom;
    if (!box) return;
    const { clientWidth, clientHeight } = box;
    box.scrollLeft = (box.scrollLeft + clientWidth / 2) * growth - clientWidth / 2;
    box.scrollTop = (box.scrollTop + clientHeight / 2) * growth - clientHeight / 2;
  }, [zoom]);

  const drag = ({ buttons, pointerType, movementX, movementY, currentTarget }: PointerEvent) => {
    if (buttons === 1 && pointerType === 'mouse') currentTarget.scrollBy(-movementX, -movementY);
  };

  return (
    <div className="zoomable">
      <div
        ref={place}
        className="zoomable-place"
        onPointerMove={drag}
        onTouchStart={event => {
          pinch.current = { spread: spread(event), zoom };
        }}
        onTouchMove={event => {
          const now = spread(event);
          if (now && pinch.current.spread) zoomTo((pinch.current.zoom * now) / pinch.current.spread);
        }}
      >
        <div
          className={turns % 2 ? 'zoomable-sheet aside' : 'zoomable-sheet'}
          style={{ '--zoom': zoom, '--turn': `${turns * 90}deg` } as CSSProperties}
        >
          {children}
        </div>
      </div>
      <div className="zoomable-tools">
        {!upright && <IconButton title="Rotate" icon="rotate" onClick={() => setTurns(turns + 1)} />}
        <IconButton title="Zoom In" icon="zoomIn" onClick={() => zoomTo(zoom * step)} />
        <IconButton title="Zoom Out" icon="zoomOut" onClick={() => zoomTo(zoom / step)} />
        {tools}
      </div>
    </div>
  );
}
