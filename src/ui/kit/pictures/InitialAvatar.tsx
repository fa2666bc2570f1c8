/*
 * Draws the first character of a value as a capital, in a colour chosen by that letter alone.
 */
import { statusColour } from '../../../core/tables/colours';
import { textOf } from '../../../core/text/words';
import './InitialAvatar.css';

interface InitialAvatarProps {
  value?: string;
  width?: number;
  height?: number;
  fontSize?: number;
}

const alphabet = 'abcdefghijklmnopqrstuvwxyz';

/** Stands beside the name, so screen readers pass it over. */
export function InitialAvatar({ value, width = 34, height = 34, fontSize = 22 }: InitialAvatarProps) {
  const [letter = ' '] = textOf(value);
  const place = alphabet.indexOf(letter.toLowerCase());
  // Letters take the numbers 1 to 6 in turn: a gives 1, f gives 6, g gives 1 again. Anything else
  // gives 0.
  const color = statusColour(place < 0 ? 0 : (place % 6) + 1);
  return (
    <span className="initial-avatar" style={{ width, height, fontSize, color }} aria-hidden="true">
      {letter.toUpperCase()}
    </span>
  );
}
