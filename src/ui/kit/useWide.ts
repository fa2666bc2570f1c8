import { useSyncExternalStore } from 'react';

const wide = matchMedia('(width > 768px)');

function subscribe(tell: () => void) {
  wide.addEventListener('change', tell);
  return () => wide.removeEventListener('change', tell);
}

/** Whether there is room for the wide layout. Only for other content: other looks belong into the style sheets. */
export const useWide = () => useSyncExternalStore(subscribe, () => wide.matches);
