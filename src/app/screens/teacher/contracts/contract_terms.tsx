/*
 * Draws the card with the terms of one contract: whether it is signed, its dates, a row for each
 * line taught, the total and the rate. The values go through readers and formatters on their way
 * to the screen, and nothing is added up here: the total is the figure that the contract carries,
 * not the sum of the rows.
 */
import Description from '@mui/icons-material/DescriptionOutlined';
import { styled } from '@mui/material/styles';
import type { VacationContract, VacationLine } from '../../../../core/server/endpoints/vacation_contracts';
import { objects, text } from '../../../../core/server/readers';
import { hoursOfWork } from '../../../format/amounts';
import { dateFr } from '../../../format/dates';
import { joined, unbroken } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { Section } from '../../../kit/headings';
import { Tag } from '../../../kit/marks';
import { PK } from '../../../theme/palette';

/** What is taught, for how many hours and at which rate. */
export function ContractTerms({ contract }: { contract: VacationContract }) {
  const { ref, signedAt, periodFrom, periodTo, yearLabel, totalHours } = contract;
  // `||` and not `??`, here and for the amount, so that an empty text becomes a dash too.
  const rate = text(contract.hourlyRateLabel) || '-';
  const amount = text(contract.plannedAmountLabel) || '-';
  return (
    <Panel>
      <Section
        icon={Description}
        title={`Contrat ${text(ref)}`}
        trailing={signedAt ? <Tag label="Signé" kind="success" /> : <Tag label="À signer" kind="warning" />}
      />
      <Muted>
        {`Du ${dateFr(text(periodFrom))} au ${dateFr(text(periodTo))} · année scolaire ${text(yearLabel)}`}
      </Muted>
      {objects<VacationLine>(contract.lines).map(({ label, target, hours }, place) => {
        const taught = joined(text(label), text(target));
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: two lines may say the same
          <Line key={place}>
            <span>{taught}</span>
            <b>{hoursOfWork(hours)}</b>
          </Line>
        );
      })}
      <Line data-total>
        <span>Total du contrat</span>
        <b>{hoursOfWork(totalHours)}</b>
      </Line>
      <p>{unbroken(`Taux horaire : ${rate} · montant brut prévu : ${amount}`)}</p>
    </Panel>
  );
}

const Muted = styled('p')({ margin: '0 0 8px', color: PK.muted, fontSize: 13.5 });

/**
 * Serves the rows and the total alike; `data-total` adds the rule above and the weight. `& + p`
 * styles the rate, which gets its looks only while it directly follows a `Line`. Long names wrap,
 * hours keep their width.
 */
const Line = styled('div')({
  display: 'flex',
  justifyContent: 'space-between',
  gap: 12,
  padding: '6px 0',
  color: PK.ink,
  '& > span': { minWidth: 0, overflowWrap: 'anywhere' },
  '& > b': { flex: 'none' },
  '&[data-total]': { marginTop: 6, paddingTop: 12, borderTop: `1px solid ${PK.line}`, fontWeight: 800 },
  '& + p': { margin: '4px 0 0', color: PK.body, fontSize: 14 },
});
