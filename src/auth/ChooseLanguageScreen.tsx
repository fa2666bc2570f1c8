/*
 * Lets the user pick the app's language, both before signing in and later from the settings. The
 * list comes from the server, and a tap on a tile only changes local state. Proceed saves the
 * choice, on the server too for a signed-in user, and then goes to the next page. Whether there is
 * an access token also decides between a header with a way back and the logo.
 */
import { useState } from 'react';
import { go, thenHere } from '../core/address';
import { inShell } from '../core/device/shell';
import { ask } from '../core/http/ask';
import { rowsIn } from '../core/http/rowsIn';
import { paths } from '../core/paths';
import { chooseLanguage, getLanguages } from '../core/requests/session';
import { type Language, setLanguage } from '../core/store/oneTimeScreen';
import { useAppDispatch, useAppSelector } from '../core/store/store';
import { changeLanguage, useT } from '../core/text/text';
import { textOf } from '../core/text/words';
import { CooldownButton } from '../ui/kit/buttons/CooldownButton';
import { Page } from '../ui/kit/page/Page';
import { PageHeader } from '../ui/kit/page/PageHeader';
import { Logo } from '../ui/kit/pictures/Logo';
import { useGiven } from '../ui/screens/ScreenStack';
import { TryAgain } from '../ui/screens/TryAgain';
import { useReply } from '../ui/screens/useReply';
import { useExitGesture } from './useExitGesture';
import './ChooseLanguageScreen.css';

/**
 * Chosen at the start when no language is saved, so there is something to save even before the
 * list has arrived.
 */
const english: Language = { id: 1, code: 'en', name: 'English' };

interface TilesProps {
  languages: readonly Language[];
  chosen: Language;
  choose: (language: Language) => void;
  large?: boolean;
}

/**
 * The chosen tile is found by code and not by object, so a language restored from the store
 * matches its row in the server's list. Large tiles also carry a sample letter, Latin for English
 * and Devanagari for all others, which screen readers skip.
 */
const LanguageTiles = ({ languages, chosen, choose, large = false }: TilesProps) => (
  <div className={large ? 'language-tiles large' : 'language-tiles'}>
    {languages.map(item => (
      <button
        key={item.id}
        type="button"
        className="language-tile"
        lang={item.code}
        aria-pressed={item.code === chosen.code}
        onClick={() => choose(item)}
      >
        {large && <b aria-hidden="true">{item.code === 'en' ? 'A' : 'अ'}</b>}
        {textOf(item.name)}
      </button>
    ))}
  </div>
);

export default function ChooseLanguageScreen() {
  const t = useT();
  const dispatch = useAppDispatch();
  const { nextPage } = useGiven<{ nextPage?: string }>();
  const saved = useAppSelector(state => state.oneTimeScreen.language);
  const user = useAppSelector(state => state.users.user_details);
  const { reply, failed, load } = useReply(getLanguages);
  const languages = rowsIn(reply?.Language);
  // A saved language without a code counts as none. This is read on the first render only;
  // afterwards the taps decide.
  const [chosen, setChosen] = useState(saved?.code ? saved : english);

  useExitGesture(part => part > 0.5);

  // The order matters for a signed-in user: if the server doesn't take the choice, false is
  // returned before the app's texts or the store change. Without a token the request is skipped.
  const save = async () => {
    if (user?.access_token) {
      const data = { lang_id: chosen.id, user_id: user.id };
      if (!(await ask(chooseLanguage, { data }))) return false;
    }
    // Awaited before the dispatch, so a language whose change throws is not stored as the chosen
    // one.
    await changeLanguage(chosen.code);
    dispatch(setLanguage(chosen));
    return true;
  };

  // A page given by the caller goes first. Otherwise the app shell leads to the introduction and a
  // browser straight to the login, in place of this screen.
  const proceed = () =>
    thenHere(save(), () => {
      if (nextPage) go(nextPage);
      else go(inShell() ? paths.gettingStarted : paths.login, { replace: true });
    });

  return (
    <Page
      header={user?.access_token && <PageHeader back={() => go(paths.settings)} />}
      footer={<CooldownButton expand="block" title="Proceed" onClick={proceed} />}
    >
      <div className="stack">
        {!user?.access_token && <Logo width={180} />}
        <div>
          <h2>{t('Choose App Language')}</h2>
          <p className="muted">{t('Use Vantisel App in your preferred language.')}</p>
        </div>
        <h3>{t('Commonly used languages')}</h3>
        {failed ? (
          <TryAgain load={load} />
        ) : (
          <LanguageTiles languages={languages.slice(0, 2)} chosen={chosen} choose={setChosen} large />
        )}
        <h3>{t('Other regional languages')}</h3>
        <LanguageTiles languages={languages.slice(2)} chosen={chosen} choose={setChosen} />
      </div>
    </Page>
  );
}
