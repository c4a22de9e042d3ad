/*
 * Builds the small website from which somebody drives a practice school: a page of accounts and
 * switches, an action that presses a switch, and a page of QR codes. Pages are made from `school`
 * at each request, so they follow its present state. Forms and scripts share the one action and
 * differ only in the answer they get. The helpers turn establishments and badges into pairs of
 * title and text, which the codes page draws.
 */
import { Hono } from 'hono';
import { html, raw } from 'hono/html';
import { renderSVG } from 'uqr';
import { badgesOf, strayBadge } from './badges';
import { isUniversity } from './establishments';
import { EXPIRED_INVITATION, validInvitations } from './gate';
import { PASSWORD, SECOND_FACTOR } from './people';
import { profileOf } from './profiles';
import { fingerprint } from './proofs';
import { fullName } from './pupils';
import type { PracticeSchool } from './school';
import { SWITCHES } from './switches';

/** What people read beside the fields of the switches. */
const FIELD_LABELS: Record<string, string> = {
  place: 'adresse',
  status: 'statut',
  code: 'code',
  message: 'message',
  once: 'une seule fois (oui, non)',
  seconds: 'secondes',
  minutes: 'minutes',
  username: 'identifiant',
  outcome: 'décision',
  conflictRef: 'référence du conflit',
  title: 'titre',
  changeNote: 'ce qui change',
  body: 'texte',
};

/**
 * What stands beside the school's own paths, for whoever practises with it: its accounts and switches at
 * `/practice`, and at `/practice/codes` the QR codes to show to a camera.
 */
export function panelOf(school: PracticeSchool): Hono {
  // The paths below are relative, but the links, the form actions and the redirect are written
  // with `/practice`: the panel has to be mounted there.
  const panel = new Hono();

  panel.get('/', async (c) => {
    // The schools of one server have the same accounts.
    const people = new Map(school.state.people.map((person) => [person.username, person]));
    // When several people share a user name, the map keeps the last of them, at the place of the
    // first.
    const accounts = [...people.values()].map((person) => {
      const { username, name, shows, establishment } = person;
      // Each person's `establishment` must be the code of one in the state; the `!` only quiets
      // the compiler.
      const place = school.state.establishments.find(({ code }) => code === establishment)!;
      const profile = profileOf(person, isUniversity(place));
      return html`<tr><td><b>${username}</b></td><td>${profile}</td><td>${name}</td><td>${shows}</td></tr>`;
    });
    // One form for each switch, filled with its default values. A new field also needs an entry in
    // `FIELD_LABELS`, or its input stands without a name.
    const switches = Object.entries(SWITCHES).map(([name, { label, fields }]) => {
      const inputs = Object.entries(fields).map(
        ([field, value]) =>
          html`<label>${FIELD_LABELS[field]} <input name="${field}" value="${value}"></label>`,
      );
      return html`<form method="post" action="/practice/${name}"><button>${label}</button>${inputs}</form>`;
    });
    // Without a certificate, the line with its fingerprint is left out of the page.
    const { authority } = school;
    return c.html(
      page(
        titleOf(school),
        html`<p><a href="/practice/codes">QR codes à scanner</a></p>
          ${authority && html`<p>Empreinte du certificat : <b>${await fingerprint(authority)}</b></p>`}
          <h2>Comptes</h2>
          <p>Mot de passe de tous : <b>${PASSWORD}</b>. Code de vérification : <b>${SECOND_FACTOR}</b>.</p>
          <table><tr><th>Identifiant</th><th>Profil</th><th>Nom</th><th>À voir</th></tr>${accounts}</table>
          <h2>Interrupteurs</h2>
          ${switches}`,
      ),
    );
  });

  panel.post('/:name', async (c) => {
    const wanted = SWITCHES[c.req.param('name')];
    if (!wanted) return c.json({ code: 'NOT_FOUND', message: 'Cet interrupteur n’existe pas.' }, 404);
    // Only the beginning is compared, since the header may go on with a character set.
    const script = c.req.header('content-type')?.startsWith('application/json');
    const given = script ? await c.req.json() : await c.req.parseBody();
    // What was given goes over the defaults, so a request may name only the fields it changes.
    // Values become text, so that 30 from JSON and "30" from a form reach `press` alike.
    const fields = Object.entries({ ...wanted.fields, ...given }).map(([name, value]) => [
      name,
      String(value),
    ]);
    wanted.press(school, Object.fromEntries(fields));
    // After a 303 the browser fetches the panel with GET, so reloading the page does not press the
    // switch again.
    return script ? c.json({ done: wanted.label }) : c.redirect('/practice', 303);
  });

  panel.get('/codes', async (c) => {
    // The codes repeat the host and port under which this page was opened. Opened as `localhost`,
    // it gives codes that another device cannot follow.
    const { protocol, host } = new URL(c.req.url);
    // Typed as people do it, so that a school that moved to https offers its certificate.
    const server = school.authority ? `http://${host}` : `${protocol}//${host}`;
    // `raw` lets the SVG through as markup, while title and text are still escaped.
    const codes = [...connectionCodes(school, server), ...(await badgeCodes(school))].map(
      ([title, text]) =>
        html`<figure>${raw(renderSVG(text, { border: 2 }))}<figcaption><b>${title}</b><br>${text}</figcaption></figure>`,
    );
    const invitations = validInvitations(school.state).join(', ') || 'aucun';
    return c.html(
      page(
        titleOf(school),
        html`<p>Codes d’enregistrement d’un appareil de pointage : <b>${invitations}</b> (expiré : ${EXPIRED_INVITATION}).</p>
          <main>${codes}</main>`,
      ),
    );
  });

  return panel;
}

/**
 * The text is what the QR code holds, and is also printed under it.
 */
type Code = [title: string, text: string];

function connectionCodes(school: PracticeSchool, server: string): Code[] {
  const codes = school.state.establishments.flatMap(({ code, name, schools }): Code[] => {
    const link = `brindelo://configurer?${new URLSearchParams({ serveur: server, etablissement: code })}`;
    const pages = schools.map((one): Code => {
      // The school's id is added only where there is a choice: code `x` with schools `a` and `b`
      // gives `x/a` and `x/b`, with one school just `x`.
      const path = schools.length > 1 ? `${code}/${one.id}` : code;
      return [`Administration : ${one.name}`, `${server}/administration/${path}`];
    });
    return [
      [`${name} : connexion`, link],
      [`${name} : parent`, `${link}&mode=parent`],
      [`${name} : portail`, `${link}&mode=portail`],
      ...pages,
    ];
  });
  return [...codes, ['Un QR code d’autre chose', 'https://exemple.test/menu-de-la-cantine']];
}

/** A few known badges, a lost one and one that nobody holds. */
async function badgeCodes(school: PracticeSchool): Promise<Code[]> {
  const badges = await badgesOf(school.state);
  // With fewer than six badges the first part is shorter, and with no lost badge the second is
  // empty.
  const shown = [...badges.slice(0, 6), ...badges.filter(({ lost }) => lost).slice(0, 1)];
  const codes = shown.map(({ pupil, number, token, lost }): Code => {
    return [`${lost ? 'Badge perdu' : 'Badge'} ${number} : ${fullName(pupil)}`, token];
  });
  const stray = await strayBadge();
  return [...codes, [`Badge inconnu ${stray.number}`, stray.token]];
}

function titleOf(school: PracticeSchool): string {
  return school.state.establishments.map(({ name }) => name).join(', ');
}

const STYLE = `body { font: 16px/1.5 system-ui, sans-serif; margin: 24px auto; max-width: 960px; padding: 0 16px }
th { text-align: left }
th, td { padding: 2px 12px 2px 0; vertical-align: top }
form { display: flex; flex-wrap: wrap; gap: 8px 16px; align-items: center; margin: 12px 0 }
button { font: inherit; padding: 8px 12px }
main { display: grid; grid-template-columns: repeat(auto-fill, minmax(260px, 1fr)); gap: 32px }
figure { margin: 0; break-inside: avoid; overflow-wrap: anywhere }
figure svg { width: 100%; max-width: 260px }`;

/**
 * `content` should come from `html`: a plain string would have its markup escaped.
 */
function page(title: string, content: unknown) {
  return html`<!doctype html>
    <html lang="fr">
      <meta charset="utf-8">
      <meta name="viewport" content="width=device-width">
      <title>${title}</title>
      <style>${raw(STYLE)}</style>
      <h1>${title}</h1>
      ${content}
    </html>`;
}
