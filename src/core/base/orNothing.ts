/** What can't be read of a server's reply counts as a reply that failed: nobody waits for it for ever. Reports hear of it. */
export const orNothing = <Found>(asked: Promise<Found>): Promise<Found | undefined> =>
  asked.catch(failure => void reportError(failure));
