/*
 * Lists the grade sheets that wait for a decision, each with buttons to validate it or send it
 * back. `Online` loads the answer, `Sheets` filters it and draws the cards, and their buttons lead
 * to `decide` from `useDecisions`. A decision changes the status in the shown answer, and the
 * filter then drops the card.
 */
import Shield from '@mui/icons-material/ShieldOutlined';
import { styled } from '@mui/material/styles';
import { type GradesToValidate, validationList } from '../../../../core/server/endpoints/teaching_grades';
import { Online } from '../../../exchange/load_frame';
import type { Reload } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { CenteredList } from '../../../kit/layout';
import { LongList } from '../../../kit/long_list';
import { AcadInfo, Nothing } from '../../../kit/notices';
import { PageFrame } from '../../../kit/page_frame';
import type { AppState } from '../../../state/app_state';
import { fgc, fillc, PK } from '../../../theme/palette';
import { programNames } from './program_names';
import { SubmittedSheetCard } from './submitted_sheet_card';
import { submittedSheets } from './submitted_sheets';
import { useDecisions } from './use_decisions';

/** The grade sheets that lecturers have transmitted, to be validated or sent back. */
export function AcadValidationPage({ app }: { app: AppState }) {
  return (
    <PageFrame title="Notes à valider">
      <Online
        app={app}
        title="Notes à valider"
        load={(api) => validationList(api, app.academyStaff?.schoolId ?? '')}
      >
        {(shown, reload) => <Sheets app={app} shown={shown} reload={reload} />}
      </Online>
    </PageFrame>
  );
}

interface SheetsProps {
  app: AppState;
  shown: GradesToValidate;
  reload: Reload<GradesToValidate>;
}

/**
 * A component of its own because `useDecisions` is a hook that needs the loaded answer: it can't
 * be called in the render function given to `Online`.
 */
function Sheets({ app, shown, reload }: SheetsProps) {
  // One `busy` serves the whole list, so a decision on one sheet disables the buttons of all
  // cards.
  const { busy, decide } = useDecisions(app, shown, reload);
  const programs = programNames(shown.programs);
  // Worked out anew at each render and not kept in state, so that it can't differ from `shown`.
  const sheets = submittedSheets(shown);
  // The two empty cases are independent: somebody without a programme sees both messages if no
  // sheet waits either. Programmes named Droit and Lettres read "Mention Droit, Lettres".
  return (
    <CenteredList maxWidth={700}>
      <Programs>{programs ? `Mention ${programs}` : 'Vous n’êtes responsable d’aucune mention.'}</Programs>
      {sheets.length === 0 && (
        <Panel>
          <Nothing>Aucune note à valider.</Nothing>
        </Panel>
      )}
      <LongList items={sheets}>
        {(sheet) => <SubmittedSheetCard key={ds(sheet.id)} sheet={sheet} busy={busy} onDecide={decide} />}
      </LongList>
      <AcadInfo icon={Shield} bg={fillc('#EAF1FF')} fg={fgc('#1D4ED8')}>
        Vous ne validez jamais des notes que vous avez saisies vous-même. Un renvoi demande un motif.
      </AcadInfo>
    </CenteredList>
  );
}

const Programs = styled('p')({ margin: '0 0 10px', color: PK.muted, fontSize: 12.5, fontWeight: 700 });
