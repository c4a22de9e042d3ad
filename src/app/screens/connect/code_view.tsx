/*
 * Looks up an establishment from a typed code, shows what was found, and connects to it on a
 * second press. The typed text is cleaned on each render, and the result counts only while it
 * belongs to that cleaned code. One handler, `go`, serves both steps: without a match it searches,
 * with one it hands the address, code and name to `flow`. Errors from the search and from `flow`
 * share one place under the field.
 */
import ApartmentOutlined from '@mui/icons-material/ApartmentOutlined';
import ArrowForward from '@mui/icons-material/ArrowForward';
import CircularProgress from '@mui/material/CircularProgress';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { cleanSchoolCode } from '../../../core/rules/connection';
import { ApiException, errorMessage } from '../../../core/server/api_exception';
import type { DirectoryEntry } from '../../../core/server/directory';
import { MInfo } from '../../kit/notices';
import { useAction } from '../../kit/use_action';
import { useOwnPresses } from '../../navigation/own_presses';
import { welcomeText } from '../../shared/welcome/text_styles';
import { WelcomeButton } from '../../shared/welcome/welcome_button';
import { WelcomeField } from '../../shared/welcome/welcome_field';
import { WelcomePage } from '../../shared/welcome/welcome_page';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';
import { exampleCode } from './connect_texts';
import type { FirstRun } from './first_run';
import { FoundCard } from './found_card';

interface CodeViewProps {
  app: AppState;
  flow: FirstRun;
  academy: boolean;
}

/** Finds the establishment by its code, and connects once the person has recognised it. */
export function CodeView({ app, flow, academy }: CodeViewProps) {
  const [typed, setTyped] = useState('');
  const [found, setFound] = useState<DirectoryEntry | null>(null);
  const search = useAction(() => setFound(null));

  const code = cleanSchoolCode(typed);
  // Derived rather than stored, so a result never stands beside another code. With `flamboyants`
  // found, deleting the last letter drops the match and the button searches again; typing it back
  // restores the match without a search. An answer that arrives after the code has changed is
  // ignored in the same way.
  const match = found?.code === code ? found : null;
  const ready = code !== '' && !search.busy && !flow.busy;
  // An error of the search hides one of `flow`; typing clears both.
  const error = search.error === null ? flow.error : searchMessage(search.error);

  const go = () => {
    // The page's submit calls this too, not just the button, so the check has to be made here as
    // well.
    if (!ready) return;
    if (match) void flow.establish(match.url, match.code, { name: match.name });
    else void search.run(() => app.configuration.findByCode(code), setFound);
  };

  return (
    <WelcomePage title="Code de l’établissement" onBack={() => flow.go('connect')} onSubmit={go}>
      <Lead>
        {academy
          ? 'Saisissez le code communiqué par votre université.'
          : 'Saisissez le code communiqué par l’établissement.'}
      </Lead>
      <WelcomeField
        data-testid="connect-code-field"
        label="Code de l’établissement"
        icon={ApartmentOutlined}
        placeholder={`Par exemple ${exampleCode(academy)}`}
        enterKeyHint="search"
        state={match ? 'confirmed' : error !== null ? 'error' : null}
        value={typed}
        onChange={(text) => {
          // The raw text is kept, so the field shows what was typed and not the cleaned form.
          setTyped(text);
          search.clearError();
          flow.clearError();
        }}
      />
      <Hint>Majuscules et accents ne comptent pas.</Hint>
      {error !== null && (
        <MInfo kind="bad" data-testid="connect-code-error">
          {error}
        </MInfo>
      )}
      <Found role="status">
        {match && (
          <>
            <h2>ÉTABLISSEMENT TROUVÉ</h2>
            <FoundCard entry={match} />
            <MInfo kind="info">
              Vérifiez le nom. Si ce n’est pas le vôtre, corrigez le code ou demandez-le à nouveau.
            </MInfo>
          </>
        )}
      </Found>
      <Foot onClickCapture={useOwnPresses(match !== null)}>
        <WelcomeButton
          data-testid="connect-code-go"
          label={match ? 'C’est mon établissement' : 'Rechercher'}
          trailing={ArrowForward}
          onTap={ready && go}
        />
        {(search.busy || flow.busy) && (
          <CircularProgress size={22} thickness={4.8} aria-label="Veuillez patienter" />
        )}
      </Foot>
    </WelcomePage>
  );
}

function searchMessage(failure: unknown): string {
  // Matches exactly `UNKNOWN_CODE` and `INVALID_CODE`, which get the same advice; any other
  // failure keeps its general message.
  const unknown = failure instanceof ApiException && /^(UNKNOWN|INVALID)_CODE$/.test(failure.code);
  return unknown
    ? 'Aucun établissement ne correspond à ce code. Vérifiez-le ou demandez-le à nouveau.'
    : errorMessage(failure);
}

const Lead = styled('p')({ ...welcomeText, marginBottom: 12 });

const Hint = styled('p')({ margin: '4px 0 12px', color: PK.text3, fontSize: 12 });

/**
 * Stays on the page while empty: screen readers announce a status region reliably only when its
 * content changes, not when it appears already filled.
 */
const Found = styled('div')({
  '& > h2': { margin: '4px 0 8px', color: PK.text3, fontSize: 11.5, fontWeight: 700, letterSpacing: 0.7 },
  '& > :last-child': { marginTop: 12 },
});

/**
 * The automatic top margin takes up the free height of a flex column, which keeps the button at
 * the bottom.
 */
const Foot = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  gap: 12,
  marginTop: 'auto',
  paddingTop: 16,
});
