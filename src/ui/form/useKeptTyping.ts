import { useEffect, useEffectEvent, useState } from 'react';
import { type Field, getAt, ownNames } from '../../core/form/field';
import type { Values } from '../../core/form/rules';
import { endedSessions } from '../../core/session';
import { snapshot } from '../../core/store/store';
import { useShown } from '../screens/ScreenStack';
import type { FieldForm } from './useFieldForm';

interface Kept {
  /** By field name: what an ended page left behind. */
  typed?: Values;
  /** Puts it into the record of whom the form is about, or takes it away. */
  keep: (typed?: Values) => void;
}

/**
 * A phone may end the page while its user looks up a code in another app: what was typed until then comes back with the
 * form. It is kept only as long as the page is out of sight.
 */
export function useKeptTyping(form: FieldForm, fields: readonly Field[], { typed, keep }: Kept) {
  const shown = useShown();
  const [session] = useState(endedSessions);

  const bringBack = useEffectEvent(() => {
    if (!typed) return;
    form.put(typed);
    keep();
  });

  const turn = useEffectEvent(() => {
    // The page also goes out of sight when it makes way for the next user's.
    if (!shown || session !== endedSessions()) return;
    if (document.visibilityState === 'visible') return typed && keep();
    const changed = fields.flatMap(ownNames).filter(form.isChanged);
    if (changed.length) keep(Object.fromEntries(changed.map(name => [name, getAt(form.values.get(), name)])));
    snapshot.flush();
  });

  useEffect(() => {
    bringBack();
    const listen = () => turn();
    document.addEventListener('visibilitychange', listen);
    return () => document.removeEventListener('visibilitychange', listen);
  }, []);
}
