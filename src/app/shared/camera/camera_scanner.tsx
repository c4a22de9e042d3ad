import { styled } from '@mui/material/styles';
import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import { type Camera, CameraFailure, type CameraFailureKind } from '../../../core/platform/platform';
import { useInForeground } from '../../foreground';
import { useCovered } from '../../navigation/navigator';
import { fillc } from '../../theme/palette';
import { CodeInSight } from './code_in_sight';

/** Another application may hold the camera for a while, and a gate works all day without anyone touching it. */
const RETRY = 5000;

const CameraContext = createContext<Camera | null>(null);

export const CameraProvider = CameraContext.Provider;

interface CameraScannerProps {
  /** Called once for each code held before the camera. */
  onCode: (text: string) => void;
  /** What to do without a camera. */
  instead?: string;
  /** Drawn over the picture. */
  children?: ReactNode;
}

/** Fills its box with what the rear lens sees, and reads QR codes while its page is in view. */
export function CameraScanner({
  onCode,
  instead = 'saisissez le numéro imprimé sur la carte',
  children,
}: CameraScannerProps) {
  const view = useRef<HTMLVideoElement>(null);
  const failure = useFilming(view, onCode);
  return (
    <Frame>
      <video ref={view} muted playsInline aria-label="Image de la caméra" />
      {failure ? (
        <Unavailable role="status">
          {`Caméra indisponible (${failureNames[failure]}) : ${instead}.`}
        </Unavailable>
      ) : (
        children
      )}
    </Frame>
  );
}

function useFilming(
  view: { current: HTMLVideoElement | null },
  onCode: (text: string) => void,
): CameraFailureKind | null {
  const camera = useContext(CameraContext);
  const inForeground = useInForeground();
  const inView = !useCovered() && inForeground;
  const [failure, setFailure] = useState<CameraFailureKind | null>(null);
  const [attempt, setAttempt] = useState(0);
  const [inSight] = useState(() => new CodeInSight());
  const found = useEffectEvent(onCode);

  useEffect(() => {
    if (!camera) throw new Error('No camera is provided above this component.');
    if (!inView || !view.current) return;
    const leaving = new AbortController();
    const onLook = (code: string | null) => {
      setFailure(null);
      if (code !== null && inSight.isNew(code, performance.now())) found(code);
    };
    let retry: ReturnType<typeof setTimeout> | undefined;
    camera.film(view.current, onLook, leaving.signal).catch((error: unknown) => {
      if (leaving.signal.aborted) return;
      const kind = error instanceof CameraFailure ? error.kind : 'other';
      setFailure(kind);
      // Asking a person who has refused again and again would only annoy them.
      if (kind !== 'refused') retry = setTimeout(() => setAttempt(attempt + 1), RETRY);
    });
    return () => {
      clearTimeout(retry);
      leaving.abort();
    };
  }, [camera, view, inView, inSight, attempt]);
  return failure;
}

const failureNames: Record<CameraFailureKind, string> = {
  refused: 'accès refusé',
  missing: 'aucune caméra',
  busy: 'caméra occupée',
  unsupported: 'non prise en charge',
  other: 'erreur de lecture',
};

const Frame = styled('div')({
  position: 'relative',
  width: '100%',
  height: '100%',
  overflow: 'hidden',
  '& > video': { display: 'block', width: '100%', height: '100%', objectFit: 'cover' },
});

const Unavailable = styled('p')({
  position: 'absolute',
  inset: 0,
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  margin: 0,
  padding: 16,
  background: fillc('#20242C'),
  color: '#FFFFFF',
  textAlign: 'center',
});
