/*
 * Lists the questions and answers of one type, which the user picks in a dropdown. Two requests
 * depend on each other: the types come first, and the chosen type's value then makes up the
 * request for its questions. A new choice therefore changes that request, and also scrolls the
 * list into view.
 */
import { useRef, useState } from 'react';
import { url } from '../../core/http/url';
import type { Id } from '../../core/records/common';
import { getFaqs } from '../../core/requests/home';
import { getFaqTypes } from '../../core/requests/masters';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { SelectDropdown } from '../../ui/kit/fields/SelectDropdown';
import { Fold } from '../../ui/kit/page/Fold';
import { Markup } from '../../ui/kit/page/Markup';
import { Awaited } from '../../ui/screens/Awaited';
import { useReply } from '../../ui/screens/useReply';
import './Faqs.css';

export function Faqs() {
  const t = useT();
  const known = useReply(getFaqTypes, { loader: false, once: true });
  const types = known.reply?.data ?? [];
  const [id, choose] = useState<Id>();
  // Worked out on each render instead of being stored, so the first type is chosen as soon as the
  // types arrive: with no id yet, find gives undefined and types[0] steps in. An empty list leaves
  // nothing chosen.
  const chosen = types.find(type => type.id === id) ?? types[0];
  // Passing false while no type is known keeps the hook call in place without a parameter to ask
  // with.
  const answer = useReply(getFaqs, chosen ? { param: url`?type=${chosen.value}`, loader: false, once: true } : false);
  const list = useRef<HTMLDivElement>(null);

  return (
    <section className="card">
      <h3>{t('FAQs')}</h3>
      <SelectDropdown
        label="Select Type"
        name="faq_type"
        data={types}
        value={chosen?.id}
        onFocus={known.needed}
        setValue={next => {
          choose(next);
          list.current?.scrollIntoView({ behavior: 'smooth', block: 'center' });
        }}
      />
      <div ref={list} className="faqs">
        {chosen && (
          <Awaited answer={answer}>
            {({ faq_list = [] }) =>
              faq_list.map(({ question, answer }, at) => (
                <Fold key={String(at)} group="faq" title={textOf(question)}>
                  <Markup text={answer} />
                </Fold>
              ))
            }
          </Awaited>
        )}
      </div>
    </section>
  );
}
