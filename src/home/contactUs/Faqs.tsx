import { useRef, useState } from 'react';
import { url } from '../../core/http/url';
import { type Faq, getFaqs } from '../../core/requests/home';
import { getFaqTypes, type MasterOption } from '../../core/requests/masters';
import { useAppDispatch } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { SelectDropdown } from '../../ui/kit/fields/SelectDropdown';
import { Markup } from '../../ui/kit/page/Markup';
import { Icon } from '../../ui/kit/pictures/Icon';
import { useLatest } from '../../ui/kit/useLatest';
import { useEnter } from '../../ui/screens/ScreenStack';
import './Faqs.css';

export function Faqs() {
  const t = useT();
  const dispatch = useAppDispatch();
  const [types, setTypes] = useState<MasterOption[]>([]);
  const [chosen, setChosen] = useState<MasterOption>();
  const [faqs, setFaqs] = useState<Faq[]>([]);
  const latest = useLatest();
  const list = useRef<HTMLDivElement>(null);

  const choose = (type: MasterOption, loader?: false) => {
    setChosen(type);
    const asked = dispatch(getFaqs({ param: url`?type=${type.value}`, loader })).unwrap();
    latest(asked, reply => reply?.status && setFaqs(reply.faq_list ?? []));
  };

  useEnter(async () => {
    if (faqs.length) return;
    const reply = await dispatch(getFaqTypes({ loader: false })).unwrap();
    if (!reply?.status || !reply.data) return;
    setTypes(reply.data);
    const type = chosen ?? reply.data[0];
    if (type) choose(type, false);
  });

  return (
    <section className="card">
      <h3>{t('FAQs')}</h3>
      <SelectDropdown
        label="Select Type"
        name="faq_type"
        data={types}
        value={chosen?.id}
        setValue={id => {
          const type = types.find(one => one.id === id);
          if (type) choose(type);
          list.current?.scrollIntoView({ behavior: 'smooth', block: 'center' });
        }}
      />
      <div ref={list} className="faqs">
        {faqs.map(({ question, answer }) => (
          <details key={question} name="faq">
            <summary>
              {question}
              <Icon name="down" size={20} />
            </summary>
            <Markup text={answer} />
          </details>
        ))}
      </div>
    </section>
  );
}
