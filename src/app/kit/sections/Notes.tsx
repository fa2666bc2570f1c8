/*
 * Shows notes, avatars, progress rings, animations and the messages for an empty or finished page,
 * with fixed samples. The only state is `more`, which the link button flips and `ConsentText`
 * reads to show its longer or shorter form.
 */
import { useState } from 'react';
import { CenteredMessage } from '../../../ui/kit/page/CenteredMessage';
import { NoDataFound } from '../../../ui/kit/page/NoDataFound';
import { NoteCard } from '../../../ui/kit/page/NoteCard';
import { Animation } from '../../../ui/kit/pictures/Animation';
import { InitialAvatar } from '../../../ui/kit/pictures/InitialAvatar';
import { drawnHead, Photo } from '../../../ui/kit/pictures/Photo';
import { ProgressRing } from '../../../ui/kit/pictures/ProgressRing';
import { ConsentText } from '../../../ui/parts/ConsentText';

/**
 * These serve as React keys too, so they must differ from one another. The last one starts with a
 * digit, for an avatar whose first character is no letter.
 */
const names = ['Meenakshi', 'Bharat', 'Chitra', 'Deepak', 'Esha', 'Farhan', '7 Hills'];

/**
 * `as const` keeps each name as a literal type; a plain array would widen them to `string`.
 */
const pictures = ['bell', 'support', 'tick', 'confetti', 'sent', 'coin'] as const;

/**
 * A string of markup, not JSX, given to a `NoteCard` in the place where the first card gets plain
 * text.
 */
const steps = `Please note that <b>upon successful OTP verification</b>:
  <ul><li>Your consent is withdrawn.</li><li>A report is no longer fetched.</li></ul>`;

export default function Notes() {
  const [more, setMore] = useState(false);
  // A ring takes its share and its text separately, so the two must be kept in step by hand: 66.66
  // goes with "2/3".
  return (
    <>
      <NoteCard header="Note" content="With this OTP Verification Equifax Bureau Report will be fetched." />
      <NoteCard icon="alert" content={steps} />
      <ConsentText isMoreContent={more} />
      <button type="button" className="plain link" onClick={() => setMore(!more)}>
        {more ? '- Less' : '+ More'}
      </button>
      <div className="row">
        {names.map(name => (
          <InitialAvatar key={name} value={name} />
        ))}
      </div>
      <div className="row">
        <InitialAvatar value="Lakshmi" width={72} height={72} fontSize={40} />
        <Photo src={drawnHead} size={72} />
        <ProgressRing percentage={66.66} value="2/3" />
        <ProgressRing percentage={35} value="35%" sqSize={72} strokeWidth={8} />
      </div>
      <div className="row" style={{ flexWrap: 'wrap' }}>
        {pictures.map(name => (
          <Animation key={name} name={name} size={72} loop />
        ))}
      </div>
      <NoDataFound />
      <CenteredMessage message="Your request was sent" />
    </>
  );
}
