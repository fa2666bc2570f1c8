import { useEffect } from 'react';
import { endedSessions } from '../../core/session';
import type { TypingOwner } from '../../core/store/keptTyping';
import { snapshot, store } from '../../core/store/store';
import type { FieldForm } from './fieldForm';

/**
 * What is typed into a form and not saved is there again when its user comes back to it, by whatever road: a step back and
 * forward, another step, a reload, a phone that ended the page. `name` is the form's own among those of its owner.
 */
export function useKeptTyping(form: FieldForm, owner: TypingOwner, name: string) {
  useEffect(() => {
    const subject = () => `${endedSessions()} ${owner.subject(store.getState())}`;
    const opened = subject();
    const kept = () => owner.typed(store.getState());

    const keep = () => {
      const typed = form.typed();
      const isEmpty = !Object.keys(typed).length;
      if (subject() !== opened || (isEmpty && !kept()?.[name])) return;
      store.dispatch(owner.keep({ ...kept(), [name]: isEmpty ? undefined : typed }));
    };

    const hide = () => {
      if (document.visibilityState === 'visible') return;
      keep();
      snapshot.flush();
    };

    form.put(kept()?.[name] ?? {});
    document.addEventListener('visibilitychange', hide);
    return () => {
      document.removeEventListener('visibilitychange', hide);
      form.afterSave(keep);
    };
  }, [form, owner, name]);
}
