/*
 * Lists the exam papers given to a teacher to correct, under four totals, and opens one on demand.
 * One answer of `myCorrections` holds both the items and the totals. Opening a card pushes a
 * `CorrectionPage`, and `readAfter` gets that push with `reload`, so that the list takes in what
 * was done there. The figures and the cards show only when there is at least one assignment.
 */
import AssignmentOutlined from '@mui/icons-material/AssignmentOutlined';
import HourglassEmpty from '@mui/icons-material/HourglassEmpty';
import Replay from '@mui/icons-material/Replay';
import TaskAlt from '@mui/icons-material/TaskAlt';
import { styled } from '@mui/material/styles';
import type { CorrectionAssignment } from '../../../../core/server/endpoints/exam_papers';
import { myCorrections } from '../../../../core/server/endpoints/teacher';
import { count, object, objects, text } from '../../../../core/server/readers';
import { Online } from '../../../exchange/load_frame';
import { readAfter } from '../../../exchange/use_page_load';
import { KpiCard } from '../../../kit/figures/stat_tiles';
import { PageIntro } from '../../../kit/headings';
import { Grid, Scroll } from '../../../kit/layout';
import { EmptyState } from '../../../kit/notices';
import { PageFrame } from '../../../kit/page_frame';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { PRIMARY, tonec } from '../../../theme/palette';
import { AssignmentCard } from './assignment_card';
import { CorrectionPage } from './correction_page';

/**
 * Each `name` is the field of `totals` that the tile reads. The rest goes to `KpiCard` as it is,
 * so a field added here becomes one of its props.
 */
const figures = [
  { name: 'copies', label: 'Copies à corriger', icon: AssignmentOutlined, color: PRIMARY },
  { name: 'done', label: 'Copies notées', icon: TaskAlt, color: tonec('#1E7A46') },
  { name: 'pending', label: 'En attente', icon: HourglassEmpty, color: tonec('#B45309') },
  { name: 'toRevise', label: 'À reprendre', icon: Replay, color: tonec('#7C3AED') },
] as const;

/** The exam papers that this teacher corrects, without knowing whose they are. */
export function MyCorrectionsPage({ app }: { app: AppState }) {
  // Taken here and used in `open` later, since a hook can't be called from a handler.
  const navigator = useNavigator();
  return (
    <PageFrame title="Mes corrections">
      <Online app={app} title="Mes corrections" load={(api) => myCorrections(api)}>
        {(answer, reload) => {
          // Both parts of the answer go through the readers before use; the totals are the
          // school's own and aren't added up from the items.
          const assignments = objects<CorrectionAssignment>(answer.items);
          const totals = object(answer.totals);
          const open = (assignment: CorrectionAssignment) =>
            readAfter(navigator.push(<CorrectionPage app={app} assignment={assignment} />), reload);
          // The key of a card joins paper and rank, as in `AssignmentCard`, for the same paper may
          // come at two ranks. A total given as null shows as 0.
          return (
            <Scroll>
              <PageIntro
                title="Mes corrections"
                text="Copies anonymes qui vous sont attribuées : vous ne voyez jamais l’identité des candidats ni la note de l’autre correcteur."
              />
              {assignments.length === 0 ? (
                <EmptyState
                  icon={AssignmentOutlined}
                  data-testid="corrections-empty"
                  title="Aucune épreuve ne vous est attribuée pour l’instant."
                  text="La direction ou le censeur vous désignera comme correcteur d’une épreuve ; elle apparaîtra ici."
                />
              ) : (
                <Blocks>
                  <Grid minTile={160} gap={10} most={4}>
                    {figures.map(({ name, ...figure }) => (
                      <KpiCard key={name} {...figure} value={String(count(totals[name]))} />
                    ))}
                  </Grid>
                  <Grid minTile={320} gap={16} most={2}>
                    {assignments.map((assignment) => (
                      <AssignmentCard
                        key={`${text(assignment.paperId)}-${count(assignment.rank)}`}
                        assignment={assignment}
                        onOpen={() => void open(assignment)}
                      />
                    ))}
                  </Grid>
                </Blocks>
              )}
            </Scroll>
          );
        }}
      </Online>
    </PageFrame>
  );
}

/**
 * Sets the row of totals and the cards 16 pixels apart.
 */
const Blocks = styled('div')({ display: 'grid', gap: 16 });
