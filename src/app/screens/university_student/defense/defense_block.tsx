/*
 * Lays out everything about one defence: banner, subject, jury, grade, requested corrections and
 * latest changes. DefenseBlock first builds the parts from the view, then places the same parts in
 * two columns on a wide screen or in a single list on a narrow one. A part with nothing to tell
 * becomes false and leaves no trace. The history lines are worded by changeLine.
 */
import EditNote from '@mui/icons-material/EditNote';
import Gavel from '@mui/icons-material/Gavel';
import Grade from '@mui/icons-material/GradeOutlined';
import History from '@mui/icons-material/History';
import People from '@mui/icons-material/PeopleOutlined';
import Person from '@mui/icons-material/PersonOutlineOutlined';
import { styled } from '@mui/material/styles';
import { text } from '../../../../core/server/readers';
import { Unavailable } from '../../../exchange/unavailable';
import { dateFr } from '../../../format/dates';
import { ds } from '../../../format/texts';
import { Card2 } from '../../../kit/cards';
import { TwoCols } from '../../../kit/layout';
import { Nothing } from '../../../kit/notices';
import { PK, tonec } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { useIsWide } from '../../../use_is_wide';
import { DefenseBanner } from './defense_banner';
import type { MyDefenseView } from './defense_views';
import { GradeOfDefense } from './grade_of_defense';
import { Jury } from './jury';

/** One defence, whole. */
export function DefenseBlock({ view }: { view: MyDefenseView }) {
  const tablet = useIsWide(600);
  const { id, title, pairRef, supervisor, partners, jury, history, corrections, problem } = view;
  // The parts are placed in arrays below, so each carries a key of its own; React uses it to tell
  // them apart.
  const banner = <DefenseBanner key="banner" view={view} />;
  // A pair reference changes the icon and the title, and adds the partners and the note on
  // separate grades. With a reference but no partner names, a dash stands in their place. The
  // supervisor is left out when empty, as it is for who defends alone.
  const subject = (
    <Card2
      key="subject"
      icon={pairRef ? People : Person}
      color={tonec('#7C3AED')}
      title={pairRef ? 'Mon binôme' : 'Mon mémoire'}
      data-testid={`defense-pair-${id}`}
    >
      <Facts>
        {pairRef && (
          <>
            <dt>Avec</dt>
            <dd data-testid={`defense-partner-${id}`}>{partners.join(' et ') || '-'}</dd>
          </>
        )}
        <dt>Sujet</dt>
        <dd>{title}</dd>
        {supervisor && (
          <>
            <dt>Encadrant</dt>
            <dd>{supervisor}</dd>
          </>
        )}
      </Facts>
      {pairRef && <Nothing>Chaque étudiant du binôme reçoit sa propre note, arrêtée par le jury.</Nothing>}
    </Card2>
  );
  const members = (
    <Card2 key="jury" icon={Gavel} color={tonec('#2563EB')} title="Jury" data-testid={`defense-jury-${id}`}>
      <Jury jury={jury} />
    </Card2>
  );
  const grade = (
    <Card2
      key="grade"
      icon={Grade}
      color={StatusColors.confirmeFg}
      title="Ma note"
      data-testid={`defense-grade-${id}`}
    >
      <GradeOfDefense view={view} />
    </Card2>
  );
  // Once the minutes are signed corrections may be due, and nobody knows of them.
  const unknown = problem !== null && problem !== 'waiting' && view.planned.status === 'PV_SIGNE';
  // Known corrections win over a problem, and the due date shows only beside them. Without
  // corrections, a problem such as 'failed' on a defence with status PV_SIGNE shows the notice;
  // 'waiting', or another status, gives false and no card.
  const wanted = (corrections || unknown) && (
    <Card2 key="corrections" icon={EditNote} color={tonec('#E07B0A')} title="Corrections demandées">
      {corrections ? <Text>{corrections}</Text> : problem && <Unavailable problem={problem} />}
      {corrections && view.correctionsDueOn && (
        <b>{`À remettre avant le ${dateFr(view.correctionsDueOn)}`}</b>
      )}
    </Card2>
  );
  // Takes the first four changes in the order of the answer, without sorting them. Publications
  // were already removed when the view was built, so a defence that was merely published has no
  // such card.
  const changes = history.length > 0 && (
    <Card2 key="changes" icon={History} color={tonec('#64748B')} title="Dernières modifications">
      {history.slice(0, 4).map((change, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a change has nothing that names it.
        <Text key={place}>{changeLine(change)}</Text>
      ))}
      <Nothing>Chaque changement vous est aussi notifié.</Nothing>
    </Card2>
  );
  // The order differs on purpose of reading: in one column the grade and the corrections come
  // after the jury and before the changes, while in two columns the grade heads the side and the
  // changes close the main column.
  return (
    <Block>
      {tablet ? (
        <TwoCols sideWidth={380} main={[banner, subject, changes]} side={[grade, members, wanted]} />
      ) : (
        [banner, subject, members, grade, wanted, changes]
      )}
    </Block>
  );
}

/**
 * The wording of the known events. PUBLICATION does not reach this table through myDefenseViews,
 * which filters it out.
 */
const events: Record<string, string> = {
  PUBLICATION: 'Publication',
  DEPLACEMENT: 'Date, heure ou lieu modifiés',
  COMPOSITION: 'Composition du binôme modifiée',
  MODIFICATION: 'Sujet ou encadrant modifié',
  PLANIFICATION: 'Date, heure et lieu fixés',
};

/**
 * For DEPLACEMENT at '2026-01-15T10:00:00' with the reason 'Salle occupée', the line is 'Date,
 * heure ou lieu modifiés le', the date 2026-01-15 as dateFr writes it, then ' - Salle occupée'.
 */
function changeLine({ event, at, reason }: MyDefenseView['history'][number]): string {
  // An event missing from the table is shown by its own code, so a new kind of change still
  // appears.
  const code = ds(event);
  // The loose comparison covers both null and undefined; either leaves the line without a dash at
  // its end.
  const why = reason == null ? '' : ` - ${ds(reason)}`;
  return `${events[code] ?? code} le ${dateFr(text(at).slice(0, 10))}${why}`;
}

const Block = styled('section')({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  gap: 12,
  marginBottom: 18,
});

/**
 * The column of terms is at least 100 px wide and grows to its longest term, while the values may
 * shrink and break inside a long word.
 */
const Facts = styled('dl')({
  display: 'grid',
  gridTemplateColumns: 'minmax(100px, max-content) minmax(0, 1fr)',
  gap: '6px 8px',
  margin: '0 0 8px',
  fontSize: 14,
  '& > dt': { color: PK.muted, fontSize: 13.5 },
  '& > dd': { margin: 0, color: PK.ink, fontWeight: 700, overflowWrap: 'anywhere' },
});

const Text = styled('p')({ margin: '0 0 6px', color: PK.ink, overflowWrap: 'anywhere' });
