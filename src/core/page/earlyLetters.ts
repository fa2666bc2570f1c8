let letters = '';

const keep = (event: KeyboardEvent) => {
  const isTyped = event.key.length === 1 && !event.ctrlKey && !event.metaKey;
  if (isTyped && !(event.target as Element).matches(':read-write')) letters += event.key;
};

/** A sheet takes a moment to come up, and whoever opens it to search types on: gives what ends the moment. */
export function catchLetters() {
  letters = '';
  addEventListener('keypress', keep);
  return () => removeEventListener('keypress', keep);
}

/** Types the caught letters into the field that has the focus now. */
export function typeCaught() {
  if (letters) document.execCommand('insertText', false, letters);
  letters = '';
}
