/*
 * Arranges three cards on the hours of a lecturer, all fed from the same record. On a narrow
 * screen they form a single column; on a wide one a heading is added and the service card moves to
 * the side.
 */
import Schedule from '@mui/icons-material/ScheduleOutlined';
import type { Lecturer, LecturerRecord } from '../../../../../core/server/endpoints/lecturer';
import { object } from '../../../../../core/server/readers';
import { ds } from '../../../../format/texts';
import { PageHead } from '../../../../kit/headings';
import { TwoCols } from '../../../../kit/layout';
import { useIsWide } from '../../../../use_is_wide';
import { CardColumn } from '../card_column';
import { MonthCard } from './month_card';
import { ServiceCard } from './service_card';
import { StatementsCard } from './statements_card';

/** What the confirmed sessions of a lecturer amount to, this month and before. */
export function HoursView({ me }: { me: LecturerRecord }) {
  // The service card stands between the other two on a phone, whereas the wide layout keeps month
  // and statements together. There is no heading in the narrow case; tabTitle has the words for
  // the "heures" tab.
  const tablet = useIsWide(600);
  if (!tablet) {
    return (
      <CardColumn>
        <MonthCard me={me} />
        <ServiceCard me={me} />
        <StatementsCard me={me} />
      </CardColumn>
    );
  }
  // The loose comparison with null below covers a missing reference as well, and then the subtitle
  // does without the contract.
  const { contractRef } = object<Lecturer>(me.teacher);
  return (
    <CardColumn>
      <PageHead
        icon={Schedule}
        title="Mes heures"
        subtitle={
          contractRef == null
            ? 'Heures confirmées et états de service'
            : `Contrat ${ds(contractRef)} · heures confirmées et états de service`
        }
      />
      <TwoCols
        main={
          <>
            <MonthCard me={me} />
            <StatementsCard me={me} />
          </>
        }
        side={<ServiceCard me={me} />}
      />
    </CardColumn>
  );
}
