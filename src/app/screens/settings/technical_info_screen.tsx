/*
 * Shows what the installation is connected to, how far its clock is off and what became of its
 * latest operations. The page watches the app state; the cards below take what they need from it
 * and are drawn again with it. Facts are shown in rows that can't be tapped, with a dash or a word
 * where a value is missing. Two buttons lead further: one opens the setup page, the other erases
 * the device and appears under the same condition as in the settings.
 */
import DevicesOutlined from '@mui/icons-material/DevicesOutlined';
import DnsOutlined from '@mui/icons-material/DnsOutlined';
import Fingerprint from '@mui/icons-material/Fingerprint';
import PersonOutlined from '@mui/icons-material/PersonOutlined';
import SchoolOutlined from '@mui/icons-material/SchoolOutlined';
import StorageOutlined from '@mui/icons-material/StorageOutlined';
import TabletAndroidOutlined from '@mui/icons-material/TabletAndroidOutlined';
import VerifiedOutlined from '@mui/icons-material/VerifiedOutlined';
import Button from '@mui/material/Button';
import { modeLabel } from '../../../core/rules/app_mode';
import type { QueuedOp } from '../../../core/sync/queued_op';
import { useDestinations } from '../../destinations';
import { ddmmhhmm } from '../../format/dates';
import { AppBar } from '../../kit/app_bar';
import { PageIntro, SectionTitle } from '../../kit/headings';
import { CenteredList } from '../../kit/layout';
import { Callout } from '../../kit/notices';
import { PageBody, PageColumn } from '../../kit/page_frame';
import { useNavigator } from '../../navigation/navigator';
import { OpStatusChip } from '../../shared/sync/op_status_chip';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';
import { useObservable } from '../../use_observable';
import { VERSION } from '../../version';
import { clockGap } from './clock_gap';
import { SetCard, SetRow } from './set_card';
import { mayWipeDevice, useWipeDevice } from './wipe_device';

/** What support asks about this installation. */
export function TechnicalInfoScreen({ app }: { app: AppState }) {
  // Watching the state keeps the list and the clock notice current while the page stays open.
  const { outbox, syncEngine } = useObservable(app);
  const { SetupScreen } = useDestinations();
  const navigator = useNavigator();
  // Called even where erasing isn't allowed, because React needs the same hooks at each render.
  // The condition is on the button instead.
  const { busy, confirmWipeDevice } = useWipeDevice(app);
  // Asks for 50 operations at the most, newest first: with 60 stored, numbers 60 down to 11 are
  // listed. Without an outbox the list is empty and the explanatory notice takes its place.
  const operations = outbox?.recent(50) ?? [];
  // Null means that there is nothing to report: the offset is unknown or lies within 120 000 ms
  // either way. An offset of 180 000 ms gives 180 and brings up the notice.
  const gap = clockGap(syncEngine?.clockOffsetMs ?? null);
  return (
    <PageColumn>
      <AppBar title="Informations techniques" />
      <PageBody>
        <CenteredList maxWidth={560}>
          <PageIntro
            title="Cet appareil"
            text={`${VERSION}. Serveur, établissement et état de la file locale, pour l’assistance. Rien ici ne modifie vos données.`}
          />
          <Installation app={app} />
          {gap !== null && (
            <Callout kind="surveiller" title="Horloge de l’appareil décalée">
              {`Écart de ${gap} s avec le serveur : l’heure du serveur fait foi, les heures sont corrigées à l’envoi.`}
            </Callout>
          )}
          <SectionTitle>Opérations de cet appareil</SectionTitle>
          {operations.length === 0 ? (
            <Callout kind="aide">
              Aucune opération pour le moment : les appels et pointages enregistrés sur cet appareil
              apparaîtront ici avec leur état d’envoi.
            </Callout>
          ) : (
            <SetCard>
              {operations.map((operation) => (
                <Operation key={operation.opId} operation={operation} />
              ))}
            </SetCard>
          )}
          <Button
            data-testid="technical-change-server"
            onClick={() => void navigator.push(<SetupScreen app={app} />)}
          >
            Changer de serveur, d’établissement ou de mode
          </Button>
          {mayWipeDevice(app) && (
            <Button
              data-testid="technical-wipe"
              disabled={busy}
              onClick={() => void confirmWipeDevice()}
              sx={{ color: PK.danger }}
            >
              Effacer les données de cet appareil
            </Button>
          )}
        </CenteredList>
      </PageBody>
    </PageColumn>
  );
}

function Installation({ app }: { app: AppState }) {
  // Serves as a snapshot and takes no subscription: the page above draws it again. The rows get no
  // onTap, so they come out as still blocks without a chevron.
  const { academy, device, deviceCode, deviceLabel, mode, serverUrl, syncEngine, tenant, userName } = app;
  // This row exists only where a fingerprint is kept. The text style of the rows lets such a long
  // string break anywhere instead of widening the card.
  const { trustedCaFingerprint } = device;
  return (
    <SetCard>
      <SetRow icon={DnsOutlined} title="Serveur" subtitle={serverUrl ?? '-'} />
      {trustedCaFingerprint && (
        <SetRow
          icon={VerifiedOutlined}
          title="Certificat de l’établissement approuvé"
          subtitle={<code>{trustedCaFingerprint}</code>}
        />
      )}
      <SetRow icon={SchoolOutlined} title="Établissement" subtitle={tenant ?? '-'} />
      <SetRow icon={DevicesOutlined} title="Mode" subtitle={mode ? modeLabel(mode, academy) : '-'} />
      {deviceCode && (
        <SetRow
          icon={TabletAndroidOutlined}
          title="Appareil enregistré"
          subtitle={`${deviceCode} · ${deviceLabel ?? ''}`}
        />
      )}
      <SetRow icon={PersonOutlined} title="Compte" subtitle={userName ?? 'non connecté'} />
      <SetRow icon={Fingerprint} title="Installation" subtitle={syncEngine?.clientId ?? '-'} />
      <SetRow icon={StorageOutlined} title="Données de référence" subtitle={referenceText(app)} />
    </SetCard>
  );
}

/**
 * Says "aucune" in two cases: there is no store, or there is one that was never given a date. The
 * version and the count are shown only together with a date.
 */
function referenceText({ referenceStore }: AppState): string {
  const at = referenceStore?.updatedAt;
  // Testing the store as well as the date lets the compiler accept the reads on the next line
  // without question marks.
  if (!referenceStore || !at) return 'aucune';
  return `version ${referenceStore.version} au ${ddmmhhmm(at)} · ${referenceStore.count} éléments`;
}

/**
 * One line for each queued operation, with its state at the right end as the trailing part. The
 * list keys these lines by opId, so an existing line keeps its identity when a newer one arrives
 * above it.
 */
function Operation({ operation }: { operation: QueuedOp }) {
  const { label, type, deviceTime, seq, message } = operation;
  // The time is the one recorded with the operation, turned into a Date for formatting. A message,
  // if there is one, follows on a second line, and that break shows only because the subtitle
  // style in SetRow is pre-line.
  const facts = `${type} · ${ddmmhhmm(new Date(deviceTime))} · n° ${seq}`;
  return (
    <SetRow
      title={label}
      subtitle={message ? `${facts}\n${message}` : facts}
      trailing={<OpStatusChip op={operation} />}
    />
  );
}
