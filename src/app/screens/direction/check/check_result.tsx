/*
 * Lays out the result of an establishment's check: a headline with the number of alerts, a card
 * for each, then what could not be verified and how many checks passed. CheckResult reads the
 * three lists of the answer and spreads each alert into Alert, which reads the rest of its fields
 * itself.
 */
import { styled } from '@mui/material/styles';
import type { CheckAlert, EstablishmentCheck } from '../../../../core/server/endpoints/direction_home';
import { list, numberOrNull, objects, whole } from '../../../../core/server/readers';
import { capFirst, ds, plural } from '../../../format/texts';
import { MInfo } from '../../../kit/notices';
import { DCard, DScroll } from '../../../shared/direction_page';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';

/** The points to correct, what was not verified, and how much is in order. */
export function CheckResult({ check }: { check: EstablishmentCheck }) {
  const alerts = objects<CheckAlert>(check.alerts);
  const unchecked = objects<{ title?: unknown; reason?: unknown }>(check.notChecked);
  // Only the number is shown, so the entries are not read one by one as the other two lists are.
  const passed = list(check.passed).length;
  // Decides the headline as well as the closing notice on where to correct, which would make no
  // sense with no alert.
  const many = alerts.length;
  return (
    <DScroll>
      <Head>
        <h2 data-testid="controle-resume">
          {many > 0 ? `${many} point${plural(many)} à corriger` : 'Rien à corriger pour l’instant'}
        </h2>
        <p>Ce qui va bloquer quelqu’un dans votre équipe.</p>
      </Head>
      {alerts.map((alert) => (
        <Alert key={ds(alert.code)} {...alert} />
      ))}
      {unchecked.length > 0 && (
        <MInfo kind="warn" data-testid="controle-non-verifie">
          {`Non vérifié : ${unchecked.map(({ title, reason }) => `${ds(title)} (${ds(reason)})`).join(' ; ')}`}
        </MInfo>
      )}
      {passed > 0 && <Quiet>{`${passed} contrôle${plural(passed)} sans alerte.`}</Quiet>}
      {many > 0 && (
        <MInfo kind="info">
          La correction se fait sur ordinateur, à la page « Contrôle de l’établissement ».
        </MInfo>
      )}
    </DScroll>
  );
}

/**
 * The code serves as the key in the list and in the test id, so two alerts of one check should not
 * share it.
 */
function Alert({ code, title, why, count: many, flag, samples, more }: CheckAlert) {
  // Entries that are not strings are dropped, as they would otherwise be joined into the text as
  // they are.
  const shown = list(samples).filter((sample) => typeof sample === 'string');
  const others = whole(more);
  // With samples A and B and more at 3, the line reads "A · B · et 3 autres". If no sample can be
  // shown the whole line goes, this ending included.
  const rest = others >= 1 ? ` · et ${others} autre${plural(others)}` : '';
  // A flagged alert has no count worth showing and gets "!", as does one whose count can't be
  // read. A count of 0 does show, since ?? replaces only a missing value.
  return (
    <Card data-testid={`alerte-${ds(code)}`}>
      <Badge>{flag === true ? '!' : (numberOrNull(many) ?? '!')}</Badge>
      <div>
        <b>{capFirst(ds(title))}</b>
        <p>{ds(why)}</p>
        {shown.length > 0 && <small>{shown.join(' · ') + rest}</small>}
      </div>
    </Card>
  );
}

const Head = styled('header')({
  '& > h2': { margin: 0, color: PK.ink, fontSize: 18, fontWeight: 800 },
  '& > p': { margin: '2px 0 0', color: PK.text3 },
});

const Card = styled(DCard)({
  display: 'flex',
  gap: 12,
  '& > div': { minWidth: 0, overflowWrap: 'anywhere' },
  '& b': { color: PK.ink },
  '& p': { margin: '2px 0', color: PK.text2, fontSize: 13 },
  '& small': { color: PK.text3, fontSize: 12.5 },
});

/**
 * The width is a minimum, so a long count widens the badge, while flex none keeps a long text
 * beside it from squeezing it.
 */
const Badge = styled('span')({
  display: 'grid',
  placeItems: 'center',
  flex: 'none',
  minWidth: 42,
  height: 42,
  borderRadius: 12,
  backgroundColor: StatusColors.surveillerBg,
  color: StatusColors.surveillerFg,
  fontSize: 17,
  fontWeight: 800,
});

const Quiet = styled('p')({ margin: 0, color: PK.text3 });
