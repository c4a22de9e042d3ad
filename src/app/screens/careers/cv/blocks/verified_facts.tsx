/*
 * Shows what the university holds about the student, with a tick box for each fact that the CV may
 * include. The texts come from the document and can't be edited, while the ticks come from the
 * draft. Ticks for the formation and the degrees are written together as verified; the one for the
 * results is a field of its own.
 */
import { styled } from '@mui/material/styles';
import type { CvDegree, CvFormation, CvUniversity } from '../../../../../core/server/endpoints/careers';
import { list, object, objects } from '../../../../../core/server/readers';
import { ds } from '../../../../format/texts';
import { CheckRow } from '../../../../kit/check_row';
import { toggled } from '../../../../kit/fields/toggled';
import { gameInk } from '../../../../shared/game/game_colors';
import { CvNote } from '../cv_pieces';
import type { CvWriting } from '../draft/cv_writing';
import { useCvPart } from '../draft/use_cv_part';

/** What the university vouches for: the student only chooses what the CV shows of it. */
export function VerifiedFacts({ cv }: { cv: CvWriting }) {
  const document = useCvPart(cv, (writing) => writing.document);
  // This flag sits on the draft beside content, not inside it, so its row goes through cv.change
  // where the others use cv.write.
  const results = useCvPart(cv, ({ draft }) => draft.showResults);
  // Each tick writes the whole of verified, and the spread keeps the other half. From { formation:
  // true, degrees: ['d1'] }, a tap on the formation writes { formation: false, degrees: ['d1'] }.
  // A formation that was never set counts as unticked, so the first tap gives true.
  const shown = object<{ formation?: unknown; degrees?: unknown }>(
    useCvPart(cv, ({ draft }) => draft.content.verified),
  );
  const university = object<CvUniversity>(document.university);
  // With no current formation this has no keys, and the row for it is left out rather than shown
  // empty.
  const formation = object<CvFormation>(university.formation);
  // Made into text like the ids of the rows, because includes() compares strictly and CheckRow
  // hands the row's id back on a tap.
  const degrees = list(shown.degrees).map((id) => ds(id));
  return (
    <>
      <CvNote>Ces informations viennent de votre dossier : elles ne se modifient pas ici.</CvNote>
      <div>
        <Name>{ds(university.name)}</Name>
        <CvNote>{ds(university.university)}</CvNote>
      </div>
      <Ticks>
        {Object.keys(formation).length > 0 && (
          <CheckRow
            id="formation"
            title={ds(formation.label)}
            text={`Formation en cours${ds(formation.year) && ` · ${ds(formation.year)}`}`}
            checked={shown.formation === true}
            free
            onToggle={() => cv.write({ verified: { ...shown, formation: shown.formation !== true } })}
            data-testid="cv-inclure-formation"
          />
        )}
        {objects<CvDegree>(university.degrees).map(({ id, title, year }) => (
          <CheckRow
            key={ds(id)}
            id={ds(id)}
            title={ds(title)}
            text={`Diplôme obtenu · ${ds(year)}`}
            checked={degrees.includes(ds(id))}
            free
            onToggle={(degree) => cv.write({ verified: { ...shown, degrees: toggled(degrees, degree) } })}
          />
        ))}
        <CheckRow
          id="results"
          title="Afficher ma mention et ma moyenne"
          text="Décoché : aucune note ni moyenne sur le CV."
          checked={results}
          free
          onToggle={() => cv.change({ showResults: !results })}
          data-testid="cv-afficher-resultats"
        />
      </Ticks>
    </>
  );
}

const Name = styled('b')({ color: gameInk, fontSize: 16, fontWeight: 800 });

/** In line with the words above. */
const Ticks = styled('div')({ margin: '0 -14px' });
