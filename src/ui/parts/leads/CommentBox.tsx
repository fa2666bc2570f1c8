import { useSignal } from '../../../core/base/signal';
import type { Field } from '../../../core/form/field';
import type { CommentEntry } from '../../../core/records/history';
import { type FormName, ofLead } from '../../../core/store/typedText';
import { useT } from '../../../core/text/text';
import { textOf } from '../../../core/text/words';
import { useKeptForm } from '../../form/useFieldForm';
import { CooldownButton } from '../../kit/buttons/CooldownButton';
import { TextArea } from '../../kit/fields/TextArea';
import { NoDataFound } from '../../kit/page/NoDataFound';
import { Comment } from './HistoryEntry';
import './CommentBox.css';

interface CommentBoxProps {
  /** The comments, the latest first. Without a list they are still on their way. */
  comments?: readonly CommentEntry[];
  /** Gives true when it has stored the text: a refused one stays to be sent again. */
  add: (text: string) => Promise<boolean>;
  seeAll: () => void;
  /** The form's name, where the lead is a module's. */
  name?: FormName;
}

const fields: Field[] = [{ name: 'comment', kind: 'textarea', label: 'Add Comment', maxLength: 300 }];

/** The latest comment about a lead, and room for another one. A box for another lead needs another `key`. */
export function CommentBox({ comments, add, seeAll, name = ofLead('comment') }: CommentBoxProps) {
  const t = useT();
  const form = useKeptForm(name, fields);
  const text = textOf(useSignal(form.values).comment);
  const [latest] = comments ?? [];

  const submit = () =>
    form.save(async () => {
      const added = await add(text);
      // What was typed meanwhile is the next one.
      if (added && form.values.get().comment === text) form.put({ comment: undefined });
      return added && [];
    });

  return (
    <section className="comment-box">
      <h3>{t('Comments')}</h3>
      <div className="comment-box-text">
        <TextArea
          label="Add Comment"
          rows={1}
          value={text}
          onChange={event => form.put({ comment: event.target.value })}
        />
        {text.trim() && <CooldownButton fill="clear" title="Submit" onClick={submit} />}
      </div>
      {latest && (
        <>
          <Comment entry={latest} />
          <button type="button" className="plain link" onClick={seeAll}>
            {t('See All Comments')}
          </button>
        </>
      )}
      {comments && !latest && <NoDataFound message="No comments added yet" />}
    </section>
  );
}
