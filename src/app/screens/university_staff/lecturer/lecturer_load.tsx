import HowToReg from '@mui/icons-material/HowToRegOutlined';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { createContext, type ReactNode, useContext, useEffect, useRef } from 'react';
import { isoDay } from '../../../../core/rules/days';
import type { ServerVerbs } from '../../../../core/server/api';
import { isOffline } from '../../../../core/server/api_exception';
import { vacationSync } from '../../../../core/server/endpoints/lecturer';
import { Loaded } from '../../../exchange/load_frame';
import { type PageReads, type Reload, usePageLoad } from '../../../exchange/use_page_load';
import type { AppState } from '../../../state/app_state';
import { useNow } from '../../../use_now';
import { type LecturerData, lastTurn, readLecturer } from './lecturer_data';
import { spaceWords } from './lecturer_words';

const LecturerReads = createContext<PageReads<LecturerData> | null>(null);

/** Around a home and the pages opened in it, which share what `useLecturerLoad` reads. */
export const LecturerReadsProvider = LecturerReads.Provider;

/** One load for all that the school tells a lecturer of their own work. Another day is read afresh. */
export function useLecturerLoad(app: AppState): PageReads<LecturerData> {
  const day = isoDay(useNow());
  const schoolId = app.academyStaff?.schoolId ?? '';
  const synchronised = useRef(false);
  const synchronise = async (api: ServerVerbs) => {
    if (!synchronised.current && (await answered(vacationSync(api, schoolId)))) synchronised.current = true;
  };
  const reads = usePageLoad(app, (api) => readLecturer(api, schoolId, synchronise(api)), day);
  useSessionTurns(app, reads);
  return reads;
}

/** Reads again, behind the page, once a session that it knows has begun or ended. */
function useSessionTurns({ syncEngine }: AppState, { loading, reload }: PageReads<LecturerData>): void {
  const now = useNow();
  const turn =
    loading.state === 'shown' ? lastTurn(loading.data.sessions, syncEngine?.serverTime ?? now) : null;
  const known = useRef(turn);
  useEffect(() => {
    if (known.current && turn && known.current !== turn) void reload();
    known.current = turn;
  }, [turn, reload]);
}

/** Whether the school has answered, be it with a refusal. */
const answered = (sending: Promise<unknown>): Promise<boolean> =>
  sending.then(
    () => true,
    (failure: unknown) => !isOffline(failure),
  );

/** What is known so far, for the bars of the home; null while nothing is. */
export function useLecturerData(): LecturerData | null {
  const loading = useContext(LecturerReads)?.loading;
  return loading?.state === 'shown' ? loading.data : null;
}

interface OwnWorkProps {
  app: AppState;
  onRollCall: () => void;
  children: (data: LecturerData, reload: Reload<LecturerData>) => ReactNode;
}

/** A section of the home made of that load. Where it is long in coming, or fails, the roll can still be called. */
export function OwnWork({ app, onRollCall, children }: OwnWorkProps) {
  const page = useContext(LecturerReads);
  if (!page) throw new Error('No load of a lecturer is provided above this component.');
  return (
    <>
      <Loaded title={spaceWords(app.vacataire).space} page={page}>
        {children}
      </Loaded>
      {page.loading.state !== 'shown' && (
        <Foot data-state={page.loading.state}>
          <Button
            variant="outlined"
            startIcon={<HowToReg />}
            onClick={onRollCall}
            data-testid="vac-open-roll"
          >
            Ouvrir l’appel (fonctionne hors ligne)
          </Button>
        </Foot>
      )}
    </>
  );
}

const Foot = styled('div')({
  padding: '8px 16px 16px',
  textAlign: 'center',
  '&[data-state=waiting]': {
    animation: 'not-yet 3s',
    '@keyframes not-yet': { 'from, to': { visibility: 'hidden' } },
  },
});
