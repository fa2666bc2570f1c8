import { useEffect, useRef } from 'react';
import { signal } from '../../core/base/signal';
import { endedSessions } from '../../core/session';
import type { TypingOwner } from '../../core/store/keptTyping';
import { snapshot, store } from '../../core/store/store';
import { useLeave } from '../screens/ScreenStack';
import type { FieldForm } from './fieldForm';

/** Of a form that was left during a save which failed. Its user may have come back to it before that was known. */
const keptLate = signal({ name: '' });

/** The newest form of each name. */
const newest = new Map<string, FieldForm>();

/** Forms whose names are others' now. */
const disowned = new WeakSet<FieldForm>();

/** For names that pass to other forms: what the last ones still hear, of a save or of a photo on its way, is not kept. */
export function disown(isPassedOn: (name: string) => boolean) {
  for (const [name, form] of newest) if (isPassedOn(name)) disowned.add(form);
}

/**
 * What is typed into a form and not saved is there again when its user comes back to it, by whatever road: a step back and
 * forward, another step, a reload, a phone that ended the page. `name` is the form's own among those of its owner. One that
 * `storesFiles` may be left while a photo is on its way: that is kept, too.
 */
export function useKeptTyping(form: FieldForm, owner: TypingOwner, name: string, storesFiles = false) {
  // A covered form stays as it is, until its lead is opened once more: then it goes, and is no longer asked.
  const cover = useRef<() => void>(undefined);
  useLeave(() => cover.current?.());

  useEffect(() => {
    const subject = () => `${endedSessions()} ${owner.subject(store.getState())}`;
    const opened = subject();
    const kept = () => owner.typed(store.getState());

    const keep = () => {
      const typed = form.typed();
      const isEmpty = !Object.keys(typed).length;
      if (disowned.has(form) || subject() !== opened || (isEmpty && !kept()?.[name])) return;
      store.dispatch(owner.keep({ ...kept(), [name]: isEmpty ? undefined : typed }));
    };

    const hide = () => {
      if (document.visibilityState === 'visible') return;
      keep();
      snapshot.flush();
    };

    const refill = () => {
      const isUntouched = !Object.keys(form.typed()).length;
      if (keptLate.get().name === name && subject() === opened && isUntouched) form.put(kept()?.[name] ?? {});
    };

    newest.set(name, form);
    form.put(kept()?.[name] ?? {});
    cover.current = () => form.afterSave(keep);
    const end = keptLate.subscribe(refill);
    document.addEventListener('visibilitychange', hide);
    return () => {
      end();
      document.removeEventListener('visibilitychange', hide);
      const isLate = form.busy.get();
      form.afterSave(() => {
        keep();
        if (isLate) keptLate.set({ name });
        // Where its user has come back by now, he has seen that the photo is missing.
        if (storesFiles) form.values.subscribe(() => newest.get(name) === form && keep());
      });
    };
  }, [form, owner, name, storesFiles]);
}
