/*
 * Loads the family's access settings and lets a guardian open or close each section for each
 * attached person. The page shows one of three states: waiting, failed or shown; data in doubt
 * stays usable under a banner that offers a retry. Below it, the list turns the nested answer into
 * cards of switches. A flipped switch and a dismissed notice both go through one shared change
 * helper, which gets the request, the answer expected afterwards and a test of whether an answer
 * already shows the result.
 */
import Button from '@mui/material/Button';
import Card from '@mui/material/Card';
import { styled } from '@mui/material/styles';
import { ApiException } from '../../../core/server/api_exception';
import {
  type ChildAccess,
  changeFamilyAccess,
  dismissFamilyAccessNotice,
  type FamilyAccess,
  familyAccess,
  type PersonAccess,
  type SectionAccess,
} from '../../../core/server/endpoints/family_access';
import { objects, text } from '../../../core/server/readers';
import { PullToRefresh } from '../../exchange/pull_to_refresh';
import { useChange } from '../../exchange/use_change';
import { type Reload, usePageLoad } from '../../exchange/use_page_load';
import { ds } from '../../format/texts';
import { PageIntro } from '../../kit/headings';
import { CenteredList } from '../../kit/layout';
import { StaleBanner, Waiting } from '../../kit/notices';
import { PageFrame } from '../../kit/page_frame';
import { useSnack } from '../../navigation/messenger_host';
import type { AppState } from '../../state/app_state';
import { fillc, PK } from '../../theme/palette';
import { AccessSwitch } from './family_access/access_switch';
import { isOpen, withAccess } from './family_access/with_access';

const TITLE = 'Accès de la famille';

/** Where a legal guardian decides what the other persons attached to a child see of it. */
export function FamilyAccessPage({ app }: { app: AppState }) {
  // `reload` serves three callers: the banner's retry, the pull gesture and the changes made in
  // the list.
  const { loading, reload } = usePageLoad(app, familyAccess);
  return (
    <PageFrame title={TITLE}>
      {loading.state === 'waiting' && <Waiting />}
      {loading.state === 'failed' && <Unread failure={loading.failure} />}
      {loading.state === 'shown' && (
        <>
          {loading.doubt !== null && (
            <StaleBanner savedAt={loading.savedAt} doubt={loading.doubt} onRetry={() => void reload()} />
          )}
          <PullToRefresh onRefresh={reload}>
            <Access app={app} access={loading.data} reload={reload} />
          </PullToRefresh>
        </>
      )}
    </PageFrame>
  );
}

function Unread({ failure }: { failure: unknown }) {
  // Only an `ApiException` carries a message meant for the reader; anything else, such as a thrown
  // `TypeError`, gets the general sentence about the network.
  const known = failure instanceof ApiException;
  return (
    <Failure role="alert">
      {known ? failure.message : 'Connexion impossible : réessayez avec le réseau.'}
    </Failure>
  );
}

interface AccessProps {
  app: AppState;
  access: FamilyAccess;
  /**
   * Goes to `useChange`, so that a change can bring the page's data up to date.
   */
  reload: Reload<FamilyAccess>;
}

function Access({ app, access, reload }: AccessProps) {
  const snack = useSnack();
  // One `busy` for the whole page: while a change runs, the notice's button and every switch are
  // disabled, whichever child or person they belong to.
  const { busy, make } = useChange(access, reload, snack.error);
  const children = objects<ChildAccess>(access.children);
  const dismiss = () =>
    make({
      content: { notice: access.notice },
      // The `!` relies on a signed-in session: `app.api` must be set by the time a button can be
      // pressed.
      send: () => dismissFamilyAccessNotice(app.api!),
      // Emptying the notice is enough to take its card away, since the card is drawn only when the
      // notice has text.
      done: (now) => ({ ...now, notice: null }),
      isDone: ({ notice }) => !text(notice),
    });
  // Describes one flip of a switch. Opening `notes` for a link sends `grant` with that link and
  // section; closing it sends `revoke`. `open` is the wished state, not the present one.
  const change = (linkId: string, section: string, open: boolean) =>
    make({
      content: { linkId, section, open },
      send: () => changeFamilyAccess(app.api!, linkId, open ? 'grant' : 'revoke', section),
      // Works on the `now` it is given rather than on `access`, so other differences in that
      // answer are kept.
      done: (now) => withAccess(now, linkId, section, open),
      // Compares with the wish, so it serves both directions: after a closing, `isOpen` gives
      // false, and `false === false` means done.
      isDone: (now) => isOpen(now, linkId, section) === open,
    });
  return (
    <CenteredList maxWidth={1000}>
      <PageIntro
        title={TITLE}
        text="Ce que voient les autres personnes rattachées à votre enfant qui ne sont pas ses responsables légaux. Par défaut, elles ne voient rien."
      />
      {text(access.notice) && (
        <Notice data-testid="avis-acces-famille">
          {text(access.notice)}
          <Button disabled={busy} onClick={() => void dismiss()}>
            J’ai compris
          </Button>
        </Notice>
      )}
      {children.length === 0 && (
        <Alone>Seul un responsable légal décide de l’accès des autres personnes.</Alone>
      )}
      {children.map((child, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two children may bear the same name
        <section key={place}>
          <Name>{text(child.student)}</Name>
          {objects<PersonAccess>(child.others).length === 0 &&
            'Aucune autre personne n’est rattachée à cet enfant.'}
          {objects<PersonAccess>(child.others).map((person) => {
            // Made a string with `ds`, just as `withAccess` and `isOpen` do before they compare;
            // another conversion here could make them miss the person.
            const linkId = ds(person.linkId);
            return (
              <Person key={linkId}>
                <h4>{text(person.name)}</h4>
                {objects<SectionAccess>(person.sections).map((section) => {
                  // The section's own name, not its label: it is sent to the server and is part of
                  // the test id, as in `acces-<link>-notes`.
                  const name = ds(section.section);
                  return (
                    <AccessSwitch
                      key={name}
                      data-testid={`acces-${linkId}-${name}`}
                      section={section}
                      disabled={busy}
                      onChange={(open) => void change(linkId, name, open)}
                    />
                  );
                })}
              </Person>
            );
          })}
        </section>
      ))}
      <Foot>
        Vos décisions sont enregistrées et se changent à tout moment. Vous ne pouvez ouvrir que ce que vous
        voyez vous-même.
      </Foot>
    </CenteredList>
  );
}

const Failure = styled('p')({ margin: 'auto', padding: 24, color: PK.body, textAlign: 'center' });

const Notice = styled(Card)({
  display: 'flex',
  flexDirection: 'column',
  padding: 12,
  backgroundColor: fillc('#EFF6FF'),
  color: PK.ink,
  '& > button': { alignSelf: 'flex-end' },
});

const Alone = styled('p')({ margin: 0, padding: 16, color: PK.body });

const Name = styled('h3')({ margin: '12px 0 4px', color: PK.ink, fontSize: 18, fontWeight: 700 });

/**
 * The switch rows lose their side padding, so that they line up with the person's name inside the
 * card's own 12 pixels.
 */
const Person = styled(Card)({
  marginBottom: 8,
  padding: 12,
  backgroundColor: PK.surface,
  '& > label': { paddingInline: 0 },
  '& > h4': { margin: 0, color: PK.ink, fontSize: 15, fontWeight: 700 },
});

const Foot = styled('p')({ margin: '12px 0 0', color: PK.muted, fontSize: 13 });
