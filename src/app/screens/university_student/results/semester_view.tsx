/*
 * Presents one semester's result: a page head for wide screens, and a body with a notice, a line
 * of figures and a card for each unit. Both parts read `kind` in the same way, so the head and the
 * notice agree on whether the result is provisional or decided.
 */
import HourglassEmpty from '@mui/icons-material/HourglassEmpty';
import School from '@mui/icons-material/SchoolOutlined';
import Verified from '@mui/icons-material/VerifiedOutlined';
import { styled } from '@mui/material/styles';
import type { SemesterResult, UnitResult } from '../../../../core/server/endpoints/portal_studies';
import { isObject, objects, text } from '../../../../core/server/readers';
import { acadNote } from '../../../format/amounts';
import { shortDateFr } from '../../../format/dates';
import { ds } from '../../../format/texts';
import { PageHead } from '../../../kit/headings';
import { Grid } from '../../../kit/layout';
import { Tag } from '../../../kit/marks';
import { AcadInfo } from '../../../kit/notices';
import { academyTone } from '../../../shared/academy_tone';
import { fgc, fillc } from '../../../theme/palette';
import { UnitCard } from './unit_card';

interface SemesterSummary {
  statusLabel?: unknown;
  average?: unknown;
  creditsAcquired?: unknown;
  creditsExpected?: unknown;
}

/** The title of a wide page, with where the semester stands. */
export function SemesterHead({ result: { kind, semester } }: { result: SemesterResult }) {
  // Any other `kind`, even a missing one, reads as decided.
  const provisional = kind === 'PROVISOIRE';
  return (
    <PageHead
      icon={School}
      title="Notes et résultats"
      subtitle={`Semestre ${ds(semester)} · ${provisional ? 'provisoire jusqu’au jury' : 'délibéré'}`}
      trailing={
        <Tag
          label={provisional ? 'Provisoire' : 'Délibéré'}
          tone={academyTone(provisional ? 'PROVISOIRE' : 'DEFINITIF')}
        />
      }
    />
  );
}

/** One semester: whether it is decided, its figures and its teaching units. */
export function SemesterView({ result }: { result: SemesterResult }) {
  // `publishedAt` is used only in the notice of a decided result; a provisional one shows no date.
  const { kind, publishedAt, summary, units } = result;
  const semester = ds(result.semester);
  // Must stay the same test as in `SemesterHead`, or a wide page could say "Délibéré" above a
  // provisional notice.
  const provisional = kind === 'PROVISOIRE';
  // The line of figures needs a summary object and is left out without one, while the unit cards
  // are shown either way.
  return (
    <>
      {provisional ? (
        <AcadInfo icon={HourglassEmpty} data-testid="acad-provisoire">
          {`Résultats provisoires du semestre ${semester} : ils deviennent définitifs après la délibération du jury.`}
        </AcadInfo>
      ) : (
        <AcadInfo icon={Verified} bg={fillc('#F5F3FF')} fg={fgc('#6D28D9')} data-testid="acad-delibere">
          {`Résultats délibérés du semestre ${semester}, publiés le ${shortDateFr(text(publishedAt))}.`}
        </AcadInfo>
      )}
      {isObject<SemesterSummary>(summary) && <Line>{inShort(semester, summary)}</Line>}
      <Grid minTile={320} gap={14} most={2}>
        {objects<UnitResult>(units).map((unit) => (
          <UnitCard key={ds(unit.code)} unit={unit} />
        ))}
      </Grid>
    </>
  );
}

/**
 * For semester 3 with the label "Validé" and 28 of 30 credits, the line starts "Semestre 3 :
 * validé" and ends "28 crédits sur 30".
 */
function inShort(semester: string, summary: SemesterSummary): string {
  const { statusLabel, average, creditsAcquired, creditsExpected } = summary;
  // The label is put in lower case because it stands in the middle of the sentence.
  return `Semestre ${semester} : ${ds(statusLabel).toLowerCase()} · moyenne ${acadNote(average)}/20 · ${ds(creditsAcquired)} crédits sur ${ds(creditsExpected)}`;
}

const Line = styled('p')({ margin: '0 0 12px', color: fgc('#374151'), fontSize: 13 });
