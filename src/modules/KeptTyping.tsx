import type { TypingOwner } from '../core/store/keptTyping';
import { useFormPart } from '../ui/form/useFormValue';
import { useKeptTyping } from '../ui/form/useKeptTyping';

/** Within a form that is one of several on its page: what was typed there is there again. */
export function KeptTyping({ owner, name }: { owner: TypingOwner; name: string }) {
  useKeptTyping(useFormPart().form, owner, name);
  return null;
}
