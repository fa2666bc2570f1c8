/*
 * Shows CooldownButton in its fills and states, with a tap count that tells which presses get
 * through. The checkbox locks Save alone.
 */
import { useState } from 'react';
import { CooldownButton } from '../../../ui/kit/buttons/CooldownButton';

export default function Buttons() {
  const [taps, setTaps] = useState(0);
  const [locked, setLocked] = useState(false);
  // Counts from the latest value, so taps before the next render all add up.
  const tap = () => setTaps(count => count + 1);
  return (
    <>
      <p>Taps: {taps}</p>
      <div className="row">
        <CooldownButton title="Save" onClick={tap} disabled={locked} />
        <CooldownButton title="Cancel" fill="outline" onClick={tap} />
        <CooldownButton title="More" fill="clear" noTimer onClick={tap} />
      </div>
      <div className="row">
        <CooldownButton title="Disabled" disabled />
      </div>
      <label>
        <input type="checkbox" checked={locked} onChange={event => setLocked(event.target.checked)} /> Lock Save
      </label>
      <form
        onSubmit={event => {
          // Keeps the submit from reloading the page and losing the count.
          event.preventDefault();
          tap();
        }}
      >
        <CooldownButton title="Submit" type="submit" expand="block" />
      </form>
    </>
  );
}
