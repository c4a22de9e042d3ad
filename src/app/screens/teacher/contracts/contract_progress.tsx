/*
 * Draws the card that shows how far one contract has come: its steps with an icon for their state,
 * then the actions that the contract's rights allow. The looks of a step come from a table
 * declared below the component, with a fallback for states it doesn't hold. Agreeing is left to
 * the parent, which gets the click through `onAgree` and answers with `sending`. Reading the
 * document is the one request started from here.
 */
import CheckCircle from '@mui/icons-material/CheckCircle';
import Checklist from '@mui/icons-material/Checklist';
import Draw from '@mui/icons-material/DrawOutlined';
import HourglassTop from '@mui/icons-material/HourglassTop';
import PictureAsPdf from '@mui/icons-material/PictureAsPdfOutlined';
import RadioButtonOff from '@mui/icons-material/RadioButtonUnchecked';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import {
  type VacationContract,
  type VacationRights,
  type VacationStep,
  vacationPdf,
} from '../../../../core/server/endpoints/vacation_contracts';
import { object, objects, text } from '../../../../core/server/readers';
import { joined } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { Section } from '../../../kit/headings';
import { Nothing } from '../../../kit/notices';
import { useOpenProtected } from '../../../shared/file_preview/use_open_protected';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';

interface ContractProgressProps {
  app: AppState;
  contract: VacationContract;
  /** What agreeing means. */
  notice: string;
  /**
   * True while an agreement is on its way. The page hands the same flag to the cards of all its
   * contracts, so it isn't bound to the one that was clicked.
   */
  sending: boolean;
  /**
   * The page opens a dialog on this call, so the click alone sends nothing.
   */
  onAgree: () => void;
}

/** How far the contract is, and what its teacher can do now. */
export function ContractProgress({ app, contract, notice, sending, onAgree }: ContractProgressProps) {
  const open = useOpenProtected(app);
  const id = text(contract.id);
  // Both are compared with `true` below, so a right that is absent shows no button. Without
  // `download`, an unsigned contract shows the waiting notice instead; a signed one shows neither
  // button nor notice for it.
  const { acceptOnline, download } = object<VacationRights>(contract.rights);
  return (
    <Panel>
      <Section icon={Checklist} title="Où en est mon contrat" />
      <Steps>
        {objects<VacationStep>(contract.steps).map(({ state, label, detail }) => {
          // An unknown or absent state gets the muted circle without a title, so its label and
          // detail are still drawn.
          const { icon: StepIcon, color, said } = stepLooks.get(state) ?? otherStep;
          return (
            <li key={text(label)}>
              <StepIcon titleAccess={said} sx={{ color, fontSize: 18 }} />
              <span>{joined(text(label), text(detail))}</span>
            </li>
          );
        })}
      </Steps>
      <Actions>
        {acceptOnline === true && (
          <Button
            data-testid={`vac-accord-${id}`}
            variant="contained"
            startIcon={<Draw />}
            loading={sending}
            onClick={onAgree}
          >
            Donner mon accord
          </Button>
        )}
        {download === true && (
          <Button
            data-testid={`vac-pdf-${id}`}
            variant="outlined"
            startIcon={<PictureAsPdf />}
            onClick={() => void open(() => vacationPdf(app.api!, id))}
          >
            Lire mon contrat
          </Button>
        )}
        {download !== true && !contract.signedAt && (
          <Nothing>
            Le document attend la signature de l’établissement : vous pourrez ensuite le lire et donner votre
            accord.
          </Nothing>
        )}
        {acceptOnline === true && notice && <Nothing sx={{ fontSize: 12.5 }}>{notice}</Nothing>}
      </Actions>
    </Panel>
  );
}

/**
 * Must stand before `stepLooks`, which spreads it while the module loads. The component above may
 * use both, as it runs only after that.
 */
const otherStep = { icon: RadioButtonOff, color: PK.muted, said: undefined };
const stepLooks = new Map<unknown, { icon: typeof CheckCircle; color: string; said?: string }>([
  ['done', { icon: CheckCircle, color: StatusColors.confirmeFg, said: 'Fait' }],
  ['cur', { icon: HourglassTop, color: StatusColors.surveillerFg, said: 'En cours' }],
  ['todo', { ...otherStep, said: 'À venir' }],
]);

/**
 * The icons may not shrink, or a long detail would squeeze them.
 */
const Steps = styled('ul')({
  display: 'grid',
  gap: 8,
  margin: 0,
  padding: 0,
  listStyle: 'none',
  color: PK.ink,
  '& > li': { display: 'flex', alignItems: 'center', gap: 8 },
  '& svg': { flex: 'none' },
});

const Actions = styled('div')({ display: 'grid', gap: 8, marginTop: 12 });
