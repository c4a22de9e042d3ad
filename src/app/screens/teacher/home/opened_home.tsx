import { styled } from '@mui/material/styles';
import { useDestinations } from '../../../../destinations';
import { PageColumn } from '../../../../kit/page_frame';
import { TabletEmbed } from '../../../../kit/tablet_embed';
import { MTop2 } from '../../../../kit/top_bar';
import { usePage } from '../../../../navigation/navigator';
import type { AppState } from '../../../../state/app_state';
import { placeTitle } from './places';

/** The home of a school's teacher, with lessons and roll calls by class, under a way back to the lecturer's own. */
export function LessonContents({ app }: { app: AppState }) {
  const page = usePage();
  const { TeacherHome } = useDestinations();
  return (
    <PageColumn>
      {/* The home below it has a banner of its own. */}
      <TabletEmbed>
        <MTop2 title={placeTitle('contenus')} onBack={() => void page.back()} />
      </TabletEmbed>
      <Rest>
        <TeacherHome app={app} />
      </Rest>
    </PageColumn>
  );
}

const Rest = styled('div')({ flex: 1, minHeight: 0 });
