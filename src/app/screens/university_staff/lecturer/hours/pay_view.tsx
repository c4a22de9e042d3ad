/*
 * Puts together the lecturer's view of payments: the statement in progress, a warning if an
 * earlier one was sent back, a general notice, and a button for the memoir. Everything is derived
 * from the record on each render. The statement in progress is checked once here and then serves
 * both the card and the button, so the two can't disagree on whether there is one.
 */
import Description from '@mui/icons-material/DescriptionOutlined';
import InfoOutlined from '@mui/icons-material/InfoOutlined';
import Payments from '@mui/icons-material/PaymentsOutlined';
import Undo from '@mui/icons-material/Undo';
import Button from '@mui/material/Button';
import {
  type CurrentStatement,
  type LecturerRecord,
  type PastStatement,
  vacationMemoire,
} from '../../../../../core/server/endpoints/lecturer';
import { isObject, objects } from '../../../../../core/server/readers';
import { ds } from '../../../../format/texts';
import { PageHead } from '../../../../kit/headings';
import { AcadInfo } from '../../../../kit/notices';
import { useOpenProtected } from '../../../../shared/file_preview/use_open_protected';
import type { AppState } from '../../../../state/app_state';
import { StatusColors } from '../../../../theme/status_colors';
import { useIsWide } from '../../../../use_is_wide';
import { CardColumn } from '../card_column';
import { StatementCard } from './statement_card';
import { returnedLine } from './statement_words';

/** What the accounts are told of a lecturer's hours. The pay itself is not made here. */
export function PayView({ app, me }: { app: AppState; me: LecturerRecord }) {
  const tablet = useIsWide(600);
  // The button hands it a function rather than a request, so vacationMemoire is not called by
  // rendering the page.
  const open = useOpenProtected(app);
  // Null unless it is an object; StatementCard expects that null and has its own words for it, and
  // the button is then left out.
  const current = isObject<CurrentStatement>(me.current) ? me.current : null;
  // Takes the first one sent back, in the order of the record; if there are several, the others
  // are not mentioned here.
  const returned = objects<PastStatement>(me.statements).find(({ status }) => status === 'RENVOYE');
  return (
    <CardColumn>
      {tablet && (
        <PageHead
          icon={Payments}
          title="Paiements"
          subtitle="Éléments transmis à la comptabilité, étape par étape."
        />
      )}
      <StatementCard current={current} />
      {returned && (
        <AcadInfo icon={Undo} bg={StatusColors.alerteBg} fg={StatusColors.alerteFg}>
          {`${returnedLine(returned)} Vos séances sont libérées pour une nouvelle version.`}
        </AcadInfo>
      )}
      <AcadInfo icon={InfoOutlined} bg={StatusColors.infoBg} fg={StatusColors.infoFg}>
        {ds(me.notice, 'Le paiement et les retenues sont faits par la comptabilité, hors de l’application.')}
      </AcadInfo>
      {current?.hasMemoire === true && (
        <Button
          variant="outlined"
          startIcon={<Description />}
          onClick={() => void open(() => vacationMemoire(app.api!, ds(current.id)))}
          data-testid="vac-memoire"
          sx={{ minHeight: 48, borderRadius: '12px' }}
        >
          Télécharger mon mémoire de vacation
        </Button>
      )}
    </CardColumn>
  );
}
