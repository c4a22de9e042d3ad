/*
 * Lists the student's applications as rows in one card, or shows a notice when there are none. A
 * tap on a row opens that application's sheet and waits for what it gives back; a non-empty array
 * counts as a withdrawal, which is passed on to the parent by identifier. The list is not changed
 * here, so a row changes only when the parent hands down new `applications`.
 */
import Send from '@mui/icons-material/SendOutlined';
import { styled } from '@mui/material/styles';
import type { Application } from '../../../../core/server/endpoints/careers';
import { ds } from '../../../format/texts';
import { LongList } from '../../../kit/long_list';
import { EmptyState } from '../../../kit/notices';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { linec, PK } from '../../../theme/palette';
import { useShown } from '../../../use_shown';
import { ApplicationRow } from './application_row';
import { ApplicationSheet } from './application_sheet';

interface ApplicationsProps {
  app: AppState;
  applications: Application[];
  /** The school's day. */
  today: string;
  /** One was withdrawn, by its identifier. */
  onWithdrawn: (id: string) => void;
}

/** What the student answered, and how far each answer is. */
export function Applications({ app, applications, today, onWithdrawn }: ApplicationsProps) {
  const navigator = useNavigator();
  const snack = useSnack();
  const shown = useShown();
  const open = async (application: Application) => {
    const withdrawal = await navigator.sheet<unknown[]>(
      <ApplicationSheet app={app} application={application} />,
    );
    // A sheet that gives back nothing and one that gives back an empty array both end here, with
    // nothing withdrawn.
    if (!withdrawal?.length) return;
    // The parent is told first and on no condition, so its data follows the withdrawal even where
    // `shown()` then holds back the snack.
    onWithdrawn(ds(application.id));
    if (shown()) snack.show('Candidature retirée');
  };
  if (applications.length === 0) {
    return (
      <EmptyState
        icon={Send}
        title="Aucune candidature pour le moment"
        text="Vos candidatures et leur avancement apparaissent ici : envoyée, vue, entretien, retenue."
        data-testid="opp-candidatures-vide"
      />
    );
  }
  return (
    <Card>
      <LongList items={applications}>
        {(application) => (
          <ApplicationRow
            key={ds(application.id)}
            application={application}
            today={today}
            onTap={() => void open(application)}
          />
        )}
      </LongList>
    </Card>
  );
}

/**
 * `overflow: hidden` cuts the rows to the rounded corners.
 */
const Card = styled('div')({
  overflow: 'hidden',
  border: `1.5px solid ${linec('#E2E8F2')}`,
  borderRadius: 22,
  backgroundColor: PK.surface,
});
