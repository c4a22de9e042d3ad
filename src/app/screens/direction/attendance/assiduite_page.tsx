/*
 * Shows how present the students of an establishment are, as figures first and then as the list of
 * those over the threshold. AssiduitePage loads the answer and spreads it into Tracking, which
 * passes the loosely typed fields through the readers before it shows them. Nothing can be changed
 * here, and the rates and the judgement of who is over come from the school; only the number of
 * students over is counted on the spot.
 */
import Person from '@mui/icons-material/PersonOutlineOutlined';
import { styled } from '@mui/material/styles';
import type { DirectionSpace } from '../../../../core/rules/direction';
import {
  type AttendanceTracking,
  attendanceTracking,
  type TrackedStudent,
} from '../../../../core/server/endpoints/university_dashboard';
import { count, numberOrNull, object, objects } from '../../../../core/server/readers';
import { Online } from '../../../exchange/load_frame';
import { counted } from '../../../format/amounts';
import { ds, joined, listedName } from '../../../format/texts';
import { Kick } from '../../../kit/headings';
import { IconTile } from '../../../kit/icon_tile';
import { FactRow } from '../../../kit/list_row';
import { LongList } from '../../../kit/long_list';
import { MInfo } from '../../../kit/notices';
import { DCard, DList, DPage, DScroll } from '../../../shared/direction_page';
import type { AppState } from '../../../state/app_state';
import { fgc, PK, PRIMARY } from '../../../theme/palette';

interface AssiduitePageProps {
  app: AppState;
  direction: DirectionSpace;
}

/** The presences of a university, and who is missing too often. */
export function AssiduitePage({ app, direction }: AssiduitePageProps) {
  return (
    <DPage title="Suivi de l’assiduité" subtitle="Consultation">
      <Online
        app={app}
        title="Suivi de l’assiduité"
        load={(api) => attendanceTracking(api, direction.schoolId)}
      >
        {(tracking) => <Tracking {...tracking} />}
      </Online>
    </DPage>
  );
}

/** As the school has worked it out, to its last decimal: 92,3 % */
const rate = (figure: unknown) => {
  // Compares with null, so a rate of 0 shows as "0 %" and only an unreadable figure gives the
  // dash. String keeps the decimals as they are: 92.3 becomes "92,3 %" and 90 stays "90 %", with
  // no rounding.
  const value = numberOrNull(figure);
  return value === null ? '-' : `${String(value).replace('.', ',')} %`;
};

/**
 * The fields are unknown because the answer is not checked on arrival; each goes through count or
 * rate before it is printed.
 */
interface Totals {
  rate?: unknown;
  absenceRate?: unknown;
  absent?: unknown;
  justified?: unknown;
  students?: unknown;
}

/**
 * The names of the props are those of the answer, since the whole answer is spread in. A field
 * renamed there must be renamed here.
 */
function Tracking({ totals, threshold, rolls, justificationsPending, students }: AttendanceTracking) {
  const all = object<Totals>(totals);
  const pending = count(justificationsPending);
  // Trusts the school's own flag rather than comparing absenceRate with the threshold, so the list
  // can't disagree with the school over rounding or a rate that equals the limit. Anything but
  // true leaves the student out.
  const over = objects<TrackedStudent>(students).filter(({ overThreshold }) => overThreshold === true);
  // Used for the wording only. With 15 the summary ends in "du seuil de 15 % d’absences", and
  // without a readable number in "du seuil d’absences"; the list beneath is the same in both
  // cases.
  const limit = numberOrNull(threshold);
  // The summary line stays even when nobody is over, with a notice in place of the list. The
  // notice on justifications shows only from one pending upwards.
  return (
    <DScroll>
      <Figures data-testid="ass-totals">
        <Kick>Établissement</Kick>
        <b data-testid="ass-rate">{`Présence : ${rate(all.rate)}`}</b>
        <p>
          {`Absences : ${rate(all.absenceRate)} · ${counted(count(all.absent), 'absence')}, dont ${counted(count(all.justified), 'justifiée')}`}
        </p>
        <small>
          {`${counted(count(rolls), 'appel de séance', 'appels de séance')} · ${counted(count(all.students), 'étudiant')}`}
        </small>
      </Figures>
      {pending > 0 && (
        <MInfo
          kind="info"
          data-testid="ass-pending"
        >{`${counted(pending, 'justificatif')} à examiner.`}</MInfo>
      )}
      <Summary data-testid="ass-over-summary">
        {`${counted(over.length, 'étudiant')} au-dessus du seuil ${limit === null ? 'd’absences' : `de ${limit} % d’absences`}`}
      </Summary>
      {over.length === 0 ? (
        <MInfo kind="info" data-testid="ass-none">
          Aucun étudiant au-dessus du seuil.
        </MInfo>
      ) : (
        <DList>
          <Rows>
            <LongList items={over}>
              {(student) => (
                <FactRow
                  key={ds(student.studentId)}
                  data-testid={`ass-${ds(student.studentId)}`}
                  start={<IconTile icon={Person} color={fgc(PRIMARY)} size={34} />}
                  title={listedName(student)}
                  text={joined(
                    ds(student.matricule),
                    ds(student.promotion),
                    `absences ${rate(student.absenceRate)}`,
                    counted(count(student.absent), 'absence'),
                  )}
                />
              )}
            </LongList>
          </Rows>
        </DList>
      )}
      <MInfo kind="info">Vues par promotion, groupe ou ECUE et export : sur ordinateur.</MInfo>
    </DScroll>
  );
}

/**
 * The selectors reach direct children only, so the b, p and small must stay right inside the card
 * to get their look.
 */
const Figures = styled(DCard)({
  color: PK.text2,
  '& > b': { display: 'block', margin: '4px 0', color: PK.ink, fontSize: 21, fontWeight: 800 },
  '& > p': { margin: '0 0 4px' },
  '& > small': { color: PK.text3 },
});

const Summary = styled('p')({ margin: 0, color: PK.ink, fontWeight: 700 });

const Rows = styled('div')({ padding: '0 14px' });
