/*
 * Lists the evaluations whose grades are late and opens a reminder for any of them. The page loads
 * the evaluations of one school, keeps the late ones and passes them through the load frame to the
 * cards, while the same loaded list feeds the subtitle. A card's button opens the reminder sheet
 * with the evaluation's id and a one-line label, and the sheet loads its own recipients. Its
 * result is not used here, so sending a reminder doesn't make this page load again.
 */
import NotificationsActive from '@mui/icons-material/NotificationsActiveOutlined';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { isoDay } from '../../../../core/rules/days';
import type { DirectionSpace } from '../../../../core/rules/direction';
import { type Evaluation, evaluations } from '../../../../core/server/endpoints/evaluations';
import { numberOrNull, text } from '../../../../core/server/readers';
import { schoolClock } from '../../../../core/server/school_clock';
import { Loaded } from '../../../exchange/load_frame';
import { usePageLoad } from '../../../exchange/use_page_load';
import { groupInt } from '../../../format/amounts';
import { dateFr } from '../../../format/dates';
import { ds, joined, plural } from '../../../format/texts';
import { LongList } from '../../../kit/long_list';
import { MInfo } from '../../../kit/notices';
import { useNavigator } from '../../../navigation/navigator';
import { DCard, DPage, DScroll } from '../../../shared/direction_page';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { lateEvaluations, lateLine } from '../home/direction_todo';
import { RelancerEnseignantSheet } from './relancer_enseignant_sheet';

interface SaisiesEnRetardPageProps {
  app: AppState;
  /**
   * Only its schoolId is used, to choose whose evaluations are loaded.
   */
  direction: DirectionSpace;
}

/** The evaluations that were held and whose grades teachers have not handed in. */
export function SaisiesEnRetardPage({ app, direction: { schoolId } }: SaisiesEnRetardPageProps) {
  // The day is read from the school's clock inside the loader, so each load compares with the day
  // at that moment.
  const page = usePageLoad(app, async (api) =>
    lateEvaluations(await evaluations(api, { schoolId, openYear: true }), isoDay(schoolClock.now())),
  );
  // Null means not known yet, which has to stay apart from 0, the sign that nothing is late.
  const many = page.loading.state === 'shown' ? page.loading.data.length : null;
  // Gives false while the number is unknown, which the page turns into undefined so that no
  // subtitle is passed.
  const subtitle = many === 0 ? 'Aucune évaluation en attente' : many !== null && lateLine(many);
  return (
    <DPage title="Saisies en retard" subtitle={subtitle || undefined}>
      <Loaded title="Saisies en retard" page={page}>
        {(late) => <Late app={app} late={late} />}
      </Loaded>
    </DPage>
  );
}

function Late({ app, late }: { app: AppState; late: readonly Evaluation[] }) {
  const navigator = useNavigator();
  // With an empty list the notice takes the place of the cards, but the explanation of the 24-hour
  // rule stays below.
  return (
    <DScroll>
      {late.length === 0 && (
        <MInfo kind="info" data-testid="saisies-none">
          Toutes les évaluations passées ont leurs notes transmises.
        </MInfo>
      )}
      <LongList items={late}>
        {(evaluation) => (
          <Card key={ds(evaluation.id)} data-testid={`saisie-${ds(evaluation.id)}`}>
            <b>{joined(ds(evaluation.title), ds(evaluation.target))}</b>
            <p>{detailsOf(evaluation)}</p>
            <Button
              fullWidth
              variant="outlined"
              startIcon={<NotificationsActive />}
              data-testid={`relancer-${ds(evaluation.id)}`}
              sx={{ minHeight: 46 }}
              onClick={() =>
                void navigator.sheet(
                  <RelancerEnseignantSheet
                    app={app}
                    evaluationId={ds(evaluation.id)}
                    label={joined(ds(evaluation.title), ds(evaluation.subjectName), ds(evaluation.target))}
                  />,
                )
              }
            >
              Relancer l’enseignant
            </Button>
          </Card>
        )}
      </LongList>
      <MInfo kind="info">
        Une relance par enseignant et par devoir toutes les 24 heures. L’enseignant la reçoit dans ses
        notifications, avec un bouton vers la saisie.
      </MInfo>
    </DScroll>
  );
}

function detailsOf({ subjectName, heldOn, graded, status }: Evaluation): string {
  // A missing number leaves the part about grades out, whereas 0 still shows it. With 12 graded
  // and another status than PLANIFIEE, the line ends in '12 notes saisies' and 'non transmise'.
  const many = numberOrNull(graded);
  return joined(
    ds(subjectName),
    `du ${dateFr(text(heldOn))}`,
    many !== null && `${groupInt(many)} note${plural(many)} saisie${plural(many)}`,
    status === 'PLANIFIEE' ? 'saisie non commencée' : 'non transmise',
  );
}

/**
 * Lets the browser skip rendering cards that are off screen. 130px stands in for the height of a
 * card not rendered yet; after that the browser remembers the real size, which keeps the scrollbar
 * steady.
 */
const Card = styled(DCard)({
  contentVisibility: 'auto',
  containIntrinsicSize: 'auto 130px',
  '& > b': { color: PK.ink, fontSize: 15 },
  '& > p': { margin: '2px 0 10px', color: PK.text2, fontSize: 13 },
});
