import MenuBook from '@mui/icons-material/MenuBookOutlined';
import { useRef, useState } from 'react';
import { Online } from '../../exchange/load_frame';
import { EmptyState } from '../../kit/notices';
import { PageFrame } from '../../kit/page_frame';
import { FamilyTabs } from '../../shared/parent_space/parent_tabs';
import type { AppState } from '../../state/app_state';
import { HomeworkContent, type HomeworkView } from './homework_content';
import { readHomework } from './read_homework';

interface HomeworkPageProps {
  app: AppState;
  /** Opened by the pupil, whom the page then speaks to. */
  pupil?: boolean;
  /** The `studentId` of the child to show first. */
  kid?: string;
  /** The lesson to open by itself. */
  pending?: string;
}

const atFirst: HomeworkView = { tab: 0, query: '', subject: '', calendar: false, month: null, day: null };

/** What a child has to do, what its class has done, and what is announced to it. */
export function HomeworkPage({ app, pupil = false, kid: first, pending }: HomeworkPageProps) {
  const [kid, setKid] = useState(first);
  const [view, setView] = useState(atFirst);
  const named = useRef(pending || null);
  const change = (changed: Partial<HomeworkView>) => setView((now) => ({ ...now, ...changed }));
  const chooseKid = (chosen: string) => {
    setKid(chosen);
    change({ day: null });
  };
  return (
    <PageFrame title="Devoirs" foot={!pupil && <FamilyTabs app={app} selected={4} />}>
      <Online app={app} title="Devoirs" choice={kid} load={(api) => readHomework(api, kid)}>
        {({ kids, shown }, _, current) =>
          shown ? (
            <HomeworkContent
              {...{ app, pupil, kids, shown, current, named, view }}
              onView={change}
              onKid={chooseKid}
            />
          ) : (
            <EmptyState
              icon={MenuBook}
              title="Devoirs non disponibles"
              text={
                pupil
                  ? 'Ton cahier de textes n’est pas disponible pour le moment.'
                  : 'Aucun enfant dont vous pouvez consulter le cahier de textes (droit « notes » accordé par l’établissement).'
              }
            />
          )
        }
      </Online>
    </PageFrame>
  );
}
