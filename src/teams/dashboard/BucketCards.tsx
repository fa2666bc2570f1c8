/*
 * Draws a group of cards with counts and lets each card open its list. Replies from one or more
 * requests are merged into one table of numbers, cardsFor picks the cards for the user's role and
 * grade, and a click hands the card to openBucket.
 */
import type { Values } from '../../core/base/values';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { CountCard } from '../../ui/kit/page/Counts';
import { Divider } from '../../ui/kit/page/Divider';
import { TryAgain } from '../../ui/screens/TryAgain';
import type { Answer } from '../../ui/screens/useReply';
import { type BucketCard, cardsFor, labelOf, openBucket } from '../buckets';

interface Counted {
  dma?: readonly (Values | undefined)[];
}

interface BucketCardsProps {
  cards: readonly BucketCard[];
  /** The replies with the counts; a card takes its number from the first that has it. */
  answers: readonly Pick<Answer<Counted>, 'reply' | 'waiting' | 'failed' | 'load'>[];
}

/** How many partners wait for what, and the way to them. */
export function BucketCards({ cards, answers }: BucketCardsProps) {
  const dispatch = useAppDispatch();
  const roles = useAppSelector(state => state.users.user_details?.roleType);
  // Only the first row of a reply's dma holds counts. Object.assign skips undefined, so a reply
  // that is still on its way adds nothing and breaks nothing.
  const counts: Values = Object.assign({}, ...answers.map(({ reply }) => reply?.dma?.[0]));
  const waiting = answers.some(answer => answer.waiting);
  const failed = answers.filter(answer => answer.failed);

  const draw = (card: BucketCard) => {
    const count = counts[card.count];
    // The test is for undefined and not for zero: a count of 0 still shows the card, while a
    // missing count hides it, also during loading.
    if (card.onlyCounted && count === undefined) return null;
    return (
      <CountCard
        key={card.bucket}
        label={labelOf(card)}
        count={count}
        waiting={waiting && count === undefined}
        failed={count === undefined}
        onClick={() => dispatch(openBucket(card))}
      />
    );
  };

  // The first role is matched against a card's roles and the second entry against its grade.
  // Before the user's details are there, cards bound to either drop out.
  const shown = cardsFor(cards, roles);
  const aside = shown.filter(card => card.aside);
  return (
    <>
      {failed.length > 0 && <TryAgain load={() => failed.map(answer => answer.load())} />}
      <div className="count-cards">
        {shown.filter(card => !card.aside).map(draw)}
        {aside.length > 0 && <Divider />}
        {aside.map(draw)}
      </div>
    </>
  );
}
