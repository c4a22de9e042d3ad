/*
 * Lists the common tests of the signed-in teacher and connects each card to what it opens. Online
 * loads the tests and hands them to the function inside it, which draws the introduction, a notice
 * if the list is empty, and the cards. From a card the teacher goes either to the evaluation,
 * where grades are entered, or to the protected subject file.
 */
import EventAvailable from '@mui/icons-material/EventAvailable';
import { styled } from '@mui/material/styles';
import { commonTestSubject, myCommonTests } from '../../../../core/server/endpoints/common_tests';
import { text } from '../../../../core/server/readers';
import { Online } from '../../../exchange/load_frame';
import { PageIntro } from '../../../kit/headings';
import { Scroll } from '../../../kit/layout';
import { EmptyState } from '../../../kit/notices';
import { PageFrame } from '../../../kit/page_frame';
import { useNavigator } from '../../../navigation/navigator';
import { useOpenProtected } from '../../../shared/file_preview/use_open_protected';
import type { AppState } from '../../../state/app_state';
import { EvaluationPage } from '../evaluations/evaluation_page';
import { CommonTestCard } from './common_test_card';

/** The tests that several classes sit at once, and this teacher's part in them. */
export function CommonTestsPage({ app }: { app: AppState }) {
  const navigator = useNavigator();
  // Called here because it is a hook; the function it returns is used later, at a touch. That
  // function is given the request as a callback, so no subject is fetched while the list is drawn.
  const openProtected = useOpenProtected(app);
  // Reached only from the main button for grades, which actionsOf offers only when evaluationId
  // isn't empty.
  const enter = (evaluationId: string) =>
    void navigator.push(<EvaluationPage app={app} evaluationId={evaluationId} />);
  // Each key joins the test and the class: the test's id alone would be repeated if a teacher had
  // two classes sitting the same test.
  return (
    <PageFrame title="Devoirs communs">
      <Online app={app} title="Devoirs communs" load={(api) => myCommonTests(api)}>
        {(tests) => (
          <Scroll>
            <PageIntro
              title="Devoirs communs"
              text="Devoirs programmés par la direction ou le censeur pour plusieurs classes : vous surveillez puis saisissez les notes de votre classe."
            />
            {tests.length === 0 && (
              <EmptyState
                icon={EventAvailable}
                title="Aucun devoir commun pour le moment"
                text="Les devoirs programmés pour vos classes apparaîtront ici, avec leur date et leur sujet."
              />
            )}
            <Cards>
              {tests.map((test) => (
                <CommonTestCard
                  key={`${text(test.id)}-${text(test.classId)}`}
                  test={test}
                  onEnter={() => enter(text(test.evaluationId))}
                  onSubject={() =>
                    void openProtected(() => commonTestSubject(app.api!, text(test.id)), text(test.id))
                  }
                />
              ))}
            </Cards>
          </Scroll>
        )}
      </Online>
    </PageFrame>
  );
}

const Cards = styled('div')({ display: 'grid', gap: 14 });
