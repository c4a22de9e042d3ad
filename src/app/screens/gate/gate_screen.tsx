/*
 * Shows the gate page, where a code from the camera and a typed badge number go through the same
 * `read`. Its result comes back as `feedback` for the panel above the typed field. The page
 * observes `app`, so the title, the local badge list and the last readings are drawn again when
 * the observed state changes. While the outbox or the reference data is missing the page still
 * takes readings and shows a fallback for each part.
 */
import { styled } from '@mui/material/styles';
import { text } from '../../../core/server/readers';
import { ddmmhhmm } from '../../format/dates';
import { AppBar, SettingsButton } from '../../kit/app_bar';
import { Callout } from '../../kit/notices';
import { PageBody, PageColumn } from '../../kit/page_frame';
import { CameraScanner } from '../../shared/camera/camera_scanner';
import { SyncBar } from '../../shared/sync/sync_bar';
import type { AppState } from '../../state/app_state';
import { fillc, PK } from '../../theme/palette';
import { useObservable } from '../../use_observable';
import { BadgeNumberField } from './badge_number_field';
import { FeedbackPanel } from './feedback_panel';
import { LastReadings } from './last_readings';
import { useReadings } from './use_readings';

/** The home of an enrolled gate device: records the arrivals of pupils from their badges. */
export function GateScreen({ app }: { app: AppState }) {
  // Both may be missing: the title then falls back to fixed words, and the readings to an empty
  // list.
  const { outbox, referenceStore } = useObservable(app);
  // The second argument of `read` tells a typed number (true) from a scanned code (false). Its
  // promise can be dropped with `void`, because `useReadings` turns a failure into a snack.
  const { feedback, read } = useReadings(app);
  const point = referenceStore?.item('point');
  const title = point ? `${text(point.name)} · ${text(point.code)}` : 'Pointage portail';

  return (
    <PageColumn>
      <AppBar title={title} actions={<SettingsButton app={app} />} />
      <SyncBar app={app} />
      <PageBody>
        <Content>
          <LocalList app={app} />
          <Reading>
            <Camera>
              <CameraScanner onCode={(code) => void read(code, false)} />
            </Camera>
            <div>
              <FeedbackPanel feedback={feedback} />
              <BadgeNumberField onTyped={(typed) => void read(typed, true)} />
            </div>
          </Reading>
          <h2>Derniers passages enregistrés sur cette tablette</h2>
          <LastReadings operations={outbox?.recent(12, 'POINTAGE') ?? []} />
        </Content>
      </PageBody>
    </PageColumn>
  );
}

/** What the device can recognise by itself. */
function LocalList({ app: { referenceStore, userName, deviceCode } }: { app: AppState }) {
  const updatedAt = referenceStore?.updatedAt;
  // A store without an update time counts as not received, so a count of badges is never shown
  // without its date.
  if (!referenceStore || !updatedAt) {
    return (
      <Callout kind="surveiller">
        Liste des badges pas encore reçue : les lectures sont enregistrées et seront vérifiées par le serveur.
      </Callout>
    );
  }
  const list = `${referenceStore.badgeCount} badges dans la liste locale au ${ddmmhhmm(updatedAt)}`;
  return <p>{`${list} · agent : ${userName ?? ''} · appareil ${deviceCode ?? ''}`}</p>;
}

const Content = styled('div')({
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: 1000,
  margin: '0 auto',
  padding: 12,
  '& > p': { margin: '0 0 12px', fontSize: 13, color: PK.text2 },
  '& > h2': { margin: '20px 0 8px', fontSize: 16, fontWeight: 700, color: PK.ink },
});

/**
 * From 700px the camera and the panel stand side by side, below that they stack. `minWidth: 0`
 * lets a column shrink under the width of its content.
 */
const Reading = styled('div')({
  display: 'grid',
  gap: 12,
  '& > div': { minWidth: 0 },
  '@media (min-width: 700px)': { gridTemplateColumns: '1fr 1fr' },
});

/**
 * The fixed height keeps the place of the picture, and `overflow` cuts it to the rounded corners.
 */
const Camera = styled('div')({
  height: 240,
  overflow: 'hidden',
  borderRadius: 12,
  backgroundColor: fillc('#20242C'),
  '@media (min-width: 700px)': { height: 340 },
});
