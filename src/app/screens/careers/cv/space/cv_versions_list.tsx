/*
 * Draws a student's CVs in one of two forms, chosen by the list's enabled flag. When it is exactly
 * true, the student gets the creation form, a card for each CV, what the university provides and
 * some tips; otherwise the server's message stands above a ClosedVersion for each CV that exists.
 * One call of useCvVersions supplies the actions shared by the form and the cards, so a request
 * begun in one of them keeps the others busy too. Its error is shown once, above either form.
 */
import Description from '@mui/icons-material/DescriptionOutlined';
import Verified from '@mui/icons-material/VerifiedOutlined';
import { styled } from '@mui/material/styles';
import type { CvFormation, CvUniversity, CvVersions } from '../../../../../core/server/endpoints/careers';
import { numberOrNull, object } from '../../../../../core/server/readers';
import type { Reload } from '../../../../exchange/use_page_load';
import { ds } from '../../../../format/texts';
import { Nothing } from '../../../../kit/notices';
import { gameInk } from '../../../../shared/game/game_colors';
import { GameStack } from '../../../../shared/game/game_cols';
import { GameCard } from '../../../../shared/game/game_pieces';
import type { AppState } from '../../../../state/app_state';
import { CareersError, careersFailure } from '../../careers_pieces';
import { CvAdvice, CvNote, CvTitle, verifiedFill } from '../cv_pieces';
import { ClosedVersion } from './closed_version';
import { NewCv } from './new_cv';
import { useCvVersions } from './use_cv_versions';
import { VersionCard } from './version_card';
import { versionsIn } from './versions';

interface CvVersionsListProps {
  app: AppState;
  list: CvVersions;
  reload: Reload<CvVersions>;
}

export function CvVersionsList({ app, list, reload }: CvVersionsListProps) {
  const actions = useCvVersions(app, list, reload);
  const versions = versionsIn(list);
  // The limit is read from the list: 10 stands in where the reader gives null, and a fraction is
  // cut off, so 5.9 would allow 5.
  const max = Math.trunc(numberOrNull(list.max) ?? 10);
  // A list that holds more than the limit, such as 6 of 5, counts as full too. That replaces the
  // creation button and disables duplication on the cards.
  const full = versions.length >= max;
  return (
    <GameStack>
      {actions.error !== null && <CareersError>{careersFailure(actions.error)}</CareersError>}
      {list.enabled === true ? (
        <>
          <NewCv max={max} full={full} actions={actions} />
          <CvTitle icon={Description}>{`Mes CV (${versions.length} sur ${max})`}</CvTitle>
          {versions.length === 0 && (
            <Nothing>
              Aucun CV pour l’instant. Créez-en un : votre formation y est déjà, vous complétez le reste.
            </Nothing>
          )}
          {versions.map((version) => (
            <VersionCard key={ds(version.id)} version={version} full={full} actions={actions} />
          ))}
          <Provided university={object<CvUniversity>(list.university)} />
          <CvAdvice tips={advice} />
        </>
      ) : (
        <>
          <GameCard data-testid="cv-ferme">{ds(list.message)}</GameCard>
          {versions.map((version) => (
            <ClosedVersion key={ds(version.id)} version={version} actions={actions} />
          ))}
        </>
      )}
    </GameStack>
  );
}

/** What every CV can show without being written. */
function Provided({ university }: { university: CvUniversity }) {
  const formation = object<CvFormation>(university.formation);
  // An enrolment is recognised by its having at least one key: an empty object gives 0, and the
  // card then says that none is validated instead of leaving a blank line.
  const enrolled = Object.keys(formation).length > 0;
  return (
    <GameCard style={{ backgroundColor: verifiedFill }}>
      <CvTitle icon={Verified}>Fourni par l’université (vérifié)</CvTitle>
      <Name>{ds(university.name)}</Name>
      <CvNote>{ds(university.university)}</CvNote>
      <p>{enrolled ? ds(formation.label) : 'Aucune inscription validée cette année'}</p>
      <CvNote>
        Vous choisissez dans chaque CV ce qui y figure. Vos notes et moyennes n’y sont jamais sans votre
        accord.
      </CvNote>
    </GameCard>
  );
}

/**
 * Declared below the component that uses it: it is read at rendering, once the module has run to
 * its end, so the constant is set by then. The same goes for Name.
 */
const advice = [
  'Une page suffit le plus souvent en début de parcours.',
  'Commencez chaque mission par un verbe d’action : organisé, conçu, animé…',
  'Une adresse e-mail sobre (prenom.nom@…) inspire confiance.',
  'La photo est facultative : un CV sans photo est tout à fait courant.',
];

const Name = styled('b')({ color: gameInk, fontSize: 16, fontWeight: 800 });
